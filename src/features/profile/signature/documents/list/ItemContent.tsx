/*
 * Chooses the lower part of a document's row by the state that `displayOf` has worked out.
 * Rejected, signed and finished documents get one box, waiting ones get their progress or whose
 * turn it is together with the deadline. Whatever remains is shown as ended by somebody, with the
 * name and the reason. The small components below are shared by these cases.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { E_SignatureGenerateStatus as Status } from '@/services/hr/eSignatureCodes'
import type { SignatureDocument } from '@/services/hr/signatureDocument'
import { checkDateExpire, SignerAvatar, timeText } from '../looks'
import { type displayOf, progressOf } from '../rules'

/**
 * The row spreads the result of `displayOf` into the props, so the state and the subject come from
 * the same calculation.
 */
type ItemContentProps = ReturnType<typeof displayOf> & { document: SignatureDocument }

/** What stands under the title of a document in a list. */
export function ItemContent({ document, state, subject, isMyTurn }: ItemContentProps) {
  // Names nobody, unlike the last case, which also shows who ended the document.
  if (state === 'reject') return <Reason at={subject?.rejectDate} reason={subject?.reason} />
  if (state === 'signed') return <Signed text="Đã ký lúc" at={subject?.completedDate} />
  if (state === 'finish') return <Signed text="Hoàn thành lúc" at={document.completedDate} />
  // Both waiting states share the deadline, whose colour depends on the date; only the line above
  // it differs.
  if (state === 'waitingSign' || state === 'waitingHandle') {
    return (
      <>
        {state === 'waitingHandle' ? (
          <Progress {...progressOf(document)} />
        ) : (
          <Text color={colors.labels.secondary} text={isMyTurn ? 'Chờ tôi ký' : 'Chờ người khác ký'} />
        )}
        <View style={styles.line}>
          <Icon name="calendar" size={20} color={colors.gray50} />
          <Text color={checkDateExpire(document.durationEnd)} text={timeText(document.durationEnd)} />
        </View>
      </>
    )
  }
  // Reached by every state not handled above, so a new state would end up here unless it gets its
  // own case.
  const { createdBy, creator, closedDate, reason } = document
  // A cancelled document keeps its date and reason on itself, a rejected one on the signer's step.
  // The three values below must follow the same choice, or one person's name would stand over
  // another's reason.
  const isCancelled = document.status === Status.Closed
  // Brings the sender into the shape of a signer's user, so that one avatar serves both.
  const user = isCancelled ? { zeniId: createdBy, name: creator?.fullName } : subject?.user
  return (
    <>
      <View style={styles.line}>
        <Text color={colors.labels.secondary} text={`${isCancelled ? 'Hủy' : 'Từ chối'} bởi`} />
        <SignerAvatar user={user} size={18} />
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} style={styles.fill} text={user?.name} />
      </View>
      <Reason at={isCancelled ? closedDate : subject?.rejectDate} reason={isCancelled ? reason : subject?.reason} />
    </>
  )
}

const Reason = ({ at, reason }: { at?: string; reason?: string }) => (
  <View style={styles.box}>
    <View style={commonStyle.flexRowCenterBetween}>
      <Text preset="App/Caption/12 - Semi Bold" text="Lý do" />
      <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} text={timeText(at)} />
    </View>
    <Text color={colors.labels.secondary} text={reason ?? ''} />
  </View>
)

const Signed = ({ text, at }: { text: string; at?: string }) => (
  <View style={[styles.box, styles.line]}>
    <Icon name="check_verified" size={18} color={colors.labels.success} />
    <Text preset="App/Caption/12 - Regular" style={styles.fill} text={`${text} ${timeText(at)}`} />
  </View>
)

/**
 * With no signers `all` is 0, and the `&&` gives a width of 0% instead of dividing by zero. With 1
 * of 4 signed the bar is 25% wide.
 */
const Progress = ({ signed, all }: { signed: number; all: number }) => (
  <View style={styles.line}>
    <View style={styles.track}>
      <View style={[styles.done, { width: `${all && (signed / all) * 100}%` }]} />
    </View>
    <Text color={colors.labels.secondary} text={`${signed}/${all}`} />
  </View>
)

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, gap: 6 },
  fill: { flex: 1 },
  box: { gap: 2, padding: 10, borderRadius: borderRadius.element, backgroundColor: colors.background.secondary },
  track: { flex: 1, height: 6, borderRadius: 3, backgroundColor: colors.gray30 },
  done: { height: 6, borderRadius: 3, backgroundColor: colors.blue },
})
