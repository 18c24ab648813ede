import { ticketDepartmentOperations } from '../../src/services/tasks/ticketDepartment.ts'
import { type TicketFormField, ticketSettingOperations } from '../../src/services/tasks/ticketSetting.ts'
import { aboveOf, departments, jobTitles, type Person, people, type SandboxDepartment } from '../company.ts'
import { answerGraphql } from '../graphql.ts'

const statuses = [
  [-2, 'Đã hủy', '#FC625D'],
  [-1, 'Đã từ chối', '#FC625D'],
  [0, 'Chờ tiếp nhận', '#FF8A00'],
  [1, 'Đã tiếp nhận', '#FFA902'],
  [2, 'Đã gán người xử lý', '#2979FF'],
  [3, 'Đang xử lý', '#275FBC'],
  [4, 'Đã hoàn tất', '#30C894'],
  [5, 'Chờ xử lý', '#979797'],
] as const

/** Those who look after the tickets of a type: the infrastructure team, by turns. */
export const assignersOf = (type: number) =>
  people.all().filter(({ mainPosition }, i) => mainPosition?.departmentId === 121 && (i + type) % 3 !== 0)

const settingOf = (type: number) => {
  const assigners = assignersOf(type).map(({ zeniId }) => zeniId)
  return {
    id: `setting-${type}`,
    type,
    statuses: statuses
      .filter(([status]) => status !== 5 || type === 7)
      .map(([status, name, color]) => ({ status, name, color, isInUse: true, defaultStatus: status })),
    jobtitleIds: [jobTitles.indexOf('Cửa hàng trưởng') + 1],
    assigner_Ids: assigners,
    default_Assigner_Id: assigners[0] ?? null,
    departmentNames: ['Cửa hàng', 'Vùng'],
    departmentLevels: [1, 2],
    assignSettings: '[]',
    reasonPlaceholder: 'Cho biết lý do',
    isRequiredPicture: type === 6,
    shiftSLAs: [{ begin: '08:00', end: '17:00', relaxBegin: '12:00', relaxEnd: '13:00', days: [1, 2, 3, 4, 5, 6] }],
    holidays: [],
    permissionViewTicketOfMaintainer: 0,
  }
}
answerGraphql(ticketSettingOperations.getTicketSetting)(({ type }) => settingOf(type))

/** The choices of the second field depend on the answer to the first. */
const choices: Record<number, [question: string, then: string, answers: Record<string, string[]>]> = {
  6: [
    'Hạng mục',
    'Tình trạng',
    {
      'Điện lạnh': ['Không lạnh', 'Chảy nước', 'Kêu to'],
      'Điện nước': ['Mất điện một phần', 'Rò rỉ nước', 'Bóng đèn hỏng'],
      'Nội thất': ['Gãy, vỡ', 'Bong tróc'],
    },
  ],
  7: ['Loại yêu cầu', 'Chi tiết', { 'Giao hàng': ['Giao thiếu', 'Giao trễ'], 'Đổi trả': ['Hàng lỗi', 'Cận hạn dùng'] }],
  8: [
    'Thiết bị',
    'Hiện tượng',
    { 'Máy bán hàng': ['Treo máy', 'Không in được'], 'Đường truyền': ['Mất mạng', 'Mạng chậm'] },
  ],
}
const options = (values: [label: string, depend?: string][]) =>
  JSON.stringify(values.map(([label, depend]) => ({ value: label, label, depend: depend ? [{ value: depend }] : [] })))

/** The form screens know the first field by this id. */
const firstField = '647563d54240bf6587898d4a'

export const formOf = (type: number): TicketFormField[] => {
  const [question, then, answers] = choices[type] ?? choices[6]!
  const shown = { type, is_Required: true, is_Show_On_Form: true }
  const first = Object.keys(answers).map((label): [string] => [label])
  const second = Object.entries(answers).flatMap(([depend, labels]) =>
    labels.map((label): [string, string] => [label, depend]),
  )
  return [
    { ...shown, id: firstField, title: question, formType: 'select', defaultData: options(first) },
    { ...shown, id: `detail-${type}`, title: then, formType: 'select-depend', defaultData: options(second) },
    { ...shown, id: `note-${type}`, title: 'Mô tả thêm', formType: 'text', is_Required: false },
  ]
}
answerGraphql(ticketSettingOperations.getFromCreate)(({ type }) => formOf(type))

export const stores = () => departments.all().filter(({ isStore }) => isStore)

const assigner = (person: Person, type: number) => ({
  id: `assigner-${type}-${person.zeniId}`,
  type: 3,
  user_Id: person.zeniId,
  user_Name: person.fullName,
  user_Email: person.email,
  user_Phone: person.phone,
  user_Hr_Id: person.id,
  department_Id: person.mainPosition?.departmentId,
  department_Name: person.mainPosition?.departmentName,
  job_Title_Id: person.mainPosition?.jobtitleId,
  job_Title_Name: person.mainPosition?.jobtitleName,
  additionalInfo: [
    { key: 'Type', value: String(type) },
    {
      key: 'Departments',
      value: stores()
        .map(({ id }) => id)
        .join(','),
    },
    { key: 'Description', value: 'Nhận phiếu từ 8 đến 17 giờ' },
  ],
})
answerGraphql(ticketSettingOperations.getTicketAssigners)(({ type }) =>
  assignersOf(type).map(person => assigner(person, type)),
)
answerGraphql(ticketSettingOperations.ticketAssignersByTypes)(({ type }) =>
  type.split(',').flatMap(one =>
    assignersOf(Number(one))
      .map(person => assigner(person, Number(one)))
      .map(({ user_Id, additionalInfo }) => ({ user_Id, additionalInfo })),
  ),
)

/** A store or zone as tickets refer to it. Cashiers don't open tickets for their store. */
export const entityOf = (department: SandboxDepartment) => ({
  id: `entity-${department.id}`,
  type: 1,
  department_Id: department.id,
  department_Name: department.name,
  department_Path: aboveOf(department.id)
    .reverse()
    .map(({ id }) => id)
    .join(','),
  user_Ids: people
    .all()
    .filter(({ mainPosition: at }) => at?.departmentId === department.id && at.jobtitleName !== 'Thu ngân')
    .map(({ zeniId }) => zeniId),
})
answerGraphql(ticketDepartmentOperations.getTicketDepart)(({ level }) => {
  const zones = new Set(stores().map(({ parentId }) => parentId))
  const found = level === 1 ? stores() : departments.all().filter(({ id }) => level === 2 && zones.has(id))
  return found.map(entityOf)
})
answerGraphql(ticketDepartmentOperations.getCustomTicketDepartment)(() => {
  const units = stores().map(({ id, name, address, parentId }) => ({
    id: `unit-${id}`,
    name,
    address,
    regionId: parentId,
    isDeleted: false,
    entityCreates: [{ departmentId: id, departmentName: name, type: 1 }],
  }))
  return { data: units, totalCount: units.length }
})
