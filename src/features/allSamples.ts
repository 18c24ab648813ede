import type { Sample } from '../navigation/routes'
import { samples as recordComments } from '../record/comments/samples.ts'
import { samples as recordPages } from '../record/page/samples.ts'
import { samples as shell } from '../shell/samples.ts'
import { samples as attendance } from './attendance/samples.ts'
import { samples as bpm } from './bpm/samples.ts'
import { samples as deployments } from './deployments/samples.ts'
import { samples as eforms } from './eforms/samples.ts'
import { samples as home } from './home/samples.ts'
import { samples as income } from './income/samples.ts'
import { samples as learning } from './learning/samples.ts'
import { samples as leaves } from './leaves/samples.ts'
import { samples as mail } from './mail/samples.ts'
import { samples as news } from './news/samples.ts'
import { samples as overtime } from './overtime/samples.ts'
import { samples as profile } from './profile/samples.ts'
import { samples as risk } from './risk/samples.ts'
import { samples as servicePoints } from './service_points/samples.ts'
import { samples as shifts } from './shifts/samples.ts'
import { samples as tasks } from './tasks/samples.ts'
import { samples as tickets } from './tickets/samples.ts'
import { samples as workspace } from './workspace/samples.ts'

/** How to open each route. Scripts read this in plain Node, so a `samples.ts` imports nothing but types. */
export const samples: Record<string, Sample> = {
  ...home,
  ...attendance,
  ...leaves,
  ...shifts,
  ...profile,
  ...overtime,
  ...income,
  ...mail,
  ...news,
  ...tickets,
  ...tasks,
  ...bpm,
  ...eforms,
  ...learning,
  ...servicePoints,
  ...deployments,
  ...risk,
  ...workspace,
  ...recordComments,
  ...recordPages,
  ...shell,
}
