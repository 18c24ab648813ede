import type { ManipulateType } from 'dayjs'
import { dayjs } from '../../../core/time/day.ts'

/** The instant so long from now, as the services store a deadline. */
export const AddTime = (count: number, unit: ManipulateType) => dayjs().add(count, unit).format()

/** A date without time: the date library reads it back with " 23:59" behind it. */
export const AddTimeDay = (count: number, unit: ManipulateType) => dayjs().add(count, unit).format('YYYY-MM-DD')
export const getDateNotTime = () => AddTimeDay(0, 'day')
