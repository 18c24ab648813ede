import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { formatDate } from '@/core/time/formatTime'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { SignaturePicture } from './SignaturePicture'

export default function OldVersions({ route }: ScreenProps<'oldVersions'>) {
  const versions = [...route.params.listOldVersions].sort((one, other) =>
    dayjs.utc(other.createdAt ?? 0).diff(dayjs.utc(one.createdAt ?? 0)),
  )
  return (
    <Screen title="Phiên bản cũ" scrolls>
      <Card>
        {versions.map(({ itemCode, signature, code, createdAt }, index) => (
          <View key={itemCode} style={[styles.row, index < versions.length - 1 && styles.line]}>
            <SignaturePicture address={signature} width={48} height={48} />
            <Text style={styles.code} text={code} />
            <Text color={colors.labels.secondary} text={formatDate(createdAt, 'DD/MM/YYYY')} />
          </View>
        ))}
      </Card>
    </Screen>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 72 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  code: { flex: 1 },
})
