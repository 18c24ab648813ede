/*
 * Takes the current toast from a shared source and draws it as a card that slides in, clear of the
 * screen's edges and the keyboard. The card closes its toast through ToastHide, so each host
 * showing that toast follows. When a toast expires is not decided here: the countdown only
 * displays seconds.
 */
import { useEffect, useState } from 'react'
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native'
import { useKeyboard } from '../core/hooks/useKeyboard'
import { ToastHide } from '../core/toast'
import { Icon, type IconName, iconNamed } from './Icon'
import { Motion } from './Motion'
import { Pressable } from './Pressable'
import { type ShownToast, useShownToast } from './shownToast'
import { Text } from './Text'
import { colors, commonStyle, dimensions } from './tokens'
import { useInsets } from './useInsets'

type Look = { icon: IconName; fill: string }
const looks: Record<string, Look> = {
  success: { icon: 'check_circle_fill', fill: colors.green70 },
  error: { icon: 'exclamation_triangle', fill: colors.red70 },
  warning: { icon: 'placeholder', fill: colors.orange },
}
/**
 * The look for any type that has no entry above.
 */
const info: Look = { icon: 'info_circle', fill: colors.gray80 }

/**
 * Stands outside the component because Motion on the web remembers its style sheet by this very
 * object; a new one on each render would be built anew.
 */
const rising = {
  '0%': { opacity: 0, transform: [{ translateY: 16 }] },
  '100%': { opacity: 1, transform: [{ translateY: 0 }] },
}

/** Draws what `ToastShow` asks for. It stands at the root, and in every `Overlay`. */
export default function ToastHost() {
  const toast = useShownToast()
  const insets = useInsets()
  const { keyboardHeight, keyboardShown } = useKeyboard()
  useEffect(() => {
    // Only Android and browsers read out by themselves what appears.
    if (toast && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(toast.message)
  }, [toast])
  // The largest distance wins, they aren't added up: an offset of 40, an inset of 34 and a
  // keyboard of 300 give 312. A toast at the top ignores the keyboard.
  const place =
    toast?.position === 'top'
      ? { top: Math.max(toast.topOffset, insets.top) }
      : { bottom: Math.max(toast?.bottomOffset ?? 0, insets.bottom, keyboardShown ? keyboardHeight + 12 : 0) }
  // Stays mounted without a toast, as a live region announces changes reliably only if it was
  // there before them.
  return (
    <View aria-live="polite" style={[styles.host, place]}>
      {toast && (
        <Motion key={toast.id} frames={rising} duration={200}>
          <ToastCard {...toast} />
        </Motion>
      )}
    </View>
  )
}

function ToastCard({ type, message, visibilityTime, props }: ShownToast) {
  const look = looks[type] ?? info
  // Two names are accepted for the button's title and for its action; the first wins unless it is
  // null or undefined.
  const title = props.buttonRightTitle ?? props.titleEnd
  const act = props.onPressButtonRight ?? props.actions
  // Serves the title button and the close icon alike, so closing also runs an action if one was
  // given. Without one the toast just goes.
  const press = () => {
    if (typeof act === 'function') act()
    ToastHide()
  }
  // The close icon appears only without a title, so a card has one button at most.
  return (
    <View style={[styles.toast, { backgroundColor: look.fill }]}>
      <View style={styles.icon}>
        {props.isCountDown ? (
          <CountDown milliseconds={visibilityTime} />
        ) : (
          <Icon name={iconNamed(props.icon) ?? look.icon} size={24} color={colors.baseWhite} />
        )}
      </View>
      <Text color={colors.baseWhite} style={styles.message} text={message} />
      {title ? (
        <Pressable onPress={press}>
          <Text preset="App/Body/14 - Semi Bold" color={colors.baseWhite} text={String(title)} />
        </Pressable>
      ) : (
        !!props.isButtonClose && (
          <Icon name="x_close" size={20} color={colors.baseWhite} aria-label="Đóng" onPress={press} />
        )
      )}
    </View>
  )
}

function CountDown({ milliseconds }: { milliseconds: number }) {
  // Rounded up, so 4500 milliseconds start at 5. The value is read once at mount; a new toast
  // starts afresh because its id is the key of the Motion around it.
  const [seconds, setSeconds] = useState(Math.ceil(milliseconds / 1000))
  useEffect(() => {
    const ticking = setInterval(() => setSeconds(left => Math.max(0, left - 1)), 1000)
    // Stops the ticking when the toast goes before reaching 0.
    return () => clearInterval(ticking)
  }, [])
  return (
    <Text preset="App/Body/14 - Semi Bold" color={colors.baseWhite} style={commonStyle.evenDigits}>
      {seconds}
    </Text>
  )
}

const styles = StyleSheet.create({
  host: { position: 'absolute', left: 16, right: 16, pointerEvents: 'box-none' },
  toast: {
    ...commonStyle.rowCenter,
    width: dimensions.width_32,
    minHeight: 52,
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 999,
  },
  icon: { ...commonStyle.center, width: 26, height: 26, borderRadius: 13 },
  message: { flexGrow: 1, flexShrink: 1 },
})
