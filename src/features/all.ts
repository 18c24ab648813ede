import { registry } from '@/navigation/registry'
import type { Feature } from '@/navigation/routes'
import { recordComments } from '@/record/comments/feature'
import { recordPages } from '@/record/page/feature'
import { attendance } from './attendance/feature'
import { bpm } from './bpm/feature'
import { deployments } from './deployments/feature'
import { eforms } from './eforms/feature'
import { home } from './home/feature'
import { income } from './income/feature'
import { learning } from './learning/feature'
import { leaves } from './leaves/feature'
import { mail } from './mail/feature'
import { news } from './news/feature'
import { overtime } from './overtime/feature'
import { profile } from './profile/feature'
import { risk } from './risk/feature'
import { servicePoints } from './service_points/feature'
import { shifts } from './shifts/feature'
import { tasks } from './tasks/feature'
import { tickets } from './tickets/feature'
import { workspace } from './workspace/feature'

const withParts = (feature: Feature): Feature[] => [feature, ...(feature.parts?.flatMap(withParts) ?? [])]

/** The features of the application, one line each. */
export const features = [
  home,
  attendance,
  leaves,
  shifts,
  profile,
  overtime,
  income,
  mail,
  news,
  tickets,
  tasks,
  bpm,
  eforms,
  learning,
  servicePoints,
  deployments,
  risk,
  workspace,
  recordComments,
  recordPages,
].flatMap(withParts)

registry.register(features)
