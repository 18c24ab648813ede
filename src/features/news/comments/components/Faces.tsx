/*
 * Draws a row of overlapping reaction icons; the names serve as keys, so they must not repeat, and
 * `memo` skips a redraw just while the same array is passed.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { colors, commonStyle } from '@/kit/tokens'
import type { ReactionName } from '@/record/comments/core/reactions'

export type FacesProps = { names: ReactionName[] }

/** Small reactions in white rings, each over the edge of the one before. */
export const Faces = memo(({ names }: FacesProps) => (
  <View style={commonStyle.rowCenter}>
    {names.map((name, place) => (
      <View key={name} style={[styles.ring, place > 0 && styles.next]}>
        <Icon name={name} size={14} />
      </View>
    ))}
  </View>
))

/**
 * An icon of 14 with a border of 1 on both sides makes 16, which a radius of 8 turns into a
 * circle.
 */
const styles = StyleSheet.create({
  ring: { borderWidth: 1, borderColor: colors.baseWhite, borderRadius: 8, backgroundColor: colors.baseWhite },
  next: { marginLeft: -4 },
})
