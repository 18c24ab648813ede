/*
 * Gathers the sample params of the news features into one record.
 */
import type { Samples } from '../../navigation/routes'
import { samples as announcements } from './announcements/samples.ts'
import { samples as comments } from './comments/samples.ts'
import { samples as forum } from './forum/samples.ts'
import { samples as groups } from './groups/samples.ts'
import { samples as threads } from './threads/samples.ts'

/**
 * Should two of them name the same route, the one spread later wins.
 */
export const samples: Samples = { ...announcements, ...comments, ...forum, ...groups, ...threads }
