import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { onKey } from '@/core/device/screen/keys'
import { useAhead } from '@/core/useAhead'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'

type CodePadProps = {
  /** Gets every four digits; no key works until it is through with them. */
  onEntry: (code: string) => Promise<void>
  /** A digit was typed that doesn't complete the code. */
  onType: () => void
  disabled?: boolean
  /** Stands between the dots and the keys. */
  children?: ReactNode
}

const digits = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '', '0']

/** Four dots and the keys that fill them. */
export function CodePad({ onEntry, onType, disabled, children }: CodePadProps) {
  const [typed, setTyped, latest] = useAhead('')
  const isBusy = useRef(false)
  const { bottom } = useInsets()

  const press = async (digit: string) => {
    if (isBusy.current) return
    const code = latest.current + digit
    if (code.length < 4) {
      setTyped(code)
      return onType()
    }
    setTyped('')
    isBusy.current = true
    await onEntry(code)
    isBusy.current = false
  }
  const erase = () => setTyped(latest.current.slice(0, -1))

  const hear = useRef((_key: string) => {})
  hear.current = key => {
    if (disabled) return
    if (/^\d$/.test(key)) press(key)
    else if (key === 'Backspace') erase()
  }
  useEffect(() => onKey(key => hear.current(key)), [])

  return (
    <>
      <Labelled aria-label={`Đã nhập ${typed.length} trên 4 số`} style={styles.dots}>
        {[0, 1, 2, 3].map(place => (
          <View key={place} style={[styles.dot, place < typed.length && styles.filled]} />
        ))}
      </Labelled>
      <View style={styles.between}>{children}</View>
      <View style={[styles.keys, { height: width * 0.576 + bottom }]}>
        {digits.map(digit =>
          digit ? (
            <Pressable
              key={digit}
              disabled={disabled}
              onPress={() => press(digit)}
              style={[styles.key, styles.digit, disabled && styles.pale]}
            >
              <Text maxFontSizeMultiplier={1.1} style={styles.number} text={digit} />
            </Pressable>
          ) : (
            <View key="blank" style={styles.key} />
          ),
        )}
        <Pressable aria-label="Xóa" disabled={disabled} onPress={erase} style={styles.key}>
          <Icon name="delete_01" size={28} color="#000" />
        </Pressable>
      </View>
    </>
  )
}

const { width } = settingApp

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 1.5, borderColor: colors.blue },
  filled: { backgroundColor: colors.blue },
  between: { flex: 1, paddingTop: 50, paddingBottom: 25, alignItems: 'center' },
  keys: {
    width,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    backgroundColor: 'rgba(206, 210, 217, 0.7)',
  },
  key: {
    width: (width - 24) / 3,
    height: (width - 24) * 0.13,
    marginLeft: 6,
    marginTop: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  digit: { backgroundColor: settingApp.white, borderRadius: 5, ...settingApp.shadow_Top },
  pale: { opacity: 0.5 },
  number: { fontSize: settingApp.scale(25), color: '#000' },
})
