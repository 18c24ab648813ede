import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

export const Caption = ({ text, redItem }: { text: string; redItem?: boolean }) => (
  <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1}>
    {text}
    {redItem && <Text preset="App/Caption/12 - Regular" color={settingApp.redLigth} text=" *" />}
  </Text>
)

export const ErrorText = ({ text }: { text?: string }) =>
  !!text && <Text role="alert" preset="App/Caption/12 - Regular" color="#CA4E4A" text={text} />

export const boxStyles = StyleSheet.create({
  field: { gap: 4 },
  box: { paddingHorizontal: 12, borderWidth: 1, borderColor: colors.gray40, borderRadius: borderRadius.element },
  faulty: { borderColor: '#FDA19E' },
})

type PickerRowProps = {
  title: string
  content?: string
  placeholder?: string
  /** It is required. */
  redItem?: boolean
  isDisabled?: boolean
  error?: string
  /** Says what opens, where that isn't a list. */
  sign?: IconName
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** A caption over a box that opens something to choose from. */
export function PickerRow({ title, content, placeholder, redItem, isDisabled, error, ...rest }: PickerRowProps) {
  const { sign = 'chevron_down', onPress, style } = rest
  return (
    <View style={[boxStyles.field, style]}>
      <Pressable disabled={isDisabled} onPress={onPress} style={[boxStyles.field, isDisabled && styles.disabled]}>
        <Caption text={title} redItem={redItem} />
        <View style={[boxStyles.box, styles.line, !!error && boxStyles.faulty]}>
          <Text
            preset="App/Body/16 - Regular"
            color={content ? undefined : colors.labels.placeholder}
            numberOfLines={1}
            style={styles.value}
            text={content || placeholder}
          />
          <Icon name={sign} size={20} color={colors.labels.tertiary} />
        </View>
      </Pressable>
      <ErrorText text={error} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, gap: 8, minHeight: 46 },
  value: { flex: 1 },
  disabled: { opacity: 0.5 },
})
