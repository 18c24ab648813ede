/*
 * Draws a card of menu rows: a row with a route opens a page, a row without one unfolds the
 * children in place. openEntry picks the page by the row's key and hands it the parts of the
 * loaded bundle that it shows. The only state kept here is whether the fold is open.
 */
import { Fragment, type ReactNode, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { LecturerBySubject } from '@/services/ic/learning/classroom'
import { Fold } from '../common/Fold'
import type { MenuRow } from '../common/tables'
import type { FoundSubject } from './useSubjectLoad'

/**
 * Goes by the key, not by the route's value: a row whose key isn't listed here does nothing when
 * pressed, even if it has a route. A new menu entry therefore needs its own line.
 */
function openEntry({ key, title }: MenuRow, bundle: FoundSubject, course_list?: LecturerBySubject[]) {
  const { subject: data, learningTurnManager: learningTurn, allLearningBySubjects: myLearningTurnLists } = bundle
  // The empty object keeps this from throwing where there is no turn, or a turn without a
  // classroom; both names are then undefined.
  const { id: class_id, lecturerBySubject } = learningTurn?.classroom ?? {}
  if (key === 'info') open('SubjectMoreInfo', { title, data })
  if (key === 'requirement') open('SubjectRequirement', { title, data })
  // This page gets the files alone, not the subject. They may be null or undefined.
  if (key === 'document') open('SubjectDocument', { title, data: data.attachmentFiles })
  if (key === 'qa') open('SubjectQuestionAndAnswer', { title, data, learningTurn })
  if (key === 'info-version') open('MoreInfoVersion', { title, data, learningTurn, myLearningTurnLists })
  // Without a turn the press does nothing, because the page can't be drawn without one.
  if (key === 'times' && learningTurn) open('SubjectLearningTurn', { title, data: learningTurn, version: data })
  if (key === 'lecturer' && lecturerBySubject) {
    open('LecturerInfoScreen', { title, data: lecturerBySubject, version: data, course_list, class_id })
  }
}

type MoreInfoProps = {
  /**
   * Keys must be unique, as they also serve as React keys.
   */
  entries: MenuRow[]
  bundle: FoundSubject
  courseList?: LecturerBySubject[]
  /** What the entry without a route unfolds. */
  children?: ReactNode
}

/** The menu of a subject's further pages. */
export function MoreInfo({ entries, bundle, courseList, children }: MoreInfoProps) {
  // One flag serves all rows without a route: two of them in a menu would unfold together and show
  // the same children.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <Card>
      {entries.map(entry => (
        <Fragment key={entry.key}>
          <Pressable
            aria-expanded={entry.route ? undefined : isOpen}
            onPress={() => (entry.route ? openEntry(entry, bundle, courseList) : setIsOpen(!isOpen))}
            style={styles.row}
          >
            <Icon name={entry.icon} size={22} color={colors.labels.tertiary} />
            <Text style={styles.label} text={entry.label} />
            <Icon name={!entry.route && isOpen ? 'chevron_down' : 'chevron_right'} color={colors.labels.tertiary} />
          </Pressable>
          {!entry.route && <Fold isOpen={isOpen}>{children}</Fold>}
        </Fragment>
      ))}
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 48 },
  label: { flex: 1, fontWeight: '500' },
})
