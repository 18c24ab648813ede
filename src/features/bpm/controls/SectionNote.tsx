import { StyleSheet } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { getInputSectionInfo } from '../engine/actions'
import type { FormSession } from '../engine/session'

/** Whose part a section is. While a form is written, only those of others say so. */
export function SectionNote({ session, id }: { session: FormSession; id: string }) {
  if (session.isSectionOpen(id)) {
    return (
      session.variant === 'detail' && (
        <Text
          preset="App/Caption/12 - Semi Bold"
          color={colors.text.accent}
          style={styles.note}
          text="Bạn nhập phần này"
        />
      )
    )
  }
  const fillers = getInputSectionInfo(undefined, session.form)?.[id]
  const names = fillers?.map(({ value, actionName }) => (actionName ? `${value} (${actionName})` : value)).join(', ')
  return (
    !!names && (
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.tertiary}
        style={styles.note}
        text={`Nhập bởi: ${names}`}
      />
    )
  )
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingBottom: 10, marginTop: -6 } })
