import type { Samples } from '../../navigation/routes'
import { samples as classes } from './classes/samples.ts'
import { samples as exam } from './exam/samples.ts'
import { samples as home } from './home/samples.ts'
import { samples as manager } from './manager/samples.ts'
import { samples as player } from './player/samples.ts'
import { samples as subject } from './subject/samples.ts'

export const samples: Samples = { ...home, ...manager, ...subject, ...player, ...exam, ...classes }
