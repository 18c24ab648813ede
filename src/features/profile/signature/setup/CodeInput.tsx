import { StyleSheet, TextInput, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { maxLengthOtp } from '@/services/hr/signature'

const places = Array.from({ length: maxLengthOtp }, (_, place) => place)

/** A box for each digit. One unseen field lies over them, so that a code can be pasted or filled in by the phone. */
export const CodeInput = ({ value, onChange }: { value: string; onChange: (code: string) => void }) => (
  <View style={styles.boxes}>
    {places.map(place => (
      <View key={place} aria-hidden style={[styles.box, place === value.length && styles.next]}>
        <Text preset="App/Heading/H1" text={value[place]} />
      </View>
    ))}
    <TextInput
      aria-label="Mã xác thực"
      autoFocus
      caretHidden
      inputMode="numeric"
      autoComplete="one-time-code"
      value={value}
      onChangeText={text => onChange(text.replace(/\D/g, '').slice(0, maxLengthOtp))}
      style={styles.field}
    />
  </View>
)

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: 8, marginHorizontal: 24 },
  box: {
    ...commonStyle.flexCenter,
    minHeight: 56,
    borderWidth: 1.5,
    borderRadius: borderRadius.input,
    borderColor: colors.gray40,
  },
  next: { borderColor: colors.blue },
  // An iPhone gives no touches to what can't be seen at all.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: 'transparent' },
})
