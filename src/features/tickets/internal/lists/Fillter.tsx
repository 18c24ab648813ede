/*
 * Draws the filter form of the request lists on a draft of its own. The draft starts from the
 * filter that the route hands over and reaches the list only through getSubmit, when it is
 * applied. Each change passes through withEnd, so a period with just a start is closed with
 * today's date.
 */
import { useState } from 'react'
import { dayjs } from '@/core/time/day'
import { FilterFields } from '@/kit/lists/FilterForm'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { countOfFilter } from '@/kit/lists/filterLines'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { counted, criteria } from './criteria'
import { withEnd } from './listQuery'

/** Persons in charge that come from the last filter have the shorter caption. */
const reopened = { ...criteria, listUserCheck: { ...criteria.listUserCheck, summary: counted(' người nhận') } }

export default function Fillter({ route }: ScreenProps<'Fillter_Ticket'>) {
  const { getSubmit, dataSubmid, clearFill, firstKeyTab } = route.params
  const [filter, setFilter] = useState(dataSubmid ?? {})
  // Reaches the list behind at once, without waiting for the form to be applied: whoever resets
  // and then goes back finds no filter there.
  const reset = () => {
    setFilter({})
    clearFill?.()
  }
  // Persons count as untouched while listUserCheck is the same reference as in dataSubmid: two of
  // them then read "2 người nhận", and after a new pick "2 người tiếp nhận".
  return (
    <FilterScreen canReset={countOfFilter(criteria, filter) > 0} onReset={reset} onApply={() => getSubmit?.(filter)}>
      <FilterFields
        lines={filter.listUserCheck === dataSubmid?.listUserCheck ? reopened : criteria}
        value={filter}
        onChange={change => setFilter(old => withEnd(change(old), dayjs().format('YYYY-MM-DD')))}
        onPick={pick => open('FillterContent_Ticket', pick)}
      />
      {firstKeyTab === 'meNoComplete' && !!filter.listUser_Create_Check && (
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text="Danh sách này chỉ có góp ý do bạn tạo, nên không lọc theo người tạo."
        />
      )}
    </FilterScreen>
  )
}
