/*
 * Draws a section as a card with a pressable header, a note on who fills it in, and the controls
 * handed in as children. The folding is controlled from outside: the card shows isExpanded and
 * passes a press on to onToggle. The name, the visibility and the error sign come from useSection.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { FormSession } from '../engine/session'
import { useSection } from '../engine/useForm'
import { SectionNote } from './SectionNote'

type ItemSectionProps = {
  session: FormSession
  id: string
  isExpanded: boolean
  onToggle: () => void
  /**
   * Mounted only while the section is expanded, so folding drops any state that the children keep
   * in themselves. The error sign stands in the header and remains visible on a folded card.
   */
  children: ReactNode
}

/** One section as a card that folds. */
export function ItemSection({ session, id, isExpanded, onToggle, children }: ItemSectionProps) {
  const { section, isShown, hasError } = useSection(session, id)
  // FormSections counts no controls for a section that isn't shown, which fits the empty result
  // here.
  if (!isShown) return null
  return (
    <View style={styles.card}>
      <Pressable aria-expanded={isExpanded} onPress={onToggle} style={styles.header}>
        <Text preset="App/Heading/H3" style={styles.name} text={section.name || 'Thông tin'} />
        {hasError && <Icon name="alert_circle" size={18} color={colors.red} aria-label="Có thông tin cần sửa" />}
        <Icon
          name={isExpanded ? 'chevron_up' : 'chevron_down'}
          size={20}
          color={colors.text.secondary}
          containerStyle={styles.disc}
        />
      </Pressable>
      <SectionNote session={session} id={id} />
      {isExpanded && <View style={styles.body}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...commonStyle.card, ...commonStyle.apart },
  header: { ...commonStyle.rowCenter, gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  name: { flex: 1 },
  disc: { ...commonStyle.center, width: 28, height: 28, borderRadius: 14, backgroundColor: colors.gray20 },
  body: {
    ...commonStyle.apart,
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
})
