import { useState } from 'react'
import { View } from 'react-native'
import { PickerDay } from '@/kit/dates/ranges/PickerDay'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { goBack } from '@/navigation/navigate'
import { boundActions } from '@/store'
import { mainStyles } from '../pieces/Money'
import { nowString } from './ranges'
import { useLimits } from './salaryState'

export default function DatePicker() {
  const [range, setRange] = useState({ fromDate: nowString(), toDate: '' })
  const { minDate } = useLimits()
  const done = () => {
    boundActions.salary.getFilterPickerDay({ ...range })
    goBack()
  }
  return (
    <Screen
      title="Tùy chỉnh thời gian"
      backIcon="x_close"
      right={<BarText isLast text="Xong" onPress={done} />}
      tools={<View style={mainStyles.lined} />}
      isWhite
      scrolls
    >
      <PickerDay minDate={minDate} onChange={setRange} />
    </Screen>
  )
}
