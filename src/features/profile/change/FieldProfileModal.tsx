/*
 * Shows one profile item with its current value and any waiting request, takes a new value and
 * sends it as a change request. `kindOf` picks the input: the simple ones share `given`, while
 * bank, address and family keep a state of their own. `valueOfForm` reduces whichever applies to
 * one `NewValue`, which `canSend` judges and `sendRequest` posts. `waiting` decides between
 * replacing a request and creating one, and is looked up again when a send is refused or a new
 * request is lost.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { FormField } from '@/kit/fields/FormField'
import { TextArea } from '@/kit/fields/TextArea'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { enumViewSetting } from '@/services/hr/profileItems'
import { boundActions } from '@/store'
import { findWaiting } from '../openFieldChange'
import { refreshColleague } from '../refreshColleague'
import {
  addressValue,
  askedText,
  bankValue,
  canSend,
  familyValue,
  isAbout,
  itemOf,
  kindOf,
  type NewValue,
  newRequest,
  noValue,
  oldValueOf,
  readable,
  replacingRequest,
} from './changeRules'
import type { BankAccount, FieldChangeParams } from './fieldChange'
import { type Address, AddressForm, BankForm, FamilyForm } from './forms'
import { ViewCheckBox, ViewDate, ViewInput, ViewOption } from './inputs'
import { ViewImage } from './ViewImage'
import { ViewSearch } from './ViewSearch'

/**
 * A waiting request is replaced in place; without one a new request is posted. Both answers go
 * through `dataOf`, so the caller gets the same shape either way.
 */
async function sendRequest(change: FieldChangeParams, value: NewValue, note: string) {
  const { dataFieldItem } = change
  const answer = dataFieldItem
    ? await VelmoraHr.updateEditProfile(replacingRequest(dataFieldItem, change, value, note))
    : await VelmoraHr.postEditProfile(newRequest(change, value, note))
  return { data: dataOf(answer) }
}

