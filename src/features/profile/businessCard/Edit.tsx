/*
 * Offers one text field for each channel in `setting` and sends the differences from the approved
 * values as one request. Typed text is kept apart from `info`, and each render works out the
 * changes and their faults afresh from the two. The button needs at least one change; a press then
 * reveals the faults and sends only if there are none.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { TextFields } from '@/kit/fields/TextFields'
import { Icon } from '@/kit/icons/Icon'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { EContactChannel } from '@/services/hr/profileItems'
import { channelValue, faultOf, iconOf } from './channels'
import { NoChannels } from './NoChannels'

/** Asks an administrator to put channels on the card, change them or take them off. */
export default function Edit({ route: { params } }: ScreenProps<'CardBusinessCreateQR'>) {
  const { info, setting, isEdit, onSuccess } = params
  // Holds only the fields that were touched, keyed by channel type. A missing key falls back to
  // the approved value, while an emptied field is '' and stays empty, because `??` replaces only
  // null and undefined.
  const [typed, setTyped] = useState<Record<number, string>>({})
  const [isChecked, setIsChecked] = useState(false)
  const textOf = (type: number) => typed[type] ?? channelValue(info, type)
  // Both sides are trimmed before they are compared. With '0913145497' approved, typing a space
  // after it gives no change, while clearing the field gives an entry with the value ''.
  const changes = setting
    .map(({ type }) => ({ typeId: type, value: textOf(type).trim() }))
    .filter(({ typeId, value }) => value !== channelValue(info, typeId).trim())
  // Only changed channels are checked, so an approved value that would fail `faultOf` doesn't
  // block a change to another channel.
  const faults = new Map(changes.map(({ typeId, value }) => [typeId, faultOf(typeId, value)]))
  const send = useAction(VelmoraHr.createRequestBizcard, {
    success: 'Đã gửi yêu cầu thiết lập mã.',
    // `onSuccess` is optional in the route's params. It runs for a lost request as well as for a
    // saved one, so the opener hears of both.
    onSaved: () => onSuccess?.(),
    onLost: () => onSuccess?.(),
    onDone: finish,
  })
  const submit = () => {
    // Faults stay hidden until the first press, so a half-typed number isn't marked wrong. The
    // flag is never reset: afterwards the errors follow the typing.
    setIsChecked(true)
    if (![...faults.values()].some(Boolean)) send(changes)
  }

  const title = isEdit ? 'Chỉnh sửa mã' : 'Thiết lập mã'
  // This return has to stay below the hooks, which React needs in the same order on every render.
  if (!setting.length) return <NoChannels title={title} />
  return (
    <Screen
      title={title}
      backIcon="x_close"
      scrolls
      footer={<Button text="Gửi yêu cầu" disabled={!changes.length} isLoading={send.isBusy} onPress={submit} />}
    >
      <View style={styles.form}>
        <SectionMessage
          leftIcon="info_circle"
          info="Người quét mã sẽ thấy các kênh dưới đây sau khi admin xét duyệt. Để trống kênh bạn không muốn chia sẻ."
          background={colors.background.tertiary}
          isHideShadow
        />
        {setting.map(({ type, name }) => (
          <View key={type} style={styles.channel}>
            <View style={styles.name}>
              <Icon name={iconOf(type)} size={20} />
              <Text preset="App/Body/14 - Semi Bold" text={name} />
            </View>
            <TextFields
              placeholder={type === EContactChannel.ZALO ? 'Số điện thoại Zalo' : 'Tên người dùng hoặc số điện thoại'}
              keyboardType={type === EContactChannel.ZALO ? 'phone-pad' : 'default'}
              autoCapitalize="none"
              autoCorrect={false}
              maxLength={60}
              value={textOf(type)}
              onChangeText={text => setTyped(before => ({ ...before, [type]: text }))}
              error={isChecked ? faults.get(type) : undefined}
            />
          </View>
        ))}
      </View>
      <AskBeforeLeaving when={changes.length > 0} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 16, gap: 20 },
  channel: { gap: 8 },
  name: { ...commonStyle.rowCenter, gap: 8 },
})
