import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Spoken } from '@/kit/messages/Spoken'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { EnumCheckInStatus, outsideIpText, wrongPlaceText } from './checkInRules'
import type { CheckInState } from './useCheckIn'

const tones = {
  fault: { leftIcon: 'alert_circle', color: colors.red80, background: colors.red10 },
  warning: { leftIcon: 'alert_triangle', color: colors.orange100, background: colors.orange20 },
  done: { leftIcon: 'check_circle', color: colors.green80, background: colors.green10 },
}

type Notice = { tone: keyof typeof tones; text: string; onRetry?: () => void }

const unsure = 'Không nhận được phản hồi khi gửi, chưa chắc lần chấm công này đã được ghi nhận.'

/** The one thing that the user most needs to know now. */
export function noticeOf(state: CheckInState, needsReason: boolean): Notice | undefined {
  const { send, failure, shiftFailure, checkInData } = state
  if (send.step === 'asking') return { tone: 'warning', text: `${unsure} Đang kiểm tra lại…` }
  if (send.step === 'unsure') return { tone: 'warning', text: `${unsure} Hãy kiểm tra lại khi có mạng.` }
  if (send.step === 'sending' || send.step === 'recorded') return undefined
  const isOpen = state.status !== EnumCheckInStatus.Success && !state.isLoading
  if (isOpen && state.isBlocked && !failure) return { tone: 'fault', text: wrongPlaceText }
  if (failure) return { tone: 'fault', text: failure.message, onRetry: state.retry }
  if (send.message) return { tone: 'fault', text: send.message }
  if (isOpen && needsReason) return { tone: 'warning', text: outsideIpText(checkInData?.clientIp) }
  if (isOpen && shiftFailure) return { tone: 'warning', text: shiftFailure.message, onRetry: state.retry }
  if (checkInData?.status === 2) return { tone: 'done', text: 'Bạn đã kết thúc ca làm việc hôm nay.' }
}

/** Stands right above the button. */
export const CheckInNotice = ({ tone, text, onRetry }: Notice) => (
  <View role="alert">
    <Spoken isOutcome text={text} />
    <SectionMessage
      {...tones[tone]}
      info={text}
      actions={onRetry && [{ text: 'Thử lại', size: '32', hierarchy: 'secondary-gray', onPress: onRetry }]}
      isHideShadow
      containerStyle={styles.notice}
    />
  </View>
)

export const CheckInResult = ({ title, line }: { title: string; line: string }) => (
  <View role="status" style={commonStyle.center}>
    <View style={styles.title}>
      <Icon name="check_circle" size={20} color={colors.labels.success} />
      <Text preset="App/Heading/H3" color={colors.labels.success} text={title} />
    </View>
    <Text color={colors.text.secondary} text={line} />
  </View>
)

const styles = StyleSheet.create({
  notice: { width: '100%', paddingVertical: 8, paddingHorizontal: 12, gap: 4 },
  title: { ...commonStyle.rowCenter, gap: 6 },
})
