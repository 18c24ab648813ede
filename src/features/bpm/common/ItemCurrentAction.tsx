import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { EActionStatus, EFormStatus, EProcessActionType } from '@/services/tavro/enums'
import { confirmersOf, type ProcessAction } from '@/services/tavro/process'
import { CardProfileTavro } from './CardProfileTavro'
import { formStatusConfig } from './looks'

type ItemCurrentActionProps = {
  data?: ProcessAction
  formStatus: EFormStatus
  formCreatedBy?: number
  formCanceledBy?: number
  numberOfRounds?: number
  /** One of several in a list: closer together, and without the way to the others. */
  shortItem?: boolean
  handleShowMultiRound?: () => void
  handleShowMultiApprover?: () => void
  style?: StyleProp<ViewStyle>
}

/** Where a form stands: its round, and who has it or had it last. */
export function ItemCurrentAction(props: ItemCurrentActionProps) {
  const { data, formStatus, numberOfRounds = 1, shortItem, handleShowMultiRound, style } = props
  const look = formStatusConfig.find(({ value }) => value === formStatus)
  return (
    <View style={[styles.row, shortItem && styles.short, style]}>
      {look && (
        <View style={[styles.badge, { backgroundColor: look.backgroundColor }]}>
          <Icon name={look.icon} size={18} color={colors.baseWhite} />
        </View>
      )}
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold">
          {data?.name || look?.label}
          {numberOfRounds > 1 && !shortItem && (
            <More text={` và ${numberOfRounds - 1} vòng khác`} onPress={handleShowMultiRound} />
          )}
        </Text>
        <Standing {...props} />
      </View>
    </View>
  )
}

function Standing({ data, formStatus, numberOfRounds = 1, ...props }: ItemCurrentActionProps) {
  const { confirmedBy, rejectedBy } = data?.confirmationInfo ?? {}
  if (formStatus === EFormStatus.canceled) return <Deed by={props.formCanceledBy} text="đã huỷ phiếu" />
  if (!data) return null
  if (numberOfRounds === 1 && data.type === EProcessActionType.start) {
    return <Deed by={props.formCreatedBy} text="đã tạo phiếu" />
  }
  if (formStatus === EFormStatus.completed && confirmedBy) return <Deed by={confirmedBy} text="đã xác nhận" />
  if (formStatus === EFormStatus.rejected && rejectedBy) return <Deed by={rejectedBy} text="đã từ chối" />
  if (data.type !== EProcessActionType.api && data.type !== EProcessActionType.flow) {
    return <WaitingLine action={data} formStatus={formStatus} onShowAll={props.handleShowMultiApprover} />
  }
  if (data.status === EActionStatus.responseError) return <Text color={colors.red} text="Có lỗi khi tiến hành" />
  if (formStatus === EFormStatus.completed) return <Deed text="đã tiến hành" />
  return <Text color={colors.text.secondary} text="Đang chờ tiến hành" />
}

/** A person's name, or the system's: the service writes -1 or nothing for that. */
export const Actor = ({ zeniId = -1 }: { zeniId?: number }) =>
  zeniId > 0 ? <CardProfileTavro zeniId={zeniId} /> : <Text style={styles.medium} text="Hệ thống" />

const Deed = ({ by, text }: { by?: number; text: string }) => (
  <Text color={colors.text.secondary}>
    <Actor zeniId={by} /> {text}
  </Text>
)

const More = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <Text
    {...(onPress && { onPress, role: 'link' })}
    color={onPress ? colors.text.accent : colors.text.secondary}
    style={styles.medium}
    text={text}
  />
)

type WaitingLineProps = { action: ProcessAction; formStatus: EFormStatus; onShowAll?: () => void }

/** "Chờ An và 2 người khác xác nhận". A form that has ended waits for nobody. */
export function WaitingLine({ action, formStatus, onShowAll }: WaitingLineProps) {
  const [first, ...others] = confirmersOf(action)
  if (!first) return null
  const isWaiting = formStatus === EFormStatus.inProgress
  return (
    <Text color={colors.text.secondary}>
      {isWaiting ? 'Chờ ' : 'Người xử lý: '}
      {others.length ? (
        <Text {...(onShowAll && { onPress: onShowAll, role: 'link' })}>
          <CardProfileTavro zeniId={first} disablePress />
          <Text color={colors.text.accent} style={styles.medium} text={` và ${others.length} người khác`} />
        </Text>
      ) : (
        <CardProfileTavro zeniId={first} />
      )}
      {isWaiting && ' xác nhận'}
    </Text>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 20 },
  short: { paddingVertical: 8 },
  badge: { ...commonStyle.center, width: 36, height: 36, borderRadius: 18 },
  texts: { flex: 1 },
  medium: { fontWeight: '500' },
})
