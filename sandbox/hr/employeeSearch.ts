/*
 * Searches people, departments and job titles by name, and suggests whom or what to look for
 * before anything is typed. Names and queries both pass through removeAccents, so Vietnamese names
 * are found without their marks. Some searches cover everything and others keep to the caller's
 * selected company, which is the main difference between operations that look alike. The answers
 * are built from listed, with further fields added where needed.
 */
import { removeAccents } from '../../src/core/text/foldText.ts'
import { EEmployeeWorkingStatus } from '../../src/services/hr/employee.ts'
import { ETopSearch, employeeSearchOperations } from '../../src/services/hr/employeeSearch.ts'
import { pageOf } from '../collection.ts'
import { aboveOf, departments, isWithin, jobTitles, type Person, people } from '../company.ts'
import { answer } from '../service.ts'

/**
 * Leaves out refused accounts and those marked as not working. Any other status passes, and so
 * does a person without a main position.
 */
const working = () =>
  people.all().filter(({ refused, mainPosition: at }) => !refused && at?.status !== EEmployeeWorkingStatus.notWorking)

const listed = ({ id, userId, fullName, mainPosition: at }: Person) => ({
  id,
  userId,
  fullName,
  jobtitleName: at?.jobtitleName,
  departmentName: at?.departmentName,
})

answer(employeeSearchOperations.getTotalEmploy)(({ query = '' }) => {
  const wanted = removeAccents(query.trim())
  // Name and userId are joined into one text, so a query may match either. An empty query is
  // contained in every text and finds everybody.
  const found = working().filter(({ fullName, userId }) => removeAccents(`${fullName} ${userId}`).includes(wanted))
  return pageOf(found.map(one => ({ ...listed(one), zeniId: one.zeniId, orgId: one.orgId, email: one.email })))
})

/**
 * Goes by the companies a person may work in, not by the one that employs them, so somebody with
 * access from elsewhere is found too.
 */
const staffBeside = (me: Person) =>
  working().filter(({ companies }) => companies.some(({ id }) => id === me.selectedCompany))

/**
 * Takes the query first and gives back a test for one text, folding both sides alike so that
 * accents can't keep them apart.
 */
const holding = (query: string) => (text: string) => removeAccents(text).includes(removeAccents(query.trim()))

answer(employeeSearchOperations.searchDepartments)(({ query = '' }, me) =>
  pageOf(
    departments
      .all()
      .filter(({ companyId, name }) => companyId === me.selectedCompany && holding(query)(name))
      .map(({ id, name, parentId }) => ({ id, name, parentId, code: `PB${id}` })),
  ),
)

// Departments of all companies are searched, so each result names its company, which
// searchDepartments has no need to do.
answer(employeeSearchOperations.searchDepartmentsTicket)(({ page, query = '' }) =>
  pageOf(
    departments
      .all()
      .filter(({ name }) => holding(query)(name))
      .map(({ id, name, parentId, companyId }) => ({ id, name, parentId, code: `PB${id}`, subCompanyId: companyId })),
    { page },
  ),
)

// Ids are given before the filter, so a title keeps its place in the full list: the third title
// has id 3 even as the sole match. getJobtitleById reads ids the same way.
answer(employeeSearchOperations.searchJobtitle)(({ query = '' }) =>
  pageOf(jobTitles.map((name, index) => ({ id: index + 1, name })).filter(({ name }) => holding(query)(name))),
)

const asColleague = (one: Person) => ({ ...listed(one), zeniId: one.zeniId, orgId: one.orgId })

answer(employeeSearchOperations.searchAllColleague)(({ query = '' }) =>
  pageOf(
    working()
      .filter(({ fullName, userId }) => holding(query)(`${fullName} ${userId}`))
      .map(asColleague),
  ),
)
answer(employeeSearchOperations.searchColleague)(({ query = '' }, me) =>
  pageOf(
    staffBeside(me)
      .filter(({ fullName, userId }) => holding(query)(`${fullName} ${userId}`))
      .map(asColleague),
  ),
)

answer(employeeSearchOperations.getListJotitleEmploy)(({ conditions, page }, me) => {
  // Meeting one condition is enough. A condition with a department ignores its job title and takes
  // in the departments below; without a department, the title must match. An empty list of
  // conditions finds nobody.
  const meant = staffBeside(me).filter(({ mainPosition: at }) =>
    conditions.some(({ departmentId, jobtitleId }) =>
      departmentId ? isWithin(at?.departmentId, departmentId) : at?.jobtitleId === Number(jobtitleId),
    ),
  )
  return pageOf(
    meant.map(({ id, zeniId, orgId, userId, fullName, mainPosition }) => ({
      id,
      zeniId,
      orgId,
      userId,
      fullName,
      mainPosition,
    })),
    { page },
  )
})

// People look most for those they work beside.
answer(employeeSearchOperations.getTopSearch)(({ type }, me) => {
  const own = me.mainPosition?.departmentId
  if (Number(type) === ETopSearch.departments) {
    // A caller without a department puts an empty list here, which flat() removes.
    const near = [departments.find(own) ?? [], aboveOf(own)].flat()
    return { data: near.map(({ id, name }) => ({ department: { id, name } })) }
  }
  const isBeside = (one: Person) => Number(one.mainPosition?.departmentId === own)
  const others = working().filter(one => one !== me)
  // isBeside is 1 for the caller's own department and 0 otherwise, so b minus a brings those
  // people to the front. The sort is stable, so within each group the order of the people list
  // stays, and the first eight are kept.
  const nearest = others.toSorted((a, b) => isBeside(b) - isBeside(a)).slice(0, 8)
  // The id is spelled zeniid in this answer, unlike zeniId in the other searches.
  return { data: nearest.map(one => ({ employee: { ...listed(one), zeniid: one.zeniId } })) }
})
