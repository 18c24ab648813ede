import { useState } from 'react'
import { ScrollView } from 'react-native'
import { dayjs } from '@/core/time/day'
import { DateTimePickerOS } from '@/kit/dates/ranges/DateTimePickerOS'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { otherDeadline } from '@/services/tasks/servicePoints/issueRules'
import { deadlines } from './deadlines'
import type { DeadlineChoice } from './feature'

/** Until when an issue has to be put right. */
export default function TimeLine({ route: { params } }: ScreenProps<'ServicePointTimeLine'>) {
  const { itemCheck, pushItemCheck } = params
  const [isPicking, setIsPicking] = useState(false)
  const choose = (choice: DeadlineChoice) => {
    pushItemCheck?.(choice)
    finish()
  }
  return (
    <Screen title="Chọn thời hạn xử lý" isWhite>
      <ScrollView role="radiogroup" aria-label="Thời hạn xử lý">
        {deadlines.map(choice => {
          const isChosen = choice.typeTime === itemCheck?.typeTime
          return (
            <Row
              key={choice.typeTime}
              role="radio"
              aria-checked={isChosen}
              title={<Text preset="App/Body/16 - Regular" text={choice.value} />}
              onPress={() => (choice.typeTime === otherDeadline ? setIsPicking(true) : choose(choice))}
            >
              {isChosen && <Icon name="check" size={24} color={colors.blue} />}
            </Row>
          )
        })}
        <EndSpace />
      </ScrollView>
      <DateTimePickerOS
        isVisible={isPicking}
        mode="dateTime"
        isMinDate
        handleClose={() => setIsPicking(false)}
        onSubmit={date => choose({ value: dayjs(date).format(), typeTime: otherDeadline })}
      />
    </Screen>
  )
}