/** Asks HR to change one item of the profile. */
export default function FieldProfileModal({ route: { params: change } }: ScreenProps<'fieldProfileModal'>) {
  const { isAutomatic } = change
  // Starts from the params but lives in state, because the request may be decided on or created
  // while the page is open. Undefined means that the next send creates one.
  const [waiting, setWaiting] = useState(change.dataFieldItem)
  const kind = kindOf(change)
  const label = itemOf(change)?.name ?? ''
  const old = oldValueOf(change)

  // `shown` starts as the old value, so `isBegun` can tell by comparison whether a simple input
  // was used. `dataValue` stays empty until an input reports something.
  const [given, setGiven] = useState<NewValue>({ shown: old, dataValue: '' })
  const [bank, setBank] = useState<BankAccount>(change.bank ?? {})
  const [address, setAddress] = useState<Address>({})
  // Until something of the member is touched there is nothing to ask for.
  const [member, setMember] = useState<FieldChangeParams['families']>()
  // Only a family member comes with a note of their own; for other items the field starts empty.
  const [note, setNote] = useState(change.families?.note ?? '')
  const [isUploading, setIsUploading] = useState(false)

  // An untouched member gives `noValue`. For a family change the note goes into the value here,
  // besides being sent as the request's own note.
  const valueOfForm = () => {
    if (kind === 'bank') return bankValue(bank)
    if (kind === 'address') return addressValue(change, address)
    if (kind === 'family') return member ? familyValue(change, member, note.trim()) : noValue
    return given
  }
  const value = valueOfForm()
  const isReady = canSend(change, value)
  // Also what can't be sent yet is somebody's work.
  const isBegun =
    given.shown !== old || !!member || Object.values(address).some(Boolean) || (kind !== 'family' && !!note)
  // Editing only the note must also count as touching the member, or `valueOfForm` would go on
  // returning `noValue`. The first keystroke therefore copies the original record into `member`;
  // later ones keep what was already edited.
  const writeNote = (text: string) => {
    setNote(text)
    // A member's note is a part of their record.
    if (kind === 'family') setMember(member ?? change.families)
  }

  // Runs after a save and also when a new request is lost. In the second case `showWaiting` then
  // finds out whether a request is on file.
  const tellScreens = () => {
    boundActions.handleProfileV2(true)
    // That may have been the photo or the name, which other screens show too.
    if (isAutomatic) refreshColleague()
  }
  // A null answer becomes undefined, which removes the waiting row and makes the next send create
  // a request.
  const showWaiting = async () => setWaiting((await findWaiting(change)) ?? undefined)
  // `waiting` overrides the item from the params, which may be out of date once `showWaiting` has
  // run. The value and the trimmed note are those of the render in which the button was pressed.
  const send = useAction(() => sendRequest({ ...change, dataFieldItem: waiting }, value, note.trim()), {
    success: 'Gửi yêu cầu cập nhật thông tin thành công',
    failure: 'Lỗi hệ thống vui lòng thử lại sau',
    // HR may have decided on the waiting request meanwhile: the next press sends a new one.
    onRefused: showWaiting,
    // A waiting request may be replaced twice.
    onLost: waiting
      ? undefined
      : () => {
          tellScreens()
          showWaiting()
        },
    onSaved: tellScreens,
    onDone: finish,
  })

  // Stands below the hooks, which must run in the same order on every render whether or not the
  // item has a kind.
  if (!kind)
    return (
      <Screen title="Cập nhật thông tin" backIcon="x_close" isWhite>
        <StateView icon="lock" title="Chưa đổi được thông tin này tại đây" text="Vui lòng liên hệ bộ phận nhân sự." />
      </Screen>
    )

  // The simple inputs take the same props and hand a whole `NewValue` to `setGiven`, so each
  // report replaces the one before.
  const input = { change, label, value, onChange: setGiven }
  return (
    <Screen
      title={label}
      backIcon="x_close"
      scrolls
      footer={<Button text="Gửi yêu cầu" disabled={!isReady || isUploading} isLoading={send.isBusy} onPress={send} />}
    >
      <View style={styles.page}>
        <View>
          <FormField position={waiting ? 'first' : 'single'} label="Thông tin hiện tại">
            {kind === 'image' && old ? <Avatar picture={old} size={64} /> : <Value text={readable(old)} />}
          </FormField>
          {waiting && (
            <FormField position="last" label="Đang chờ duyệt, sẽ được thay bằng yêu cầu này">
              <Value text={askedText(waiting)} />
            </FormField>
          )}
        </View>

        <Text role="heading" aria-level={2} preset="App/Body/14 - Semi Bold" style={styles.head} text="Thông tin mới" />
        {kind === 'inputView' && <ViewInput {...input} />}
        {kind === 'option' && <ViewOption {...input} />}
        {kind === 'date' && <ViewDate {...input} />}
        {kind === 'checkBox' && <ViewCheckBox {...input} />}
        {kind === 'search' && <ViewSearch {...input} />}
        {kind === 'image' && <ViewImage {...input} onBusy={setIsUploading} />}
        {kind === 'bank' && <BankForm fields={bank} onChange={setBank} />}
        {kind === 'address' && <AddressForm fields={address} onChange={setAddress} />}
        {kind === 'family' && (
          <FamilyForm
            fields={member ?? change.families ?? {}}
            onChange={setMember}
            checksNumber={isAbout(change, enumViewSetting.IdentityCard)}
          />
        )}
        <TextArea placeholder="Ghi chú" value={note} onChangeText={writeNote} />
        <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} style={styles.hint}>
          {isAutomatic
            ? 'Thay đổi này có hiệu lực ngay, không cần phê duyệt.'
            : 'Thay đổi có hiệu lực sau khi bộ phận nhân sự phê duyệt.'}
        </Text>
      </View>
      <AskBeforeLeaving when={isReady || isBegun} />
    </Screen>
  )
}

/**
 * An empty text is replaced by a notice in a paler colour, so it can't be taken for a real value.
 */
const Value = ({ text }: { text: string }) => (
  <Text
    preset="App/Body/16 - Regular"
    color={text ? undefined : colors.text.tertiary}
    text={text || 'Chưa có thông tin'}
  />
)

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, gap: 12 },
  head: { paddingHorizontal: 16, marginTop: 8 },
  hint: { paddingHorizontal: 16 },
})
