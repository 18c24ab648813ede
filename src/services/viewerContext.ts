import { onPersonChange } from '../core/forget.ts'
import { dataIfAny } from '../core/load/result.ts'
import type { Colleague, Position } from './hr/employee.ts'
import { VelmoraHr } from './hr/index.ts'

const departments = new Map<unknown, ReturnType<typeof loadDepartment>>()
onPersonChange(() => departments.clear())

const loadDepartment = (id: Position['departmentId']) => dataIfAny(VelmoraHr.getDepartmantID(id))

/** Asked once; after a failure the next one to ask tries again. */
async function departmentOf(id: Position['departmentId']) {
  const load = departments.get(id) ?? loadDepartment(id)
  departments.set(id, load)
  const found = await load
  if (!found && departments.get(id) === load) departments.delete(id)
  return found
}

/** What the forum wants to know of its reader: positions, and departments with all that stand above them. */
export async function GetBody(colleague: Colleague | null | undefined) {
  const positionInfos: Position[] = []
  for (const position of [colleague?.mainPosition, ...(colleague?.actingPositions ?? [])]) {
    if (!position || positionInfos.some(({ departmentId }) => departmentId === position.departmentId)) continue
    const { departmentId, departmentName, jobtitleName, jobtitleId } = position
    positionInfos.push({ departmentId, departmentName, jobtitleName, jobtitleId })
  }
  const departmentIds = await Promise.all(
    positionInfos.map(async ({ departmentId }) => {
      const department = await departmentOf(departmentId)
      return [departmentId, ...(department?.paths ?? []).map(({ id }) => id)]
    }),
  )
  return { departmentIds: departmentIds.flat(), positionInfos, userInfo: { ...colleague } }
}
