/*
 * Shows the learning turns of one employee in a paged list, with a button that switches between
 * the full and the short view. The turns are loaded by zeniId, and shownTurns picks the rows from
 * the search text, the chosen view and the reader's last step. These three live in a single state
 * object, so a change of one can't leave the others behind for a render. A new search, a choice in
 * the sheet and a reload each replace that object as a whole.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { useLoad } from '@/core/load/useLoad'
import { isRenewal } from '@/core/load/useRenewal'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { EViewOptionKey } from '../common/tables'
import { useFailureText } from '../common/useFailureText'
import { withRows } from '../common/withRows'
import { CardPlaceholders } from './CardPlaceholders'
import { type ReportStep, shownTurns } from './rules'
import { TurnCard } from './TurnCard'

/**
 * ChoiceSheet is a named export, so the loader wraps it in an object with a `default`, the shape
 * of a module with a default export.
 */
const ChoiceSheet = lazily(async () => ({ default: (await import('@/kit/sheets/ChoiceSheet')).ChoiceSheet }))

const full = {
  id: EViewOptionKey.view_full,
  name: 'Xem danh sách đầy đủ',
  description: 'Hiển thị tất cả các lượt học của học viên với tất cả những môn đã học',
}
/**
 * The sheet's onChoose compares the chosen id with this one; any other id means the full view.
 */
const short = {
  id: EViewOptionKey.view_short,
  name: 'Xem danh sách rút gọn',
  description: 'Chỉ hiển thị lượt học cuối cùng của học viên với các môn đã học',
}

/** The learning turns of a subordinate: all of them, or the last of each subject. */
export function SubjectLists({ zeniId, textSearch }: { zeniId: Id; textSearch: string }) {
  const load = useLoad(() => VelmoraIc.getSubjectDetails(zeniId), [zeniId])
  const turns = useFailureText(load, 'Có lỗi xảy ra. Vui lòng thử lại!')
  const [{ isShort, step, text }, setLast] = useState({
    isShort: false,
    step: 'search' as ReportStep,
    text: textSearch,
  })
  // Setting state during render makes React render again at once, before the old rows reach the
  // screen. The condition ends the loop: after the update both texts are equal. The view stays as
  // it was, only the step goes back to 'search'.
  if (text !== textSearch) setLast({ isShort, step: 'search', text: textSearch })
  // Three phases: undefined leaves the sheet unmounted, 'open' shows it, and 'closing' keeps it
  // mounted with isOpen false until onClosed, so it can finish closing.
  const [sheet, setSheet] = useState<'open' | 'closing'>()
  const view = isShort ? short : full
  // Outside a renewal, a reload goes back to the full view, and the step 'refresh' makes
  // shownTurns return every row, even with a search text present. The text is kept, since a
  // different one would be taken for a new search on the next render. The promise is returned for
  // the list to wait on.
  const reload = () => {
    if (!isRenewal()) setLast({ isShort: false, step: 'refresh', text })
    return turns.reload()
  }
  return (
    <>
      <Pressable onPress={() => setSheet('open')} style={styles.view}>
        <Text numberOfLines={1} style={styles.name} text={view.name} />
        <Icon name="chevron_down" size={18} color={colors.labels.tertiary} />
      </Pressable>
      <PagedList
        list={{ ...withRows(turns, all => shownTurns(all, text, isShort, step)), reload }}
        isFlush
        firstCount={10}
        waiting={<CardPlaceholders height={220} />}
        emptyIcon="book_open"
        emptyText={text ? 'Không có kết quả' : 'Không có môn học được gán'}
        emptyHint={text ? 'Hãy thử từ khoá khác.' : 'Môn mà nhân viên đã học sẽ hiện ở đây.'}
        renderItem={row => <TurnCard row={row} hasHelp={!isShort && row.subjectIsNotAssigned} />}
      />
      {sheet && (
        <ChoiceSheet
          title="Cách hiển thị"
          isOpen={sheet === 'open'}
          onClose={() => setSheet('closing')}
          onClosed={() => setSheet(undefined)}
          items={[full, short]}
          chosen={view}
          onChoose={({ id }: { id: unknown }) => setLast({ isShort: id === short.id, step: 'view', text })}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  view: {
    ...commonStyle.rowCenter,
    alignSelf: 'flex-start',
    gap: 4,
    maxWidth: 210,
    minHeight: 36,
    marginHorizontal: 16,
    marginVertical: 12,
    paddingHorizontal: 10,
    borderRadius: borderRadius.element,
    borderWidth: 1,
    borderColor: '#E8EAED',
    backgroundColor: colors.baseWhite,
  },
  name: { flexShrink: 1 },
})
