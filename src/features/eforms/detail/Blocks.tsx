import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { openPage } from '@/navigation/openPlace'
import { Block, FoldingBlock } from '@/record/page/Block'
import { Byline } from '@/record/page/Byline'
import { type Eform, EformStatus } from '@/services/eform/eform'
import { useColleague } from '@/services/hr/useColleague'
import { getStatusView, momentText } from '../status'
import type { check_Approved } from './rules'
import { ItemProperties, StatusRow } from './StatusRow'

/** The page opens inside the application: a browser would keep the access token in its history. */
export const CompletionBar = ({ link }: { link: string }) => (
  <Pressable onPress={() => openPage(link)} style={styles.completion}>
    <Text preset="App/Body/14 - Semi Bold" style={styles.wide} text="Vui lòng thực hiện hoàn tất phiếu ở web" />
    <Icon name="chevron_right" size={20} color={colors.text.primary} />
  </Pressable>
)

export function Summary({ form, standing }: { form: Eform; standing: ReturnType<typeof check_Approved> }) {
  const { parallel, statusAction, rejection } = standing
  const onPress = () => open('Process_Eform_Detail', { listProcess: form.approveds ?? [], data: form })
  const isRejected = form.status === EformStatus.rejected
  const action = (isRejected && rejection) || statusAction
  const hasDeadline = action?.isCurrentWaiting && form.status === EformStatus.waiting
  return (
    <Block>
      <Text role="heading" aria-level={2} preset="App/Heading/H3" text={form.formName} />
      <View style={styles.code}>
        <Text color={colors.text.tertiary} style={styles.wide} text="Mã số phiếu" />
        <Text preset="App/Body/14 - Semi Bold" text={form.code ?? ''} />
      </View>
      {!isRejected && parallel.length
        ? parallel.map(item => <ItemProperties key={item.approveActionId} item={item} onPress={onPress} />)
        : action && (
            <StatusRow
              action={action}
              note={hasDeadline && getStatusView(action).time ? `Thời hạn: ${getStatusView(action).time}` : undefined}
              onPress={onPress}
            />
          )}
    </Block>
  )
}

export function InfoCreate({ form }: { form: Eform }) {
  const { createdBy, createdAt, updatedBy, updatedAt, userUpdate } = form
  const creator = useColleague(createdBy)
  const isUpdaterKnown = userUpdate && (!updatedBy || updatedBy === userUpdate.zeniId)
  const updater = useColleague(isUpdaterKnown ? undefined : updatedBy) ?? userUpdate
  return (
    <Block>
      <Byline
        zeniId={createdBy}
        name={creator?.fullName}
        text={['đã tạo phiếu', momentText(createdAt)].filter(Boolean).join(' • ')}
      />
      {!!(updatedBy || userUpdate) && (
        <Facts>
          <Fact isHalf label="Người cập nhật" text={updater?.fullName} />
          <Fact isHalf label="Cập nhật lần cuối" text={momentText(updatedAt)} />
        </Facts>
      )}
    </Block>
  )
}

export const Followers = ({ trackers }: Pick<Eform, 'trackers'>) =>
  !!trackers?.length && (
    <FoldingBlock title="Người theo dõi">
      {trackers.map(({ numberId }) => (
        <Follower key={numberId} zeniId={numberId} />
      ))}
    </FoldingBlock>
  )

function Follower({ zeniId }: { zeniId: number }) {
  const person = useColleague(zeniId)
  const name = person ? [person.fullName, person.userId].filter(Boolean).join(' - ') : 'Loading...'
  return <Byline zeniId={zeniId} name={name} text={person?.mainPosition?.jobtitleName} />
}

const styles = StyleSheet.create({
  wide: { flex: 1 },
  completion: {
    ...commonStyle.rowCenter,
    gap: 8,
    minHeight: 60,
    marginTop: -12,
    marginBottom: 12,
    paddingHorizontal: 16,
    backgroundColor: '#FDBD41',
  },
  code: { ...commonStyle.rowCenter, padding: 12, borderRadius: borderRadius.element, backgroundColor: '#F7F8F9' },
})
