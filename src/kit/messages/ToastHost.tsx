import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ignoreSecondTap } from '@/core/device/screen/secondTap'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { ToastHide } from '@/core/messages/toast'
import { Pressable } from '../buttons/Pressable'
import { Icon, type IconName, iconNamed } from '../icons/Icon'
import { Motion } from '../Motion'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { useInsets } from '../useInsets'
import { Spoken } from './Spoken'
import { type ShownToast, useFooterHeight, useShownToast } from './shownToast'

type Look = { icon: IconName; fill: string }
const looks: Record<string, Look> = {
  success: { icon: 'check_circle_fill', fill: colors.green70 },
  error: { icon: 'exclamation_triangle', fill: colors.red70 },
  warning: { icon: 'placeholder', fill: colors.orange },
}
const info: Look = { icon: 'info_circle', fill: colors.gray80 }

const rising = {
  '0%': { opacity: 0, transform: [{ translateY: 16 }] },
  '100%': { opacity: 1, transform: [{ translateY: 0 }] },
}

/**
 * Draws what `ToastShow` asks for. It stands at the root, and in every `Overlay`. It keeps above the
 * page's `Footer`, or `over` a whole sheet, so that the buttons to try again stay free.
 */
export default function ToastHost({ over, isAside }: { over?: number; isAside?: boolean }) {
  const footerHeight = useFooterHeight()
  const toast = useShownToast(isAside)
  const insets = useInsets()
  const { keyboardHeight, keyboardShown } = useKeyboard()
  const keyboard = keyboardShown ? keyboardHeight : 0
  const isTop = toast?.position === 'top'
  const free = Math.max(toast?.bottomOffset ?? 0, insets.bottom, keyboard + (over ?? footerHeight) + 12)
  const top = Math.max(isTop ? toast.topOffset : 8, insets.top)
  // It stays while empty, or what appears in it would not be read out; but then it has no height and covers nothing.
  return (
    <View aria-live="polite" style={[styles.host, toast && { top }]}>
      {toast && <Rising key={toast.id} {...toast} />}
      {/* It gives way where a sheet is so high that the toast would leave the screen. */}
      {toast && <View style={[styles.free, isTop ? { flexGrow: 1 } : { height: free }]} />}
    </View>
  )
}

let lastRisen: number | undefined

/** A toast rises and is read out once, not again when a sheet comes or goes and another host takes it over. */
function Rising(toast: ShownToast) {
  const [isNew] = useState(toast.id !== lastRisen)
  useEffect(() => {
    lastRisen = toast.id
  }, [])
  return isNew ? (
    <Motion frames={rising} duration={200}>
      <Spoken isOutcome text={toast.message} />
      <ToastCard {...toast} />
    </Motion>
  ) : (
    <ToastCard {...toast} />
  )
}

function ToastCard({ type, message, visibilityTime, props }: ShownToast) {
  const look = looks[type] ?? info
  const title = props.buttonRightTitle ?? props.titleEnd
  const act = props.onPressButtonRight ?? props.actions
  // A report of several lines needs the whole width: its action goes under it.
  const isReport = !!title && message.includes('\n')
  const press = () => {
    if (typeof act === 'function') act()
    ToastHide()
    ignoreSecondTap()
  }
  return (
    <View style={[styles.toast, isReport && styles.report, { backgroundColor: look.fill }]}>
      <View style={styles.icon}>
        {props.isCountDown ? (
          <CountDown milliseconds={visibilityTime} />
        ) : (
          <Icon name={iconNamed(props.icon) ?? look.icon} size={24} color={colors.baseWhite} />
        )}
      </View>
      <Text color={colors.baseWhite} style={[styles.message, isReport && styles.lines]} text={message} />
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
  const [seconds, setSeconds] = useState(Math.ceil(milliseconds / 1000))
  useEffect(() => {
    const ticking = setInterval(() => setSeconds(left => Math.max(0, left - 1)), 1000)
    return () => clearInterval(ticking)
  }, [])
  return (
    <Text preset="App/Body/14 - Semi Bold" color={colors.baseWhite} style={commonStyle.evenDigits}>
      {seconds}
    </Text>
  )
}

const styles = StyleSheet.create({
  host: { position: 'absolute', left: 16, right: 16, bottom: 0, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  free: { flexShrink: 1, width: 0 },
  toast: {
    ...commonStyle.rowCenter,
    width: dimensions.width_32,
    minHeight: 52,
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 26,
  },
  icon: { ...commonStyle.center, width: 26, height: 26, borderRadius: 13 },
  report: { flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 4, paddingVertical: 12, borderRadius: 16 },
  // One that may shrink as well as grow is never wrapped by a phone.
  lines: { flexBasis: '80%', flexShrink: 0 },
  message: { flexGrow: 1, flexShrink: 1 },
})
