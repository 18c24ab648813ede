import { StyleSheet, View } from 'react-native'
import { dayText } from '@/core/time/formatTime'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { ECertificateSetting } from '@/services/ic/learning/codes'
import { cardLook } from '../items/cardLook'
import { CertificatePicture } from '../items/ItemCertificate'

const kinds = [
  { type: ECertificateSetting.subject, title: 'Môn học cần đạt', icon: 'book_open' },
  { type: ECertificateSetting.exam, title: 'Kỳ thi cần đạt', icon: 'clipboard_check' },
] as const

export default function CertificateInfoScreen({ route }: ScreenProps<'CertificateInfoScreen'>) {
  const { data } = route.params
  return (
    <Screen title="Thông tin chứng nhận" scrolls>
      <Card>
        <View style={styles.top}>
          <CertificatePicture item={data} />
          <StatusBadge text={data.isSuggest ? 'Chưa đạt' : 'Đã đạt'} color={data.isSuggest ? 'Grey' : 'Green'} />
          <Text style={cardLook.title} text={data.name} />
          {!!data.description && <Text color={colors.labels.secondary} text={data.description} />}
        </View>
        {!!data.fromDate && <Fact icon="calendar_check" label="Ngày cấp" text={dayText(data.fromDate)} />}
        {!!data.toDate && <Fact icon="hourglass" label="Có giá trị đến" text={dayText(data.toDate)} />}
      </Card>
      {kinds.map(({ type, title, icon }) => {
        const settings = data.settings?.filter(setting => setting.type === type)
        if (!settings?.length) return null
        return (
          <Card key={type} title={title}>
            <View style={styles.tags}>
              {settings.map(({ id, name, isPassed }) => {
                const color = isPassed ? colors.green80 : colors.labels.secondary
                return (
                  <View key={id} style={[styles.tag, isPassed && styles.passed]}>
                    <Icon name={isPassed ? 'check_circle' : icon} size={16} color={color} />
                    <Text color={color} style={styles.name} text={isPassed ? `${name} · Đạt` : name} />
                  </View>
                )
              })}
            </View>
          </Card>
        )
      })}
    </Screen>
  )
}

const styles = StyleSheet.create({
  top: { gap: 8, paddingVertical: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 8 },
  tag: {
    ...commonStyle.rowCenter,
    gap: 6,
    minHeight: 32,
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 6,
    backgroundColor: colors.gray20,
  },
  passed: { backgroundColor: colors.green10 },
  name: { flexShrink: 1 },
})
