import { StyleSheet, View } from 'react-native'
import { Icon, type IconName } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { FormField, type FormFieldProps } from './FormField'

/** What every field that opens something takes. */
export type PickFieldProps = Pick<FormFieldProps, 'position' | 'isRequired' | 'error' | 'disabled'> & {
  label: string
  /** Stands under the label while nothing is chosen. */
  placeholder?: string
}

type FrameProps = PickFieldProps & { text: string | undefined; icon?: IconName; onPress: () => void }

/** A row of a form that opens something to choose from. While it is empty its name stands in place of the value. */
export const PickField = ({ label, placeholder, text, icon = 'chevron_right', isRequired, ...frame }: FrameProps) => (
  <FormField
    {...frame}
    label={text || placeholder ? label : undefined}
    isRequired={isRequired}
    contentStyle={styles.field}
  >
    <View style={styles.line}>
      <Text
        preset="App/Body/16 - Regular"
        color={text ? undefined : colors.labels.placeholder}
        numberOfLines={2}
        style={styles.text}
      >
        {text || placeholder || label}
        {!text && !placeholder && isRequired && <Text preset="App/Body/16 - Regular" color={colors.red} text=" *" />}
      </Text>
      {!frame.disabled && <Icon name={icon} size={20} color={colors.labels.tertiary} />}
    </View>
  </FormField>
)

const styles = StyleSheet.create({
  field: { paddingVertical: 10, minHeight: 62, justifyContent: 'center' },
  line: { ...commonStyle.rowCenter, gap: 12 },
  text: { flex: 1 },
})
