import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { isScale, resultOf } from './results'

type ResultProps = { item: CheckListItem; onChoose: (value: number) => void }
type ButtonsProps = ResultProps & {
  /** Alone on its page: one above the other, over the whole width. */
  isLarge?: boolean
}

/** Passed or failed, or the steps of the scale. */
export const ResultButtons = (props: ButtonsProps) => {
  const { item, isLarge } = props
  const column = isScale(item) ? styles.steps : styles.column
  return (
    <View role="radiogroup" aria-label={item.name} style={isLarge ? column : styles.choices}>
      {isScale(item) ? <Steps {...props} /> : <PassOrFail {...props} />}
    </View>
  )
}

const passed = { value: 1, text: 'Đạt', color: colors.green70 }
const failed = { value: 2, text: 'Không đạt', color: colors.red70 }
/** The thumb of the hand that holds the phone reaches the right one most easily. */
const besideEachOther = [failed, passed]
const oneAboveTheOther = [passed, failed]

export const ResultMark = ({ hasPassed }: { hasPassed: boolean }) => (
  <Icon
    name={hasPassed ? 'check_circle_fill' : 'x_circle_fill'}
    size={16}
    color={(hasPassed ? passed : failed).color}
  />
)

const PassOrFail = ({ item, isLarge, onChoose }: ButtonsProps) =>
  (isLarge ? oneAboveTheOther : besideEachOther).map(({ value, text, color }) => {
    const isChosen = resultOf(item) === value
    return (
      <Pressable
        key={value}
        role="radio"
        aria-checked={isChosen}
        onPress={() => onChoose(value)}
        style={[styles.choice, isLarge && styles.wide, isChosen && { borderColor: color }]}
      >
        {isChosen ? <ResultMark hasPassed={value === passed.value} /> : <View style={styles.circle} />}
        <Text preset={isChosen ? 'App/Body/14 - Semi Bold' : 'App/Body/14 - Regular'} text={text} />
      </Pressable>
    )
  })

const Steps = ({ item, onChoose }: ResultProps) =>
  item.settingPoints?.map(({ stt, point, isCheckAchieved }) => {
    const isChosen = resultOf(item) === stt
    const fill = isCheckAchieved ? colors.green70 : colors.red70
    return (
      <Pressable
        key={stt}
        role="radio"
        aria-checked={isChosen}
        aria-label={`${rounded(point)} điểm, ${isCheckAchieved ? 'đạt' : 'không đạt'}`}
        onPress={() => onChoose(stt)}
        style={[styles.choice, styles.step, isChosen && { backgroundColor: fill, borderColor: fill }]}
      >
        <Text
          preset="App/Body/14 - Semi Bold"
          color={isChosen ? colors.baseWhite : colors.text.primary}
          text={String(rounded(point))}
        />
      </Pressable>
    )
  })

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', flexShrink: 1, gap: 8 },
  column: { gap: 8 },
  steps: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  choice: {
    ...commonStyle.rowCenter,
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.gray30,
    backgroundColor: colors.background.primary,
  },
  wide: { justifyContent: 'center', minHeight: 48 },
  step: { justifyContent: 'center', minWidth: 44 },
  circle: { width: 16, height: 16, borderRadius: 8, borderWidth: 1, borderColor: colors.gray40 },
})
