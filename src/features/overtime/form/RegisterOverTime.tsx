/*
 * Draws the form for a new overtime ticket or for changing an existing one. `useSignUp` holds the
 * draft, the day's configuration and the saving; the fields here only turn input into partial
 * drafts for `change`. Break, total and quota are worked out anew on each render, so they follow
 * every change of time or configuration. The message on top shows one thing at a time: a failed
 * load first, then a blocked day, then the quota.
 */
import { StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { DateField } from '@/kit/dates/DateField'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { FormField } from '@/kit/fields/FormField'
import { Input } from '@/kit/fields/Input'
import { PickField } from '@/kit/fields/PickField'
import { MediaField } from '@/kit/media/MediaField'
import type { MediaItem } from '@/kit/media/mediaItem'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { Loading } from '@/kit/states/Loading'
import { finish, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { plannedWork, REASON_OVERTIME, SCHEDULE_ARRAY } from '@/services/hr/overtime'
import { ItemDate, Totals } from '../shared/ItemDate'
import { clockText, dayOf, endDayFor, hoursText } from '../shared/period'
import { fitsSize, mostMegabytes, onDay, quotaOf, startingAt, totalOf } from './signUp'
import { useSignUp } from './useSignUp'

const calm = { background: '#EAF2FF', color: '#2161CC', leftIcon: 'info_circle', isHideShadow: true }
/**
 * Overrides just the two colours; icon and shadow setting come from `calm`, so a change there
 * reaches both kinds of message.
 */
const alarming = { ...calm, background: '#FFEFEF', color: '#B93F3B' }

/** Signs up for overtime, or changes an own ticket. */
export default function RegisterOverTime({ route: { params = {} } }: ScreenProps<'RegisterSignOT'>) {
  // One screen serves three starts: an existing ticket to edit, a cancelled one to repeat, or an
  // empty draft when the params are missing.
  const form = useSignUp(params)
  const { draft, change, load, config } = form
  // The total is 0 until both times are chosen. The result is for display; `bodyOf` runs the same
  // calculation for the ticket that is sent, so the two can't drift apart as long as both use
  // `totalOf`.
  const { relaxTime, total } = totalOf(draft, config)
  // Only informs: a used-up quota turns the message red but doesn't disable the button, since
  // `canSave` takes no account of it.
  const quota = config && quotaOf(config)
  // The day that a chosen start falls on, and also the end while no start is chosen. With a start,
  // `endDayFor` picks the day of the end from the start and the clock time.
  const signDay = dayOf(draft.signDate)

  // Shared by the close button and by `AskBeforeLeaving`, so both ways out ask the same question.
  const question = `Bạn có chắc chắn huỷ ${params.dataEdit ? 'chỉnh sửa' : 'đăng ký'} phiếu làm thêm này?`
  // Once saved, the page is about to close by itself and nothing can be lost, so it closes at once
  // without asking.
  const cancel = () =>
    form.isSaved ? finish() : showAlert(question, [{ text: 'Hủy' }, { text: 'Xác nhận', onPress: finish }])
  // A shorter list is taken without a look at its size, so that files can be removed one by one
  // from a set that is too heavy: 40 MB may shrink to 30 MB. Adding is checked: 24 MB plus a file
  // of 2 MB makes 26, over the limit of 25, so a toast appears and the draft keeps its former
  // files.
  const setFiles = (files: MediaItem[]) =>
    files.length < draft.files.length || fitsSize(files)
      ? change({ files })
      : ToastShow('error', `Tổng dung lượng file đính kèm không được vượt quá ${mostMegabytes} MB.`)
  const pickFollowers = () =>
    open('ModalDataEmpScreen', {
      newTitle: 'Người theo dõi',
      type: 'followers',
      dataChosen: draft.followers,
      // Replaces the whole list instead of adding to it, which is why the present followers go
      // along as `dataChosen`; without them the earlier choice would be lost.
      onChoose: followers => change({ followers }),
    })

  // Each time field has its own rule. A new day goes through `onDay`, which takes both times
  // along; a new start goes through `startingAt`, which may move the end; a new end is stored as
  // it is, and its order is checked on saving. The button's own check of `isBusy` keeps a press
  // from sending twice. The detail of the reason is marked as required under the same condition
  // that `isComplete` tests.
  return (
    <Screen
      title={params.dataEdit ? 'Chỉnh sửa phiếu làm thêm' : 'Đăng ký làm thêm'}
      backIcon="x_close"
      onBack={cancel}
      scrolls
      footer={
        <Button
          text={params.dataEdit ? 'Lưu thay đổi' : 'Gửi phiếu'}
          disabled={!form.canSave}
          isLoading={form.isBusy}
          onPress={() => form.isBusy || form.save()}
        />
      }
    >
      <View style={styles.fields}>
        {load.failure ? (
          <SectionMessage
            {...alarming}
            info="Chưa tải được quy định làm thêm của ngày này."
            actions={[{ text: 'Thử lại', size: '32', onPress: load.reload }]}
          />
        ) : form.isBlocked ? (
          <SectionMessage {...alarming} info="Bạn đã đăng ký đủ số phiếu làm thêm cho ngày này. Hãy chọn ngày khác." />
        ) : (
          quota && <SectionMessage {...(quota.isUsedUp ? alarming : calm)} info={quota.text} />
        )}
        <View>
          <DateField
            position="first"
            label="Ngày đăng ký"
            isRequired
            min={form.firstDay}
            value={signDay}
            onChange={day => day && change(onDay(draft, day))}
          />
          <ItemDate
            position="middle"
            label="Làm thêm từ"
            value={draft.from}
            dayFor={() => signDay}
            onChange={from => change(startingAt(draft, from))}
          />
          <ItemDate
            position="middle"
            label="Làm thêm đến"
            value={draft.to}
            dayFor={time => (draft.from ? endDayFor(draft.from, time) : signDay)}
            begin={clockText(draft.from, 'HH:mm')}
            onChange={to => change({ to })}
          />
          <Totals relaxTime={hoursText(relaxTime)} total={hoursText(total)} />
        </View>
        <View>
          <ChoiceField
            position="first"
            label="Lịch làm thêm"
            isRequired
            items={SCHEDULE_ARRAY}
            chosen={SCHEDULE_ARRAY.find(({ id }) => id === draft.scheduleId) ?? SCHEDULE_ARRAY[0]}
            onChoose={({ id }) => change({ scheduleId: id })}
          />
          <ChoiceField
            position="middle"
            label="Loại lý do"
            isRequired
            items={REASON_OVERTIME}
            chosen={REASON_OVERTIME.find(({ id }) => id === draft.typeReason)}
            onChoose={({ id }) => change({ typeReason: id })}
          />
          <FormField position="last" label="Chi tiết lý do" isRequired={draft.typeReason !== plannedWork}>
            <Input
              aria-label="Chi tiết lý do"
              placeholder="Nhập chi tiết lý do"
              maxLength={200}
              value={draft.reasonDetail}
              onChangeText={reasonDetail => change({ reasonDetail })}
              style={styles.detail}
            />
          </FormField>
        </View>
        <View>
          <PickField
            position="first"
            label="Người theo dõi"
            icon="user_plus"
            text={draft.followers.map(({ name }) => name).join(', ')}
            onPress={pickFollowers}
          />
          <MediaField
            position="last"
            label="File đính kèm"
            kinds={['photo']}
            withFiles
            titles={{ camera: 'Chụp ảnh', library: 'Ảnh', files: 'File' }}
            value={draft.files}
            onChange={setFiles}
          />
        </View>
        {(form.isBusy || (load.isLoading && !config)) && <Loading />}
      </View>
      <AskBeforeLeaving
        when={form.isChanged && !form.isSaved}
        title="Thông báo"
        text={question}
        cancelText="Hủy"
        confirmText="Xác nhận"
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ fields: { gap: 12, paddingHorizontal: 16 }, detail: { fontSize: 16 } })
