/*
 * Tells under a section's header that the user fills it in, or names the others who do, and draws
 * nothing when there is nothing to tell.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { getInputSectionInfo } from '../engine/actions'
import type { FormSession } from '../engine/session'

/** Whose part a section is. While a form is written, only those of others say so. */
export function SectionNote({ session, id }: { session: FormSession; id: string }) {
  const isOpen = session.isSectionOpen(id)
  // No info at all and no entry for this section both end as an empty list, and so as empty names.
  const fillers = isOpen ? [] : (getInputSectionInfo(undefined, session.form)?.[id] ?? [])
  // The value "Kế toán" with the action "Duyệt" reads "Kế toán (Duyệt)".
  const names = fillers.map(({ value, actionName }) => (actionName ? `${value} (${actionName})` : value)).join(', ')
  if (isOpen ? session.variant === 'creating' : !names) return null
  return (
    <View style={styles.note}>
      {isOpen ? (
        <Text preset="App/Caption/12 - Semi Bold" color={colors.text.accent} text="Bạn nhập phần này" />
      ) : (
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={`Nhập bởi: ${names}`} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingBottom: 10, marginTop: -6 } })
