/*
 * Shows the kind of answer as a heading that opens a sheet with the kinds from `replies`. The
 * chosen mode belongs to the parent; only whether the sheet is open is kept here, and a choice
 * goes back through `onChange`.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { replies } from '../reading/replies'
import type { TypeReply } from '../shared/routes'

/**
 * The reply page also uses this as a plain title, where there is nothing to choose.
 */
export const titleOf = (mode: TypeReply) =>
  mode === 'reply' ? 'Trả lời' : mode === 'replyAll' ? 'Trả lời tất cả' : 'Chuyến tiếp'

type ModeTitleProps = { mode: TypeReply; disabled: boolean; onChange: (mode: TypeReply) => void }

/** What kind of answer is being written. A tap offers the others. */
export function ModeTitle({ mode, disabled, onChange }: ModeTitleProps) {
  const [isChoosing, setIsChoosing] = useState(false)
  return (
    <>
      <Pressable disabled={disabled} onPress={() => setIsChoosing(true)} style={styles.title}>
        <Text
          role="heading"
          level={1}
          preset="App/Heading/H2"
          numberOfLines={1}
          style={styles.text}
          text={titleOf(mode)}
        />
        <Icon name="chevron_down" size={16} color={colors.text.tertiary} />
      </Pressable>
      <OptionSheet
        isOpen={isChoosing}
        onClose={() => setIsChoosing(false)}
        options={replies.map(({ typeReply, title, icon }) => ({
          title,
          icon,
          color: typeReply === mode ? colors.text.accent : undefined,
          // Called for the current mode as well, so the parent has to ignore a choice that changes
          // nothing.
          onPress: () => onChange(typeReply),
        }))}
      />
    </>
  )
}

/**
 * The width limit and the shrinking text let a long title be cut off while the icon stays visible.
 */
const styles = StyleSheet.create({
  title: { ...commonStyle.rowCenter, gap: 4, minHeight: 44, maxWidth: '100%' },
  text: { flexShrink: 1 },
})
