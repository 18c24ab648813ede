import { StyleSheet, View } from 'react-native'
import { PickField } from '@/kit/fields/PickField'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { deadlineText } from './deadlines'
import type { DeadlineChoice } from './feature'

type DeadlineFieldProps = {
  label: string
  value: DeadlineChoice
  onChange: (choice: DeadlineChoice) => void
  /** The schedule has set it. */
  isFixed?: boolean
}

export const DeadlineField = ({ label, value, onChange, isFixed }: DeadlineFieldProps) => (
  <View style={styles.field}>
    <View style={isFixed && styles.fixed}>
      <PickField
        label={label}
        text={deadlineText(value)}
        disabled={isFixed}
        onPress={() => open('ServicePointTimeLine', { itemCheck: value, pushItemCheck: onChange })}
      />
    </View>
    {isFixed && (
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.tertiary}
        text="*Thời hạn đã được thiết lập sẵn bởi người quản lý kỳ chấm điểm"
      />
    )}
  </View>
)

const styles = StyleSheet.create({ field: { gap: 8 }, fixed: { opacity: 0.5 } })
