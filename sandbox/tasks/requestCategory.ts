/*
 * Seeds the request categories and answers the GraphQL operations that read them and the
 * departments' handling settings. People come from the company data, cut down to id and name by
 * `personRef`. The request seeds share these helpers and pick categories by position, so the order
 * of `kinds` matters to them too.
 */
import { isSameId } from '../../src/core/isSameId.ts'
import { requestCategoryOperations, type TFCategory } from '../../src/services/tasks/requestCategory.ts'
import { collection } from '../collection.ts'
import { type Person, people } from '../company.ts'
import { answerGraphql } from '../graphql.ts'
import { daysAgo } from '../time.ts'

export const personRef = ({ zeniId, fullName }: Person) => ({ user_Id: zeniId, user_Name: fullName })
/**
 * Keeps the order of `people`, which decides whom `settingOf` gets when it takes the first two.
 */
export const staffOf = (departmentId: unknown) =>
  people
    .all()
    .filter(({ mainPosition }) => isSameId(mainPosition?.departmentId, departmentId))
    .map(personRef)

const kinds: [code: string, name: string, description: string, departmentId: number, picType: number][] = [
  ['GY', 'Góp ý về môi trường làm việc', 'Chỗ ngồi, ánh sáng, vệ sinh, căng-tin', 110, 2],
  ['SK', 'Sáng kiến cải tiến', 'Cách làm nhanh hơn, rẻ hơn hoặc an toàn hơn', 120, 1],
  ['CS', 'Chế độ và chính sách', 'Lương, thưởng, phép, bảo hiểm', 110, 3],
  ['HT', 'Hỗ trợ cửa hàng', 'Những việc cửa hàng cần khối văn phòng giúp', 210, 1],
  // Nobody is in charge of this one.
  ['YK', 'Ý kiến khác', 'Những điều chưa thuộc chủ đề nào', 100, 3],
]
/**
 * The department id isn't stored but resolved here into the assignees. Index 3, code HT, is the
 * inactive one.
 */
export const categories = collection<TFCategory>(() =>
  kinds.map(([code, name, description, departmentId, picType], i) => ({
    id: `category-${i + 1}`,
    code,
    name,
    description,
    assignees: staffOf(departmentId),
    isActive: i !== 3,
    picType,
    createdAt: daysAgo(400),
    createdBy: people.all()[3]!.zeniId,
  })),
)

// The lookup by id below has no such filter and returns inactive categories too.
answerGraphql(requestCategoryOperations.getAllTFCategory)(({ isGetInactive }) =>
  categories.all().filter(({ isActive }) => isActive || isGetInactive),
)
answerGraphql(requestCategoryOperations.getTFCategory)(({ id }) => categories.find(id) ?? null)

/** The other departments leave it to their managers. Internal communications has a setting that names nobody. */
export function settingOf(departmentId: number) {
  // An empty list and null are different answers: 140 has a setting without assignees, while a
  // department missing from the list below, such as 210, has no setting.
  if (departmentId === 140) return { departmentId, assignees: [] }
  const isSet = [110, 120, 121, 130, 211, 320].includes(departmentId)
  return isSet ? { departmentId, assignees: staffOf(departmentId).slice(0, 2) } : null
}
answerGraphql(requestCategoryOperations.getTFTicketSettingHandle)(({ departmentId }) => settingOf(departmentId))
