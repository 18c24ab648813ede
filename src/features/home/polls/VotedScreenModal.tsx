import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { formatDate } from '@/core/time/formatTime'
import { PickField } from '@/kit/fields/PickField'
import { TextFields } from '@/kit/fields/TextFields'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { useInsets } from '@/kit/useInsets'
import { finish, goBack } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraIc } from '@/services/ic'
import { EAudience, ESettings, optionFault, type PollSetting } from '@/services/ic/poll'
import { boundActions } from '@/store'
import { newPoll, windowFault } from './newPoll'
import { useDepartmentName, usePollDraft } from './pollDraft'
import { letterAt } from './pollRules'
import { SettingSwitches } from './SettingSwitches'

/** Makes a poll for the home screen. */
export default function VotedScreenModal() {
  const [name, setName] = useState('')
  const [options, setOptions] = useState(['', ''])
  const [settings, setSettings] = useState<PollSetting[]>([...ESettings])
  const draft = usePollDraft()
  useEffect(
    () => () => {
      boundActions.ic.addBodyVoted(null)
    },
    [],
  )

  const poll = newPoll(name, options, settings, draft)
  const { items, participant, fromDate, toDate } = poll
  const post = useAction(VelmoraIc.addVoted, {
    success: 'Đăng bình chọn thành công.',
    failure: 'Có lỗi xảy ra.',
    onSaved() {
      boundActions.addSearchEmployee([])
      boundActions.reloadHomeVoted(true)
    },
    onLost: () => boundActions.reloadHomeVoted(true),
    onDone: finish,
  })
  const submit = () => {
    // The time may have run out since it was chosen.
    const fault = optionFault(options) ?? (fromDate && toDate && windowFault(fromDate, toDate))
    if (fault) ToastShow('error', fault)
    else post(poll)
  }

  const changeOption = (index: number, text: string) =>
    setOptions(old => {
      const next = old.map((option, at) => (at === index ? text : option))
      // One empty field always waits for another option.
      return next.at(-1) ? [...next, ''] : next
    })

  const insets = useInsets()
  const departmentName = useDepartmentName()
  return (
    <>
      <Screen
        title="Tạo bình chọn"
        left={<BarText text="Hủy" onPress={goBack} />}
        right={<BarText isLast text="Đăng" onPress={submit} disabled={!poll.name || items.length < 2} />}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.form, { paddingBottom: insets.bottom + 16 }]}
        >
          <TextFields placeholder="Câu hỏi" isRequired multiline autoFocus value={name} onChangeText={setName} />
          <View>
            {options.map((option, index) => (
              <TextFields
                key={index}
                position={index === 0 ? 'first' : index === options.length - 1 ? 'last' : 'middle'}
                placeholder={index > 1 && !option ? 'Thêm lựa chọn' : `Lựa chọn ${letterAt(index)}`}
                isRequired={index < 2}
                value={option}
                onChangeText={text => changeOption(index, text)}
              />
            ))}
          </View>
          <View>
            <PickField
              position="first"
              label="Người tham gia"
              text={
                participant?.type === EAudience.chosen
                  ? `${participant.participantZeniIds?.length ?? 0} người`
                  : departmentName
              }
              onPress={() => openPlace({ route: 'votedParticipant' })}
            />
            <PickField
              position="last"
              label="Thời gian"
              text={
                fromDate
                  ? `${formatDate(fromDate, 'HH:mm DD/MM')} – ${formatDate(toDate, 'HH:mm DD/MM')}`
                  : 'Không giới hạn'
              }
              onPress={() => openPlace({ route: 'votedSetTime' })}
            />
          </View>
          <SettingSwitches settings={settings} onChange={setSettings} />
        </ScrollView>
      </Screen>
      {post.isBusy && <Loading style={styles.posting} />}
      <AskBeforeLeaving when={!!poll.name || items.length > 0} />
    </>
  )
}

const styles = StyleSheet.create({
  form: { padding: 16, gap: 12 },
  posting: { zIndex: 2, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
})
