import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { Link } from '../ControlValue'

type SourceFailedProps = {
  name: string
  onRetry: () => void
  /** Where the form would otherwise wait for a value. */
  onSkip?: () => void
}

/** One control's source didn't answer. The rest of the form goes on. */
export const SourceFailed = ({ name, onRetry, onSkip }: SourceFailedProps) => (
  <View style={styles.row}>
    <Text color={colors.labels.warning} text="Chưa tải được dữ liệu." />
    <Link text="Thử lại" label={`Thử lại ${name}`} onPress={onRetry} />
    {onSkip && <Link text="Để trống" label={`Để trống ${name}`} onPress={onSkip} />}
  </View>
)

const styles = StyleSheet.create({ row: { ...commonStyle.rowCenter, flexWrap: 'wrap', columnGap: 12 } })
