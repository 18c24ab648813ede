/*
 * Lets staff register for the shifts of a campaign and shows a store who has registered. A
 * submission is checked against the campaign's slots, turned into waiting rows in `distributions`,
 * and remembered in `registrations` with the ids of those rows. Those ids let a later submission
 * take back exactly the rows of the earlier one.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { searchASCII } from '../../../src/core/text/foldText.ts'
import { prefix_setting_shift } from '../../../src/services/hr/attendance/schedule.ts'
import {
  shiftRegistrationOperations as operations,
  type RegisterEntries,
  type RegisterEntry,
  type Registration,
  type Slot,
} from '../../../src/services/hr/shifts/registration.ts'
import { collection, newId } from '../../collection.ts'
import { type Person, people, samplePeople } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { clockOfUtc, dayOf, departmentOf, freeShift, shiftBy } from '../attendance/shifts.ts'
import { approves, employeeBy } from '../attendance/work.ts'
import { campaigns, type StoreCampaign, slotsFor } from './campaigns.ts'
import { assignment, distributions } from './rota.ts'

/** `wishes` are its rows in `distributions`, where they wait for the planner. */
type Sent = { id: string; campaignId: number; employeeId: number; entries: RegisterEntries; wishes: number[] }

/**
 * One person has at most one registration per campaign, because submitting again replaces the one
 * under this key.
 */
const keyOf = (campaign: StoreCampaign, who: Person) => `${campaign.id}-${who.id}`
/**
 * The times are compared as text; without a deadline the empty string is never later than now, so
 * the campaign counts as closed.
 */
const isOpen = ({ campagignTime }: StoreCampaign) => (campagignTime!.endDateRegister ?? '') > now()

/**
 * The entry gets a code of its own, while the slot's code moves to `settingCode` behind the
 * prefix. `wishesOf` finds the slot again by that value.
 */
const entryOf = ({ itemCode, timeFrom, timeTo, ...terms }: Slot, description = ''): RegisterEntry => ({
  ...terms,
  id: newId(),
  itemCode: `register-shift-employee-${newId()}`,
  settingCode: prefix_setting_shift + itemCode,
  registerTime: { timeFrom, timeTo },
  description,
})

/** The colleagues have registered; the sample people only for the campaign that is over. */
const registrations = collection<Sent>(() =>
  campaigns.all().flatMap(campaign =>
    people
      .all()
      .filter(who => departmentOf(who).id === campaign.departmentId && campaign.campagignTime!.endDateRegister)
      .filter(who => !isOpen(campaign) || !samplePeople().includes(who))
      .map((who, turn) => {
        // Spreads the choices over the staff: turn 0 works slots 0, 5, 10 and is busy in 1, 11;
        // turn 4 works 4, 9, 14 and is busy in 5, 15. The two sets never overlap, as their
        // remainders by 5 differ by one.
        const slots = slotsFor(campaign, who.mainPosition?.jobtitleId)
        const entries = {
          registerDay: slots.filter((_, i) => i % 5 === turn % 5).map(slot => entryOf(slot)),
          registerBusyShifts: slots.filter((_, i) => i % 10 === (turn + 1) % 10).map(slot => entryOf(slot, 'Đi học')),
        }
        return { id: keyOf(campaign, who), campaignId: campaign.id, employeeId: who.id, entries, wishes: [] }
      }),
  ),
)

/**
 * Someone who hasn't registered gets the campaign without entries, and `isRegisterCompleted` is
 * false.
 */
function recordOf(campaign: StoreCampaign, me: Person): Registration {
  const sent = registrations.find(keyOf(campaign, me))
  const { departmentId, ...campagign } = campaign
  return { ...sent?.entries, campagign, departmentId, isRegisterCompleted: !!sent }
}

function refuseStrangers(me: Person, departmentId: unknown) {
  if (!isSameId(departmentOf(me).id, departmentId) && !approves(me, departmentId))
    throw new Refusal('Bạn không thuộc cửa hàng này')
}

