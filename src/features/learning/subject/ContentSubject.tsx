import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { ELessonType } from '@/services/ic/learning/codes'
import type { SubjectContentItem } from '@/services/ic/learning/subject'
import { Fold } from '../common/Fold'
import { lessonIcon } from '../common/tables'

type RowProps = { hasLocks?: boolean; onItemPress: (item: SubjectContentItem) => void }

/** The lessons and exams under their headings, as `mapListLesson` gives them. */
export function ContentSubject({ lessonList, ...rowProps }: RowProps & { lessonList: SubjectContentItem[] }) {
  const row = (item: SubjectContentItem) => <ItemLesson key={item.itemId} item={item} {...rowProps} />
  return (
    <Card title="Nội dung khoá học">
      {lessonList.map((item, place) =>
        item.type === ELessonType.segment ? (
          // A heading carries nothing that would give it an id.
          <ContentExpand key={`heading ${place}`} item={item}>
            {item.listItem?.map(row)}
          </ContentExpand>
        ) : (
          row(item)
        ),
      )}
      {!lessonList.length && (
        <Text color={colors.labels.tertiary} style={styles.row} text="Môn học chưa có nội dung." />
      )}
    </Card>
  )
}

function ContentExpand({ item, children }: { item: SubjectContentItem; children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(true)
  const rows = item.listItem ?? []
  return (
    <>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[styles.row, styles.heading]}>
        <Texts item={item} isBold />
        <Text color={colors.labels.tertiary} text={`${rows.filter(one => one.isComplete).length}/${rows.length}`} />
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} color={colors.labels.tertiary} />
      </Pressable>
      {rows.length > 0 && <Fold isOpen={isOpen}>{children}</Fold>}
    </>
  )
}

function ItemLesson({ item, hasLocks, onItemPress }: RowProps & { item: SubjectContentItem }) {
  const isExam = item.type === ELessonType.exam
  const icon = isExam ? 'clipboard_check' : lessonIcon.find(({ value }) => value === item.lesson?.contentType)?.icon
  return (
    <Pressable onPress={() => onItemPress(item)} style={styles.row}>
      <View style={[styles.badge, isExam && styles.exam]}>
        <Icon name={icon ?? 'book_open'} size={20} color={isExam ? colors.orange100 : colors.labels.secondary} />
        {item.isComplete && (
          <Labelled aria-label="Đã hoàn thành" style={styles.check}>
            <Icon name="check" size={10} color={colors.baseWhite} />
          </Labelled>
        )}
      </View>
      <Texts item={item} />
      {hasLocks && item.isLock && (
        <Labelled aria-label="Đang khoá">
          <Icon name="lock" color={colors.labels.tertiary} />
        </Labelled>
      )}
    </Pressable>
  )
}

const Texts = ({ item, isBold }: { item: SubjectContentItem; isBold?: boolean }) => (
  <View style={styles.texts}>
    <Text preset={isBold ? 'App/Body/14 - Semi Bold' : undefined} text={item.name} />
    {!!item.description && (
      <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} text={item.description} />
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 44, paddingVertical: 8 },
  heading: { gap: 8, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  texts: { flex: 1 },
  badge: { ...commonStyle.center, width: 36, height: 36, borderRadius: 18, backgroundColor: colors.gray20 },
  exam: { backgroundColor: '#FED78D' },
  check: {
    ...commonStyle.center,
    position: 'absolute',
    top: -2,
    right: -4,
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: colors.green70,
  },
})
