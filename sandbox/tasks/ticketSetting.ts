/*
 * Answers the requests for ticket settings, for the people who handle tickets and for the
 * departments that tickets refer to. Nearly all of it follows from the ticket type and the company
 * directory, read again at each request. assignersOf chooses the handlers, on whom both the
 * settings and the assigner answers rest, so these agree with one another. entityOf describes a
 * department for tickets, and unitOf builds on it for a place that is no store.
 */
import { ticketDepartmentOperations } from '../../src/services/tasks/ticketDepartment.ts'
import { ticketSettingOperations } from '../../src/services/tasks/ticketSetting.ts'
import { aboveOf, departments, isWithin, jobTitles, type Person, people, type SandboxDepartment } from '../company.ts'
import { answerGraphql } from '../graphql.ts'
import { answer } from '../service.ts'
import { formOf } from './campaign/forms.ts'

/**
 * Rows of status, name and colour. The const assertion keeps them as tuples, so that settingOf can
 * take them apart with exact types. Status 5 reaches the settings of type 7 and of no other type.
 */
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

/** Those who look after the tickets of a type: of the infrastructure team the first, and others by turns. */
export const assignersOf = (type: number) =>
  people
    .all()
    .filter(({ mainPosition }) => mainPosition?.departmentId === 121)
    .filter((_, i) => !i || (i + type) % 3 !== 0)

/** Deliveries go to the first handler, faulty goods to the second, the rest to the last. */
function goodsRules([first, second, last]: number[]) {
  // Builds one rule: its conditions first, then the handler as the closing entry. A rule for store
  // entities thus becomes a 'store' entry followed by an 'assigner' entry. Called without
  // conditions, it leaves the handler alone.
  const group = (handler: number | undefined, rules: Record<string, string[]> = {}) => [
    ...Object.entries(rules).map(([type, value]) => ({ type, value })),
    { type: 'assigner', value: [handler] },
  ]
  // The rules travel as JSON text inside the setting. The group without conditions stands last,
  // after the specific ones. When there are fewer than three handlers, a missing one is undefined,
  // which JSON writes as null within the array.
  return JSON.stringify([
    group(first, { 'kind-7': ['Giao hàng'], 'detail-7': ['Giao thiếu', 'Giao trễ'] }),
    group(second, { 'kind-7': ['Đổi trả'], 'detail-7': ['Hàng lỗi'] }),
    group(first, { store: ['entity-221', 'entity-222'] }),
    group(last),
  ])
}

/** Store managers open tickets; goods are ordered by those who sell them too. */
const titlesFor = (type: number) => ['Cửa hàng trưởng', ...(type === 7 ? ['Nhân viên bán hàng', 'Thu ngân'] : [])]

/**
 * Job title ids are places in jobTitles counted from 1, so a title missing from that list would
 * come out as 0. Type 7 differs most: it adds status 5, two more job titles and the goods rules,
 * where other types get an empty JSON list.
 */
export const settingOf = (type: number) => {
  // The first person of the team is kept for each type, so the default handler is the same
  // throughout, or null if the team is empty. For type 7 the third person is left out, as 2 + 7 =
  // 9 divides by 3.
  const assigners = assignersOf(type).map(({ zeniId }) => zeniId)
  return {
    id: `setting-${type}`,
    type,
    statuses: statuses
      .filter(([status]) => status !== 5 || type === 7)
      .map(([status, name, color]) => ({ status, name, color, isInUse: true, defaultStatus: status })),
    jobtitleIds: titlesFor(type).map(title => jobTitles.indexOf(title) + 1),
    assigner_Ids: assigners,
    default_Assigner_Id: assigners[0] ?? null,
    departmentNames: ['Cửa hàng', 'Vùng'],
    departmentLevels: [1, 2],
    assignSettings: type === 7 ? goodsRules(assigners) : '[]',
    reasonPlaceholder: 'Nói rõ vị trí và thời điểm xảy ra để được xử lý nhanh hơn.',
    isRequiredPicture: type === 6,
    shiftSLAs: [{ begin: '08:00', end: '17:00', relaxBegin: '12:00', relaxEnd: '13:00', days: [1, 2, 3, 4, 5, 6] }],
    holidays: [],
    permissionViewTicketOfMaintainer: 0,
  }
}
answerGraphql(ticketSettingOperations.getTicketSetting)(({ type }) => settingOf(type))