answer(operations.getResgister_shift)(({ departmentId, shiftTicketId }, me) => {
  // A store's id also finds its current campaign, since the two share one id. Access is then
  // checked against the campaign's own department, because the ticket id may lead to another store
  // than the one asked for.
  const campaign = campaigns.find(shiftTicketId) ?? campaigns.find(departmentId)
  if (!campaign) return { data: null }
  refuseStrangers(me, campaign.departmentId)
  return { data: recordOf(campaign, me) }
})

/** What the entries ask of the planner, as rows that wait. */
function wishesOf(campaign: StoreCampaign, me: Person, entries: RegisterEntries) {
  const slots = slotsFor(campaign, me.mainPosition?.jobtitleId)
  // Status 1 replaces the confirmed 2 that `assignment` sets, so `isPlanned` keeps the row out of
  // the schedules. The type is 1 for wanted work and 0 for a busy mark.
  const wish = (typeDistribution: number) => (entry: RegisterEntry) => {
    const slot = slots.find(({ itemCode }) => prefix_setting_shift + itemCode === entry.settingCode)
    if (!slot) throw new Refusal('Ca đã chọn không còn trong đợt đăng ký')
    // Hours come from the slot, not from the submitted entry. A night shift belongs to the day on
    // which it starts.
    const span = { start: clockOfUtc(slot.timeFrom), end: clockOfUtc(slot.timeTo) }
    const more = { status: 1, typeDistribution, employeeNote: entry.description }
    return assignment(me, dayOf(span.start), shiftBy(slot.shiftId) ?? freeShift(span), more)
  }
  const work = (entries.registerDay ?? []).map(wish(1))
  // Needs `work` to be complete, since a day off may not fall on a day with a wanted shift. Busy
  // marks don't stand in its way.
  const daysOff = (entries.registerOffDays ?? []).map(({ registerTime }) => {
    const day = dayOf(clockOfUtc(registerTime!.timeFrom))
    if (!campaign.assignDays?.some(({ date }) => dayOf(clockOfUtc(date)) === day))
      throw new Refusal('Ngày nghỉ nằm ngoài kỳ chia ca')
    if (work.some(({ applyDay }) => applyDay.startsWith(day))) throw new Refusal('Ngày nghỉ vẫn còn ca đã đăng ký')
    return assignment(me, day, undefined, { status: 1 })
  })
  return [...work, ...(entries.registerBusyShifts ?? []).map(wish(0)), ...daysOff]
}

answer(operations.callSubmitRegister)(({ campagign, registerDay, registerBusyShifts, registerOffDays }, me) => {
  const campaign = campaigns.find(campagign?.id)
  // An unknown campaign fails here too, as its department is undefined.
  if (campaign?.departmentId !== departmentOf(me).id) throw new Refusal('Bạn không thuộc đợt đăng ký này')
  if (!isOpen(campaign)) throw new Refusal('Đã hết hạn đăng ký')
  const entries = { registerDay, registerBusyShifts, registerOffDays }
  // Must come before anything is removed: a refusal in here then leaves the earlier registration
  // and its rows as they were.
  const rows = wishesOf(campaign, me, entries)
  const id = keyOf(campaign, me)
  for (const old of registrations.find(id)?.wishes ?? []) distributions.remove(old)
  registrations.remove(id)
  const wishes = rows.map(row => distributions.add(row).id)
  registrations.add({ id, campaignId: campaign.id, employeeId: me.id, entries, wishes })
  return { data: recordOf(campaign, me) }
})

answer(operations.getListShiftRegisterByUser)(({ departmentId, genericWeekId, monthId, query }, me) => {
  refuseStrangers(me, departmentId)
  // When no campaign matches, its id is undefined and the list comes out empty.
  const campaign = campaigns
    .all()
    .filter(one => isSameId(one.departmentId, departmentId))
    .find(one => (genericWeekId ? one.genericWeekId === genericWeekId : one.monthId === monthId))
  return {
    data: registrations
      .all()
      .filter(({ campaignId }) => campaignId === campaign?.id)
      .map(({ employeeId, entries }) => {
        const { zeniId, fullName, mainPosition } = employeeBy(employeeId)!
        return { zeniId, fullName, jobtitleName: mainPosition?.jobtitleName, ...entries }
      })
      .filter(({ fullName }) => searchASCII(fullName, query ?? '')),
  }
})
