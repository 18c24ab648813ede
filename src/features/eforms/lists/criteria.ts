/*
 * Describes the criteria by which forms can be filtered: title, code, and either a search, fixed
 * items or a period. The keys are those of EformListFilter, and the codes tell the picker page
 * which line it was opened for. "satisfies" checks the lines but keeps the exact keys, from which
 * FillterEform takes its names.
 */
import { dataOf } from '@/core/load/result'
import type { FilterChoice, FilterLines } from '@/kit/lists/filterLines'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraEform } from '@/services/eform'
import { VelmoraHr } from '@/services/hr'
import { settleStatuses, statuses } from './filter'

/**
 * Spread before a line's own values where these differ, as with hasChips of the period: the later
 * one wins.
 */
const look = { emptyText: 'Tất cả', hasChips: true, needsValue: true }
const searched = (searchPlaceholder: string) => ({ ...look, searchPlaceholder, cancelText: 'Hủy' })

/** People and units come all at once. */
const onePage = (find: (text: string) => Promise<FilterChoice[]>) => async (text: string, page: number) =>
  page > 1 ? [] : find(text)

/** Of each search, as its latest answer counted them. */
const flowPages: Record<string, number> = {}

export const criteria = {
  listProcess: {
    code: 1,
    title: 'Quy trình',
    ...searched('Nhập tên quy trình để tìm'),
    async search(text: string, page: number) {
      // Page 1 is always requested, as an unknown text counts as one page. With a totalCount of
      // 45, pages 2 and 3 follow, and page 4 gets an empty list without a request.
      if (page > (flowPages[text] ?? 1)) return []
      const { data, totalCount = 0 } = dataOf(await VelmoraEform.getListProccess(page, text))
      flowPages[text] = Math.max(1, Math.ceil(totalCount / 20))
      return data.map(flow => ({ ...flow, name: flow.title }))
    },
  },
  listUserRequest: {
    code: 2,
    title: 'Người yêu cầu',
    hasAvatars: true,
    ...searched('Nhập mã, tên nhân viên để tìm kiếm'),
    search: onePage(async text =>
      dataOf(await VelmoraHr.getTotalEmploy(text)).data.map(({ zeniId, fullName, userId, jobtitleName }) => ({
        id: zeniId,
        zeniId,
        name: fullName,
        description: [userId, jobtitleName].filter(Boolean).join(' - '),
        picture: getAvatarDefault(zeniId),
      })),
    ),
  },
  dataTime: { code: 3, title: 'Ngày tạo', ...look, hasChips: false, isPeriod: true },
  listDepart: {
    code: 4,
    title: 'Đơn vị',
    ...searched('Nhập tên đơn vị để tìm'),
    search: onePage(async text => dataOf(await VelmoraHr.searchDepartments(text)).data),
  },
  listStatus: { code: 5, title: 'Trạng thái', ...look, items: statuses, settle: settleStatuses },
} satisfies FilterLines
