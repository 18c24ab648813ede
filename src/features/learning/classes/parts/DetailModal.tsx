/*
 * Shows one person of a list in a sheet and steps to the neighbours. The parent owns the choice: a
 * step calls `onChoose` with the next entry, and the sheet follows when `chosen` comes back
 * changed. How an entry maps to a person, and which facts it shows, is left to the caller.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Row } from '@/kit/lists/Row'
import { BarButton, TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import type { Learner } from '@/services/ic/learning/learner'
import { checkFirstOrLastItem } from '../../common/rules'
import { LearnerAvatar } from './LearnerAvatar'
import { nameAndCode } from './texts'

type DetailModalProps<Entry> = {
  isOpen: boolean
  onClose: () => void
  /** Previous and next step through it. */
  list: Entry[]
  /**
   * Matched to the list by `id`, so a reloaded list with new objects still finds its place.
   */
  chosen: Entry | undefined
  onChoose: (entry: Entry) => void
  personOf: (entry: Entry) => Learner | null | undefined
  /** Brings the three dots. */
  onActionMore?: () => void
  /** The `Fact`s under the person. */
  children: (entry: Entry) => ReactNode
}

const title = 'Chi tiết học viên'

/** One person of a list. */
export function DetailModal<Entry extends { id: string }>(props: DetailModalProps<Entry>) {
  const { isOpen, onClose, list, chosen, onChoose, personOf, onActionMore, children } = props
  const person = chosen && personOf(chosen)
  const ends = checkFirstOrLastItem(list, chosen)
  const step = (by: number) => {
    // In a list of three, stepping on from index 1 gives entry 2; from index 2 it reads index 3,
    // finds nothing and does nothing. Index -1 before the first entry ends the same way.
    const next = list[list.findIndex(({ id }) => id === chosen?.id) + by]
    if (next) onChoose(next)
  }
  const more = onActionMore && <BarButton icon="dots_horizontal" aria-label="Thao tác" onPress={onActionMore} />
  // Without a chosen entry the sheet stays closed, even if `isOpen` is true.
  return (
    <Sheet isOpen={isOpen && !!chosen} onClose={onClose} label={title} title={<TopBar title={title} right={more} />}>
      <ScrollView>
        <Row
          left={<LearnerAvatar person={person} size={48} />}
          title={nameAndCode(person)}
          text={person?.mainPosition?.jobtitleName}
        />
        <View style={styles.rows}>{chosen && children(chosen)}</View>
      </ScrollView>
      <SheetFooter>
        <Button text="Người trước" hierarchy="secondary-gray" disabled={ends?.isFirst} onPress={() => step(-1)} />
        <Button text="Người sau" hierarchy="secondary-gray" disabled={ends?.isLast} onPress={() => step(1)} />
      </SheetFooter>
    </Sheet>
  )
}

const styles = StyleSheet.create({ rows: { paddingHorizontal: 16, paddingVertical: 4 } })
