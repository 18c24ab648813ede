/*
 * Narrows a list by subject and result through a sheet, with both copies of the filter held by the
 * caller. The applied one gives the count on the icon; the fields show and change the draft, and
 * onApply tells the caller to take it over. Closing the sheet in another way touches neither, so
 * what becomes of a draft that was left is up to the caller.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { BarText } from '@/kit/page/BarText'
import { TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { colors } from '@/kit/tokens'
import { learningTurnResultClass } from '../../common/statuses'
import { everything } from '../parts/subjects'

export type Filter = { course: Choice; result: Choice }
export const noFilter: Filter = { course: everything, result: everything }
/**
 * Compares objects, not ids: the choice must be the very object everything, and a copy with the
 * same id would count as a filter. A chosen subject with the result left at everything gives 1.
 */
export const countOf = (filter: Filter) => Object.values(filter).filter(one => one !== everything).length

/**
 * Built once, as the results don't depend on the class, while the subjects come with the props.
 */
const results = [everything, ...learningTurnResultClass.map(({ value, label }) => ({ id: value, name: label }))]

type ResultFilterProps = {
  subjects: Choice[]
  /** What the list is narrowed by. The panel keeps its own choices. */
  applied: Filter
  /**
   * Differs from applied while choices are made but not yet confirmed.
   */
  draft: Filter
  onChange: (filter: Filter) => void
  onApply: () => void
}

export function ResultFilter({ subjects, applied, draft, onChange, onApply }: ResultFilterProps) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  // Makes a new object instead of changing the draft, which may be the shared noFilter.
  const onSelectFilter = (key: keyof Filter) => (option: Choice) => onChange({ ...draft, [key]: option })
  // Resets the draft alone; the applied filter and its count stay until the button below is
  // pressed.
  const reset = <BarText text="Đặt lại" disabled={!countOf(draft)} onPress={() => onChange(noFilter)} />
  return (
    <>
      <FilterIcon count={countOf(applied)} onPress={() => setIsOpen(true)} />
      <Sheet
        isOpen={isOpen}
        onClose={close}
        label="Bộ lọc"
        title={<TopBar side={88} left={<BarText text="Huỷ" onPress={close} />} title="Bộ lọc" right={reset} />}
        style={styles.sheet}
      >
        <View style={styles.fields}>
          <ChoiceField
            label="Môn học"
            position="first"
            items={[everything, ...subjects]}
            chosen={draft.course}
            onChoose={onSelectFilter('course')}
          />
          <ChoiceField
            label="Kết quả"
            position="last"
            items={results}
            chosen={draft.result}
            onChoose={onSelectFilter('result')}
          />
        </View>
        <SheetFooter>
          <Button
            text="Áp dụng"
            onPress={() => {
              close()
              onApply()
            }}
          />
        </SheetFooter>
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.background.secondary },
  fields: { padding: 16, paddingTop: 8 },
})
