/*
 * Decides where a check-in counts as being at work. placeOf gives a department its network
 * address, position and tolerance, and isOutside holds a trace against them; sample records and
 * the address answers draw on the same places. A form switches rules that change the address
 * people appear to have and whether a match is compulsory. Those rules are shared state, read at
 * the moment of each call.
 */
import { html } from 'hono/html'
import { isSameId } from '../../../src/core/isSameId.ts'
import { type AllowedPlace, checkInOperations } from '../../../src/services/hr/attendance/checkIn.ts'
import { checkLocationTimeKeeping } from '../../../src/services/hr/attendance/outsideIp.ts'
import type { Trace } from '../../../src/services/hr/attendance/timekeeping.ts'
import { onFresh } from '../../collection.ts'
import { departments, type Person } from '../../company.ts'
import { answer, service } from '../../service.ts'
import { page } from '../../sites/pages.ts'
import { departmentOf } from './shifts.ts'

const labels = {
  isAway: 'Điện thoại ở ngoài mạng của đơn vị',
  isMustMatch: 'Mọi đơn vị bắt buộc đúng IP hoặc vị trí',
  isLocationOff: 'Không chấm công theo vị trí',
  isUnknown: 'Tài khoản chưa được thiết lập chấm công',
}
type Rules = Partial<Record<keyof typeof labels, boolean>>

/** What the sandbox can't see for itself, and company rules to try. */
export let checkInRules: Rules = {}
/**
 * The whole object is replaced, so a rule that isn't in the new one is off. Importers see the
 * change because they read the exported binding and not a copy.
 */
export const setCheckInRules = (rules: Rules) => {
  checkInRules = rules
}
onFresh(() => setCheckInRules({}))

/** The store in Lạch Tray has set no position. */
const positions: Record<number, string> = {
  211: '10.7731;106.7005;',
  212: '10.7981;106.6882;',
  213: '10.0341;105.7881;',
  221: '21.0301;105.8462;',
}
const headOffice = '10.7826;106.6989;'
export const awayAddress = '198.51.100.24'

/** The offices share one network. */
export function placeOf(departmentId: number): AllowedPlace {
  const isStore = departments.find(departmentId)?.isStore
  return {
    departmentId,
    ipAddresses: [`203.0.113.${isStore ? departmentId : 10}`],
    locations: isStore ? positions[departmentId] : headOffice,
    tolerate: 150,
  }
}

/**
 * This relies on placeOf giving at least one address. With isAway on, everyone gets an address
 * that belongs to none of the places.
 */
export const addressOf = (me: Person) =>
  checkInRules.isAway ? awayAddress : placeOf(departmentOf(me).id)!.ipAddresses![0]!
export const isOutside = (trace: Trace | null | undefined, departmentId: number) =>
  checkLocationTimeKeeping([placeOf(departmentId)], trace, departmentId)
/** The store in Phan Xích Long and the food company take no reason for being elsewhere. */
export const mustMatch = (departmentId: number) =>
  !!checkInRules.isMustMatch || departmentId === 212 || departments.find(departmentId)?.companyId === 12

export const departmentsOf = (me: Person) =>
  departments.all().filter(({ companyId }) => companyId === me.selectedCompany)

// Without a departmentId the whole of the person's selected company is listed. An id from another
// company gives an empty list, not a refusal.
answer(checkInOperations.getIpDepartment)(({ departmentId }, me) => ({
  data: departmentsOf(me)
    .filter(({ id }) => !departmentId || isSameId(id, departmentId))
    .map(({ id }) => placeOf(id)),
}))
// The trace holds just an address, so no position takes part in this answer. The id is made a
// number because placeOf and isOutside take numbers.
answer(checkInOperations.getisIp)(({ ipAddress, departmentId }) => ({
  data: { isIp: !isOutside({ ipAddress }, Number(departmentId)) },
}))

service.get('/sandbox/attendance', c =>
  c.html(
    page(
      'Chấm công',
      html`<form method="post" action="/attendance">
          ${Object.entries(labels).map(([name, label]) => html`<p><label><input type="checkbox" name="${name}" ${checkInRules[name as keyof Rules] ? 'checked' : ''}> ${label}</label></p>`)}
          <button>Đổi</button>
        </form>
        <form method="post" action="/attendance/largeDay"><p><button>Một ngày công của 500 nhân viên</button></p></form>
        <form method="post" action="/attendance/largeStore"><p><button>Một cửa hàng 60 nhân viên kín lịch</button></p></form>`,
    ),
  ),
)
service.post('/sandbox/attendance', async c => {
  // A browser sends only the ticked boxes, so a name being present means true and its value is
  // ignored. Unticking the last box sends nothing and clears every rule.
  setCheckInRules(Object.fromEntries(Object.keys(await c.req.parseBody()).map(name => [name, true])))
  return c.redirect('/attendance', 303)
})
