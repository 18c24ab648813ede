import { listeners } from '@/core/listeners'

/** A form was decided or deleted, or turns out to stand elsewhere by now: it may have moved from one list to another. */
export const formChanges = listeners<[]>()
