import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { DateField } from '@/kit/dates/DateField'
import { ChoiceControl } from '@/kit/fields/ChoiceMark'
import { Input } from '@/kit/fields/Input'
import { TextFields } from '@/kit/fields/TextFields'
import { Toggles } from '@/kit/fields/Toggles'
import { without } from '@/kit/media/mediaItem'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { type Ballot, type DraftQuestion, faultOf, newQuestion } from './ballots'

const changed = <Item,>(list: Item[], place: number, change: Partial<Item>) =>
  list.map((item, index) => (index === place ? { ...item, ...change } : item))

/** Writes a poll or a card of questions, and hands it to the thread's form. */
export default function ThreadBallot({ route: { params } }: ScreenProps<'ThreadBallot'>) {
  const [ballot, setBallot] = useState(params.ballot)
  const [isChecked, setIsChecked] = useState(false)
  const set = (change: Partial<Ballot>) => setBallot(old => ({ ...old, ...change }))
  const { kind, title, questions, isAnonymous, lastDay } = ballot
  const isPoll = kind === 'poll'
  const titleFault = isPoll || title.trim() ? undefined : 'Vui lòng nhập tên bộ câu hỏi.'

  function done() {
    setIsChecked(true)
    // The faulty field may be out of sight.
    if (titleFault || questions.some(faultOf)) return ToastShow('error', 'Vui lòng kiểm tra lại các mục báo đỏ.')
    params.onDone?.(ballot)
    finish()
  }
  return (
    <Screen
      title={isPoll ? 'Bình chọn' : 'Bộ câu hỏi'}
      backIcon="x_close"
      scrolls
      footer={<Button text="Xong" onPress={done} />}
    >
      {!isPoll && (
        <View style={styles.field}>
          <TextFields
            placeholder="Tên bộ câu hỏi"
            isRequired
            value={title}
            onChangeText={title => set({ title })}
            error={isChecked ? titleFault : undefined}
          />
        </View>
      )}
      {questions.map((question, place) => (
        <Card
          key={place}
          title={isPoll ? undefined : `Câu ${place + 1}`}
          right={
            questions.length > 1 && (
              <Remove label={`Xóa câu ${place + 1}`} onPress={() => set({ questions: without(questions, place) })} />
            )
          }
        >
          <Question
            question={question}
            hasRightAnswers={!isPoll}
            fault={isChecked ? faultOf(question) : undefined}
            onChange={change => set({ questions: changed(questions, place, change) })}
          />
          {isPoll && <Switch text="Bình chọn ẩn danh" isOn={isAnonymous} onChange={on => set({ isAnonymous: on })} />}
        </Card>
      ))}
      {!isPoll && (
        <Button
          text="Thêm câu hỏi"
          hierarchy="secondary-gray"
          onPress={() => set({ questions: [...questions, newQuestion()] })}
          style={styles.field}
        />
      )}
      <View style={styles.field}>
        <DateField
          label="Ngày kết thúc"
          value={lastDay}
          min={dayjs().format('YYYY-MM-DD')}
          onChange={lastDay => set({ lastDay })}
        />
      </View>
      <AskBeforeLeaving when={ballot !== params.ballot} />
    </Screen>
  )
}

type QuestionProps = {
  question: DraftQuestion
  hasRightAnswers: boolean
  fault?: string
  onChange: (change: Partial<DraftQuestion>) => void
}

function Question({ question: { name, isMultiple, options }, hasRightAnswers, fault, onChange }: QuestionProps) {
  const unmarked = options.map(({ name }) => ({ name }))
  const mark = (place: number, isCorrect: boolean) =>
    onChange({
      options: changed<DraftQuestion['options'][number]>(isMultiple ? options : unmarked, place, { isCorrect }),
    })
  // One answer can't match several right ones.
  const setMultiple = (isMultiple: boolean) =>
    onChange({ isMultiple, ...(options.filter(({ isCorrect }) => isCorrect).length > 1 && { options: unmarked }) })
  const complaint = !!fault && (
    <Text role="alert" preset="App/Caption/12 - Regular" color={colors.text.negative} text={fault} />
  )
  return (
    <View style={styles.question}>
      <Input
        aria-label="Câu hỏi"
        placeholder="Câu hỏi *"
        multiline
        value={name}
        onChangeText={name => onChange({ name })}
        style={styles.name}
      />
      {!name.trim() && complaint}
      {options.map(({ name, isCorrect }, place) => (
        <View key={place} style={styles.option}>
          {hasRightAnswers && (
            <ChoiceControl
              type="checkbox"
              aria-label={`Lựa chọn ${place + 1} là đáp án đúng`}
              isOn={isCorrect}
              onChange={isOn => mark(place, isOn)}
            />
          )}
          <Input
            aria-label={`Lựa chọn ${place + 1}`}
            placeholder={`Lựa chọn ${place + 1}`}
            value={name}
            onChangeText={name => onChange({ options: changed(options, place, { name }) })}
            style={styles.optionName}
          />
          {options.length > 2 && (
            <Remove
              label={`Xóa lựa chọn ${place + 1}`}
              onPress={() => onChange({ options: without(options, place) })}
            />
          )}
        </View>
      ))}
      {!!name.trim() && complaint}
      {hasRightAnswers && (
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Đánh dấu đáp án đúng, nếu có." />
      )}
      <Button
        text="Thêm lựa chọn"
        size="32"
        hierarchy="secondary-gray"
        onPress={() => onChange({ options: [...options, { name: '' }] })}
      />
      <Switch text="Cho phép chọn nhiều" isOn={isMultiple} onChange={setMultiple} />
    </View>
  )
}

const Remove = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <BarButton icon="x_close" aria-label={label} color={colors.text.tertiary} size={32} onPress={onPress} />
)

const Switch = ({ text, isOn, onChange }: { text: string; isOn?: boolean; onChange: (isOn: boolean) => void }) => (
  <View style={styles.switch}>
    <Text text={text} />
    <Toggles aria-label={text} active={isOn} onChange={onChange} />
  </View>
)

const styles = StyleSheet.create({
  field: { marginHorizontal: 16, marginBottom: 12 },
  question: { gap: 8 },
  name: { minHeight: 32, fontSize: 16, fontWeight: '500' },
  option: {
    ...commonStyle.rowCenter,
    gap: 12,
    paddingLeft: 12,
    paddingRight: 6,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.separator.opaque,
  },
  optionName: { flex: 1, minWidth: 0, minHeight: 44 },
  switch: { ...commonStyle.rowCenter, justifyContent: 'space-between', minHeight: 44 },
})
