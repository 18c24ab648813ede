/*
 * Draws the same overlapping row of reactions on the web, with spans and style objects made once
 * for the module.
 */
import { colors } from '@/kit/tokens'
import { StillIcon } from '@/record/comments/core/StillIcon'
import type { FacesProps } from './Faces'

/**
 * A white padding of 1 does the work of a border here: 14 + 2 = 16, round at radius 8.
 */
const first = { display: 'flex', padding: 1, borderRadius: 8, backgroundColor: colors.baseWhite }
const next = { ...first, marginLeft: -4 }
const row = { display: 'flex' }

/** Plain elements: these stand in most rows of a thread. */
export const Faces = ({ names }: FacesProps) => (
  <span style={row}>
    {names.map((name, place) => (
      <span key={name} style={place ? next : first}>
        <StillIcon name={name} size={14} />
      </span>
    ))}
  </span>
)
