import { isSameId } from '@/core/isSameId'
import { showAlert } from '@/core/messages/alert'
import { VelmoraHr } from '@/services/hr'
import type { ManagedDepartment } from '@/services/hr/department'
import { VelmoraTask } from '@/services/tasks'
import { rootOf } from '@/services/transport/graphqlResult'

export type NamedDepartment = { id: number; name: string }

/** Without an account nobody can take one. */
const canAnyTake = (managers: ManagedDepartment['managers']) => !!managers?.some(({ zeniId }) => zeniId)

/** Whether a manager of the department, or of a unit above it, can take a request. Above it, not the creator. */
export function hasManagerFor({ managers, paths }: Pick<ManagedDepartment, 'managers' | 'paths'>, creator: number) {
  if (canAnyTake(managers)) return true
  const units = paths ?? []
  const creators = units.filter(unit => unit.managers?.some(({ zeniId }) => isSameId(zeniId, creator))).at(-1)
  if (!creators) return units.some(unit => canAnyTake(unit.managers))
  const top = units.at(-1)!
  return canAnyTake(top.managers) && top.departmentLevel > creators.departmentLevel
}

async function hasTaker(departmentId: number, creator: number, needsAssignee: boolean) {
  const setting = await rootOf(VelmoraTask.getTFTicketSettingHandle(departmentId))
  if (setting && !setting.error && setting.data) return !needsAssignee || !!setting.data.assignees?.length
  const found = await VelmoraHr.getFullInfoDepart(departmentId)
  return !!found && !found.error && !!found.data && hasManagerFor(found.data, creator)
}

/**
 * Whether a request can be given to the department; says so when it can't. A department's setting decides alone, and
 * with `needsAssignee` it has to name somebody. A lost connection is thrown.
 */
export async function checkDepartMng({ id, name }: NamedDepartment, creator: number, { needsAssignee = false } = {}) {
  if (await hasTaker(id, creator, needsAssignee)) return true
  showAlert(
    `Không tìm thấy người phụ trách của đơn vị ${name}. Vui lòng liên hệ người quản trị Góp ý - Yêu cầu để biết thêm thông tin.`,
    [{ text: 'Đóng' }],
    'Thông báo',
    { isDismissible: true },
  )
  return false
}
