/*
 * Answers the requests that list, read, create, change and delete projects and manage their
 * members. Reading a single project goes through projectFor, which refuses those who may not see
 * it; changing one goes through managed, which also demands the manager, the creator or an
 * administrator. Payloads pass through fieldsOf, which checks and normalises them. These checks
 * run before anything is written, so a refused request leaves the stored data alone.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { removeAccents } from '../../../src/core/text/foldText.ts'
import type { Id } from '../../../src/services/hr/employee.ts'
import { type ProjectPayload, projectOperations } from '../../../src/services/tasks/project.ts'
import { isInProject, memberCount } from '../../../src/services/tasks/taskRules.ts'
import { newId, pageOf } from '../../collection.ts'
import { type Person, personBy } from '../../company.ts'
import { answerGraphql } from '../../graphql.ts'
import { withdraw } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import {
  isAdmin,
  isOneOf,
  projectFor,
  projects,
  type StoredProject,
  seesProject,
  taskPerson,
  tasks,
  tasksOf,
} from './records.ts'

/**
 * Leaves out companyId and adds the number of tasks, which tasksOf counts without group rows or
 * child tasks.
 */
const listed = ({ companyId: _, ...project }: StoredProject) => ({
  ...project,
  totalCountTask: tasksOf(project.id).length,
})
const projectsOf = (me: Person) => projects.all().filter(project => seesProject(project, me))
const without = (ids: Id[], left: unknown) => ids.filter(id => !isSameId(id, left))

/**
 * Visibility is tested first, so someone who can't see the project gets the same refusal as for an
 * unknown id. Returns the stored object itself, which callers then change in place.
 */
function managed(id: unknown, me: Person) {
  const project = projectFor(id, me)
  if (!isOneOf(me, project.manager_Id, project.createdBy) && !isAdmin(me))
    throw new Refusal('Chỉ quản lý dự án mới thay đổi được dự án.')
  return project
}

function fieldsOf(given: ProjectPayload) {
  const { name, manager_id, member_ids, start_date, end_date, target, description, color, icon, departmentId } = given
  // A name of spaces alone is refused, and the stored name is trimmed.
  if (!name.trim()) throw new Refusal('Vui lòng nhập tên dự án.')
  if (!personBy(manager_id)) throw new Refusal('Vui lòng chọn quản lý dự án.')
  // Ids become numbers before duplicates are removed: ['5', 5, 7] is stored as [5, 7].
  const people = { manager_Id: Number(manager_id), member_Ids: [...new Set(member_ids.map(Number))] }
  return { name: name.trim(), ...people, start_date, end_date, target, description, color, icon, departmentId }
}

answer(projectOperations.getAllProject)((_, me) => ({ data: projectsOf(me).map(listed) }))

answer(projectOperations.getProject)(({ id }, me) => {
  const project = projectFor(id, me)
  // A member whose person can't be found is left out of the answer but stays in the stored ids.
  const members = project.member_Ids!.flatMap(member => taskPerson(member) ?? [])
  return { data: { ...listed(project), manager: taskPerson(project.manager_Id), members } }
})

// The creator and the company are taken from the person who asks, not from the payload.
answer(projectOperations.createProject)((given, me) => ({
  data: listed(
    projects.add({ ...fieldsOf(given), id: `p${newId()}`, createdBy: me.zeniId, companyId: me.selectedCompany }),
  ),
}))

answer(projectOperations.updateProject)(({ id, $body }, me) => {
  // Arguments are evaluated from left to right: first the right to change the project, then the
  // payload, and the assignment last. The id, creator and company are not among the fields, so
  // they survive an update.
  Object.assign(managed(id, me), fieldsOf($body))
  return { data: true }
})

answer(projectOperations.deleteProject)(({ id }, me) => {
  // The right to delete is checked before this first removal. The project's tasks follow, each
  // with a withdraw call for its path.
  projects.remove(managed(id, me).id)
  for (const task of tasks.all()) {
    if (task.projectId !== id) continue
    tasks.remove(task.id)
    withdraw(`/task/${task.id}`)
  }
  return { data: true }
})

answer(projectOperations.getMemberList)(({ id, query = '', page, page_size }, me) => {
  const { manager_Id, member_Ids } = projectFor(id, me)
  const all = tasksOf(id)
  // Serves both the manager and the members. The search ignores accents and looks in the name and
  // userId together; a blank query matches everybody. Task counts cover the whole project,
  // whatever the query.
  const found = (ids: Id[]) =>
    ids
      .flatMap(zeniId => taskPerson(zeniId) ?? [])
      .filter(({ fullName, userId }) => removeAccents(`${fullName} ${userId}`).includes(removeAccents(query.trim())))
      .map(employee => ({
        employee,
        totalCountTask: all.filter(task => isSameId(task.assignToId, employee.zeniId)).length,
      }))
  // The manager is taken out because he has his own field in the answer. Paging comes after the
  // search, so pages are filled with matches.
  const members = pageOf(found(without(member_Ids!, manager_Id)), { page, page_size }).data.data
  // The manager is searched for too: when the query doesn't match him, just a zero count stands in
  // his place.
  return { data: { manager: found([manager_Id])[0] ?? { totalCountTask: 0 }, members } }
})

answer(projectOperations.updateProjectManager)(({ id, managerId }, me) => {
  const project = managed(id, me)
  if (!isInProject(project, managerId)) throw new Refusal('Người này không còn là thành viên của dự án.')
  // Runs before manager_Id changes, as it still needs the old manager. He goes to the front of the
  // members, and removing him first prevents a duplicate: with manager 5, members [7, 5, 9] and
  // new manager 9, the members become [5, 7, 9].
  project.member_Ids = [project.manager_Id, ...without(project.member_Ids!, project.manager_Id)]
  project.manager_Id = Number(managerId)
  return { data: true }
})

answer(projectOperations.deleteProjectMember)(({ id, memberId }, me) => {
  const project = managed(id, me)
  // The manager must be replaced before he can be removed, so a project is not left without one.
  // Removing somebody who is no member changes nothing and still succeeds.
  if (isSameId(project.manager_Id, memberId)) throw new Refusal('Không thể xoá quản lý dự án.')
  project.member_Ids = without(project.member_Ids!, memberId)
  return { data: true }
})

// A shorter form for choosing a project. Both times are taken from its start date.
answerGraphql(projectOperations.getTaskProject)((_, me) =>
  projectsOf(me).map(project => ({
    id: project.id,
    name: project.name,
    owner: { id: Number(project.manager_Id), name: personBy(project.manager_Id)?.fullName ?? '' },
    members_Count: memberCount(project),
    member_Ids: project.member_Ids!.map(Number),
    last_Updated: project.start_date,
    createdAt: project.start_date,
  })),
)
