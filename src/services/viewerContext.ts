import { dataIfAny } from '../core/load/result.ts'
import type { Colleague, Position } from './hr/employee.ts'
import { VelmoraHr } from './hr/index.ts'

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
      const department = await dataIfAny(VelmoraHr.getDepartmantID(departmentId))
      return [departmentId, ...(department?.paths ?? []).map(({ id }) => id)]
    }),
  )
  return { departmentIds: departmentIds.flat(), positionInfos, userInfo: { ...colleague } }
}
