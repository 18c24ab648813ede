/*
 * Draws the approval timeline of a ticket from rows that arrive complete in the route params.
 * Nothing is loaded here, so the page shows the stages as they stood when it was opened. `lookOf`
 * supplies the icon as well as the outcome text of a row, which keeps the two in agreement.
 */
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { InfoUser } from '../shared/InfoUser'
import { lookOf, type ProcessItem, whoOf } from '../shared/stages'
import { StepIcon } from './StepIcon'

/**
 * Rendered only for rows whose `isWaiting` is set, be it true or false; a row without it shows no
 * outcome at all.
 */
function Outcome({ row }: { row: ProcessItem }) {
  const { type, textColor, textContent } = lookOf(row)
  // Has to come before the check for an empty text. Otherwise a stage of type `none` without a
  // `processString` would be announced as needing no approval.
  if (type === 'none') return <Text color={colors.text.tertiary} text={row.processString} />
  // From here the `processString` serves only as a test: when it is filled, the words shown are
  // the look's `textContent`.
  if (!row.processString) return <Text color={colors.text.tertiary} text="Không cần duyệt ở bước này" />
  return <Text color={textColor} text={textContent} />
}

/** The stages of a ticket, one under the other. */
export default function ModalProcess({ route }: ScreenProps<'ModalProcessOT' | 'ModalProcessEmployeeOT'>) {
  const { listProcess } = route.params
  return (
    <Screen title="Quy trình duyệt" backIcon="x_close" isWhite scrolls>
      <View role="list" style={styles.list}>
        {listProcess.map((row, index) => (
          <View key={index} role="listitem" style={styles.row}>
            <View style={styles.rail}>
              <StepIcon look={lookOf(row)} />
              {index < listProcess.length - 1 && <View style={styles.line} />}
            </View>
            <View style={styles.texts}>
              <Text preset="App/Body/16 - Semi Bold" text={row.titleRound} />
              <InfoUser {...whoOf(row)} />
              {row.isWaiting !== undefined && <Outcome row={row} />}
              {!!row.time && <Text color={colors.text.tertiary} text={formatDate(row.time, 'DD/MM/YYYY HH:mm')} />}
              {!!row.approveNote && (
                <View style={styles.note}>
                  <Text selectable text={row.approveNote} />
                </View>
              )}
            </View>
          </View>
        ))}
      </View>
    </Screen>
  )
}

/**
 * The line stretches with `flex: 1` to fill the rail below the icon, so the space between rows
 * must come from the padding of `texts`; a margin on the row would break the line.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 8 },
  row: { flexDirection: 'row', gap: 12, minHeight: 92 },
  rail: { alignItems: 'center' },
  line: { flex: 1, width: 2, backgroundColor: '#D9DCE1' },
  texts: { flex: 1, gap: 2, paddingTop: 4, paddingBottom: 20 },
  note: { marginTop: 6, padding: 10, borderRadius: borderRadius.element, backgroundColor: colors.background.secondary },
})
