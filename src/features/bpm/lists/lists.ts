import { EFollowerFilter, EFormListType } from '@/services/tavro/enums'

export type ListKind = { value: EFormListType; label: string; emptyTitle: string }
type Lists = { title: string; screenOptions: [ListKind, ...ListKind[]] }

const handled: Lists = {
  title: 'Phiếu tôi xử lý',
  screenOptions: [
    { value: EFormListType.waiting, label: 'Chờ tôi xử lý', emptyTitle: 'Không có phiếu nào chờ bạn xử lý' },
    { value: EFormListType.handled, label: 'Tôi đã xử lý', emptyTitle: 'Bạn chưa xử lý phiếu nào' },
  ],
}
const created: Lists = {
  title: 'Phiếu của tôi',
  screenOptions: [
    { value: EFormListType.created, label: 'Tôi đã tạo', emptyTitle: 'Bạn chưa tạo phiếu nào' },
    { value: EFormListType.followed, label: 'Tôi theo dõi', emptyTitle: 'Bạn chưa theo dõi phiếu nào' },
  ],
}

/** The lists behind a menu entry. It opens with the first. */
export const listsOf = (keyApp?: string) => (keyApp === 'kwf_created_list' ? created : handled)

export const followerTabs = [
  { key: 0, title: 'Tất cả' },
  { key: EFollowerFilter.direct, title: 'Trực tiếp' },
  { key: EFollowerFilter.byGroup, title: 'Theo nhóm' },
] as const
