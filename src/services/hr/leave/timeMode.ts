import { ETypeTimeLeave } from '../leaveRules.ts'

const { FULL, MORNING, AFTERNOON } = ETypeTimeLeave
const byTheHour = 1

/** Which part of a day a leave takes, by its `typeTimeLeave`. `choice` is its name in the form. */
const timeModes = [
  { id: FULL, name: 'Nghỉ nguyên ngày', choice: 'Nguyên ngày' },
  { id: byTheHour, name: 'Nghỉ theo giờ' },
  { id: MORNING, name: 'Nghỉ buổi sáng', choice: 'Buổi sáng' },
  { id: AFTERNOON, name: 'Nghỉ buổi chiều', choice: 'Buổi chiều' },
]

export const timeModeChoices = timeModes.flatMap(({ id, choice }) => (choice ? { id, name: choice } : []))

export const timeModeName = (mode: unknown) => timeModes.find(({ id }) => id === mode)?.name

/** Where the times stand beside it, a leave by the hour needs no word. */
export const dayPartName = (mode: unknown) => (mode === byTheHour ? undefined : timeModeName(mode))
