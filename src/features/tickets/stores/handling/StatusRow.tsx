/*
 * Shows the ticket's status and, if other statuses are offered, turns it into a button that opens
 * a sheet to pick one. The pick is only reported; the row shows it once the parent passes it back
 * as status.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { checkStatus } from '../shared/checkStatus'
import { checkStatusTextTitle, type StatusTable } from '../shared/statuses'

type StatusRowProps = {
  status: number
  table: StatusTable
  /** Without them the status is only shown. */
  offered: number[] | undefined
  /**
   * Nothing here checks that the pick differs from status; ProcessTicket's setItemStatus ignores
   * an equal one.
   */
  onChoose: (status: number) => void
}

/**
 * An empty offered still gives a button, with no choices behind it; only undefined makes the row
 * read-only.
 */
export function StatusRow({ status, table, offered, onChoose }: StatusRowProps) {
  const [isOpen, setIsOpen] = useState(false)
  // The button's label and the sheet's items share this lookup, so they name a status alike.
  const nameOf = (code: number) => checkStatusTextTitle(code, table).content
  return (
    <View style={commonStyle.flexRowCenterBetween}>
      <Text preset="App/Heading/H3" text="Trạng thái" />
      {offered ? (
        <Pressable aria-label={`Trạng thái: ${nameOf(status)}`} onPress={() => setIsOpen(true)} style={styles.button}>
          {checkStatus(status, table)}
          <Icon name="chevron_down" size={16} color={colors.text.tertiary} />
        </Pressable>
      ) : (
        checkStatus(status, table)
      )}
      <ChoiceSheet
        title="Trạng thái"
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        items={offered?.map(id => ({ id, name: nameOf(id) }))}
        chosen={{ id: status }}
        onChoose={({ id }) => onChoose(id)}
      />
    </View>
  )
}

/**
 * The spread comes first so that gap and minHeight win.
 */
const styles = StyleSheet.create({ button: { ...commonStyle.rowCenter, gap: 8, minHeight: 36 } })
