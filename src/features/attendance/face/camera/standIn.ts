import type { ComponentType } from 'react'
import type { Film } from './faceFrame'

export type StandInProps = { film?: Film; onFilm: (film?: Film) => void }

/** Nothing stands in for a phone's camera. */
export const StandIn = undefined as ComponentType<StandInProps> | undefined
