/*
 * Keeps a small list of groups by company and answers with a page of those in the selected
 * company, as id and name alone.
 */
import { type ForumGroup, groupOperations } from '../../src/services/ic/group.ts'
import { collection, pageOf } from '../collection.ts'
import { answer } from '../service.ts'

const names: Record<number, string[]> = {
  11: [
    'Văn hoá doanh nghiệp',
    'Góc bán hàng',
    'Ăn trưa cùng nhau',
    'Chạy bộ mỗi sáng',
    'Tủ sách An Phú',
    'Chợ đồng nghiệp',
    'Gia đình và con nhỏ',
    'Mẹo dùng máy tính',
    'Tuyển dụng nội bộ',
    'An toàn cửa hàng',
    'Du lịch cuối tuần',
    'Cây xanh văn phòng',
  ],
  12: ['Xưởng Long An', 'Bếp ăn giữa ca', 'Sáng kiến cải tiến'],
}

type StoredGroup = ForumGroup & { id: number; companyId: number; isJoined: boolean }

/**
 * Ids are the company id times 100 plus the place, so the third name of company 11 is 1102. The
 * forum's group seeds count the same way and start with the same names in the same order, so both
 * lists must change together for ids to agree.
 */
export const groups = collection<StoredGroup>(() =>
  Object.entries(names).flatMap(([companyId, own]) =>
    own.map((name, index) => ({
      id: Number(companyId) * 100 + index,
      name,
      companyId: Number(companyId),
      isJoined: index % 3 !== 2,
    })),
  ),
)

answer(groupOperations.GetListGroup)((request, { selectedCompany }) => {
  const own = groups.all().filter(({ companyId }) => companyId === selectedCompany)
  return pageOf(
    own.map(({ id, name }) => ({ id, name })),
    request,
  )
})