/** System administrators look after the technical tickets of their zone. */
const jobtitleIdsInCharge = [jobTitles.indexOf('Quản trị hệ thống') + 1]
answer(ticketSettingOperations.getTicketSettingIncharge)(() => ({
  data: { isApplyInChargeByJobtitle: true, jobtitleIdsInCharge, defaultJobtitleIdInCharge: null, jobInChargeScope: 1 },
}))
/**
 * The job title may come from the main position or an acting one, but the zone is in both cases
 * the parent of the main position's department. An acting title elsewhere therefore doesn't widen
 * the zone.
 */
export const isInChargeOf = ({ mainPosition, actingPositions = [] }: Person, department: unknown) =>
  [mainPosition, ...actingPositions!].some(at => jobtitleIdsInCharge.includes(Number(at?.jobtitleId))) &&
  isWithin(department, departments.find(mainPosition?.departmentId)?.parentId)

answerGraphql(ticketSettingOperations.getFromCreate)(({ type }, me) => formOf(type, me.selectedCompany))

/** The food company's, which has no stores. */
export const factoryUnits = () => departments.all().filter(({ id }) => id === 311 || id === 320)
/**
 * A function rather than a constant, so each call reads the departments as they are then.
 */
export const stores = () => departments.all().filter(({ isStore }) => isStore)

/**
 * Flattens a person into an assigner of one type. The id joins type and person, so one person
 * handling two types gives two distinct ids. Extra facts go as key and value pairs of text, hence
 * the joined ids and the number turned into a string. The first assigner is recognised by object
 * identity, so callers must pass the person from assignersOf and not a copy.
 */
const assigner = (person: Person, type: number) => ({
  id: `assigner-${type}-${person.zeniId}`,
  type: 3,
  user_Id: person.zeniId,
  user_Name: person.fullName,
  user_Email: person.email,
  user_Phone: person.phone,
  user_Hr_Id: person.userId,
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
    { key: 'Default_Departments', value: person === assignersOf(type)[0] ? '211,212,213' : '' },
    { key: 'Description', value: 'Nhận phiếu từ 8 đến 17 giờ' },
  ],
})
answerGraphql(ticketSettingOperations.getTicketAssigners)(({ type }) =>
  assignersOf(type).map(person => assigner(person, type)),
)
// Types come joined by commas and are answered in that order. For '6,7' a person who handles both
// appears twice, told apart by the Type entry in additionalInfo.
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

/** The one unit of each type that is no store, and whose people are named one by one. */
export function unitOf(type: number) {
  // Type 8 belongs to department 121, and other types to 110. The assertions here and below
  // require that the department exists and has at least one person who is no cashier; otherwise
  // reading the head would throw.
  const department = departments.find(type === 8 ? 121 : 110)!
  // user_Ids is taken out because its first entry names the contact person. The rest is spread
  // first in the result, so that the unit's own id and type replace those of the entity.
  const { user_Ids, ...entity } = entityOf(department)
  const head = people.all().find(({ zeniId }) => zeniId === user_Ids[0])!
  return {
    ...entity,
    id: `unit-${type}`,
    type,
    user_Ids,
    user_Id: head.zeniId,
    user_Name: head.fullName,
    user_Phone: head.phone,
    address: '25 Nguyễn Huệ, Quận 1, TP. Hồ Chí Minh',
  }
}

answerGraphql(ticketDepartmentOperations.getTicketDepart)(
  ({ level, type, isConfigIOT, isMergeGroup }, { selectedCompany }) => {
    // Company 12 is answered before any store is looked up: its units appear at level 1 for type
    // 6, and other requests get an empty list.
    if (selectedCompany === 12) return level === 1 && type === 6 ? factoryUnits().map(entityOf) : []
    // Goes one level up. The set makes a parent shared by several units appear once, and the
    // result follows the order of the departments.
    const above = (units: SandboxDepartment[]) => {
      const parents = new Set(units.map(({ parentId }) => parentId))
      return departments.all().filter(({ id }) => parents.has(id))
    }
    const zones = above(stores())
    // Level 1 is the stores, 2 their parents and 3 the parents of those. Another level finds
    // nothing instead of failing.
    const found = { 1: stores(), 2: zones, 3: above(zones) }[level] ?? []
    // Types 6 and 7 get the extra unit at level 1 without conditions; type 8 needs one of the two
    // flags. The unit is appended after the stores.
    const hasUnit = level === 1 && (type === 6 || type === 7 || (type === 8 && (isConfigIOT || isMergeGroup)))
    return [...found.map(entityOf), ...(hasUnit ? [unitOf(type)] : [])]
  },
)
// Each store becomes a unit with itself as the one entity that can create tickets. The whole list
// is sent at once, so the total is its length.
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
