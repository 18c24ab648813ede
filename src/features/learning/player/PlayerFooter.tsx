import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { type MainButton, onGetButton } from './mainButton'
import { type Place, useStanding } from './useStanding'

const ink = settingApp.colorTextPrimary

type ArrowsProps = { isFirst: boolean; isLast: boolean; onPress: (step: 1 | -1) => void }

export const Arrows = ({ isFirst, isLast, onPress }: ArrowsProps) => (
  <View style={styles.arrows}>
    <Pressable aria-label="Nội dung trước" disabled={isFirst} onPress={() => onPress(-1)}>
      <Icon name="arrow_left" size={24} color={isFirst ? settingApp.lineColor : ink} />
    </Pressable>
    <Pressable aria-label="Nội dung tiếp theo" disabled={isLast} onPress={() => onPress(1)}>
      <Icon name="arrow_right" size={24} color={isLast ? settingApp.lineColor : ink} />
    </Pressable>
  </View>
)

type ActionProps = MainButton & { isBusy?: boolean; onPress: () => void }

function Action({ text, note, icon, disable, completed, isBusy, onPress }: ActionProps) {
  const color = completed ? colors.baseWhite : disable ? colors.text.disabled : ink
  return (
    <Pressable
      disabled={disable || isBusy}
      onPress={onPress}
      style={[styles.button, styles.wide, disable ? styles.off : styles.main, completed && styles.finished]}
    >
      {isBusy ? (
        <ActivityIndicator aria-hidden size={20} color={color} />
      ) : (
        icon &&
        icon !== 'arrow' && <Icon name={icon === 'exam' ? 'clipboard_check' : 'check'} size={20} color={color} />
      )}
      <View style={styles.texts}>
        <Text color={color} style={styles.text} text={text} />
        {!!note && <Text preset="App/Caption/12 - Regular" color={color} text={note} />}
      </View>
      {icon === 'arrow' && !isBusy && <Icon name="arrow_right" size={20} color={color} />}
    </Pressable>
  )
}

const Review = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable aria-label={label} onPress={onPress} style={styles.button}>
    <Icon name="clipboard_check" size={24} color={ink} />
  </Pressable>
)

type MainButtonsProps = { place: Place; isBusy: boolean; onPress: () => void; onRetest: () => void }

export function MainButtons({ place, isBusy, onPress, onRetest }: MainButtonsProps) {
  const standing = useStanding(place)
  const result = standing.passedExercise
  const button = onGetButton(standing, !place.course.subject)
  if (standing.canRetest)
    return (
      <View style={styles.retestRow}>
        {standing.isAllowViewResult && <Review label="Xem bài thi" onPress={onPress} />}
        <View style={styles.retest}>
          <Action text="Thi lại" isBusy={isBusy} onPress={onRetest} />
        </View>
      </View>
    )
  return (
    <>
      {result && (
        <Review label="Xem bài kiểm tra" onPress={() => open('ReviewAnswerScreen', { lesson: place.lesson, result })} />
      )}
      {button && <Action {...button} isBusy={isBusy} onPress={onPress} />}
    </>
  )
}

const styles = StyleSheet.create({
  arrows: { ...commonStyle.rowCenter, justifyContent: 'space-between', width: 80, minHeight: 48, paddingHorizontal: 4 },
  button: {
    ...commonStyle.rowCenter,
    justifyContent: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.gray40,
    borderRadius: borderRadius.input,
  },
  wide: { flex: 1 },
  main: { backgroundColor: colors.blue10, borderColor: colors.blue },
  off: { backgroundColor: colors.gray20, borderColor: colors.gray30 },
  finished: { backgroundColor: colors.green70, borderColor: colors.green70 },
  texts: { flexShrink: 1, alignItems: 'center' },
  text: { ...commonStyle.evenDigits, fontSize: 14, lineHeight: 20, fontWeight: '600', textAlign: 'center' },
  retestRow: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  retest: { flexDirection: 'row', width: 100 },
})
