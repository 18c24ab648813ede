/*
 * Lists the channels the person may put on the card, each with its approved value or a dash where
 * there is none. The edit button passes the same data on to the form; without any allowed channel
 * the page shows `NoChannels` and offers no button.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { replaceWith } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { channelValue, iconOf } from './channels'
import { NoChannels } from './NoChannels'

/** What stands behind the card's code. */
export default function Info({ route: { params } }: ScreenProps<'CardBusinessInfo'>) {
  // The rows come from `setting` and only their values from `info`, so an approved value of a
  // channel outside `setting` isn't listed.
  const { info, setting, onSuccess } = params
  // The form gets the same `info` as this page, so it compares typed text with the values shown
  // here. `onSuccess` is handed through untouched to reach whoever opened this page, and `isEdit`
  // selects the form's title for changing a code.
  const edit = () => replaceWith('CardBusinessCreateQR', { info, setting, isEdit: true, onSuccess })
  if (!setting.length) return <NoChannels title="Chi tiết mã" />
  return (
    <Screen
      title="Chi tiết mã"
      backIcon="x_close"
      scrolls
      right={<BarButton icon="edit" aria-label="Chỉnh sửa" onPress={edit} />}
    >
      <SectionMessage
        leftIcon="info_circle"
        info="Mã QR trên danh thiếp được thiết lập dựa trên địa chỉ mạng xã hội"
        background={colors.background.tertiary}
        isHideShadow
        containerStyle={styles.notice}
      />
      {setting.map(({ type, name }) => (
        <Card key={type}>
          <View style={styles.line}>
            <Icon name={iconOf(type)} size={24} />
            <Text color={colors.labels.secondary} text={name} />
            <Text selectable style={styles.value} text={channelValue(info, type) || '-'} />
          </View>
        </Card>
      ))}
    </Screen>
  )
}

const styles = StyleSheet.create({
  notice: { alignSelf: 'center', marginBottom: 12 },
  line: { ...commonStyle.rowCenter, gap: 12, minHeight: 40 },
  value: { flex: 1, textAlign: 'right', fontWeight: '500' },
})
