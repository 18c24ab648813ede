import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatar } from '@/services/avatars'
import { useColleague } from '@/services/hr/useColleague'
import { EStatusExpired, EStatusPoint } from '@/services/tasks/servicePoints/codes'
import type { ListedCheckList } from '@/services/tasks/servicePoints/storeScope'
import { useAppState } from '@/store'
import { periodOf, pointText, type RowKind, rowKinds, scorerOf, stateOf } from './checkListRow'
import { useFailedCount } from './useFailedCount'

type CheckListRowProps = {
  row: ListedCheckList
  kind: RowKind
  /** Brings the list up to date. It hears of scorings by itself, and not of other changes. */
  update: () => void
}

/** A check-list in a list: `<CheckListRow row={row} kind="selfAssessment" update={list.update} />`. */
export function CheckListRow({ row, kind, update }: CheckListRowProps) {
  const me = useAppState(state => state.app.colleague?.zeniId)
  const { isScored, isExpired, isMine, isOfEmployee, saysNotScored, canStart } = stateOf(row, kind, me)
  const { hasZoneLine, hasName } = rowKinds[kind]
  const statusPoint = isScored ? EStatusPoint.scored : EStatusPoint.notScored
  const openDetail = () =>
    open('DetailPoint', {
      data: row,
      statusPoint,
      statusExpired: isExpired ? EStatusExpired.expired : EStatusExpired.notExpired,
      isCheckPoint: isMine,
      isItem: true,
      deleteTemp: update,
    })
  const finish = isExpired ? 1 : 0
  return (
    <View style={styles.card}>
      <Pressable onPress={openDetail} style={styles.body}>
        {isOfEmployee ? <Employee {...row} /> : <Title text={row.name} />}
        {!isOfEmployee && (
          <Line icon={<SvgCP.iconStore finish={finish} />}>
            {hasZoneLine ? row.departmentName || '--' : `${row.departmentName || '--'} - ${row.zoneName || '--'}`}
          </Line>
        )}
        {!isOfEmployee && hasZoneLine && <Line icon={<SvgCP.iconAssignZone />}>{row.zoneName || '--'}</Line>}
        {isOfEmployee && hasName && (
          <Line lines={1} icon={<SvgCP.IconCDDVScheduleName />}>
            {row.name || '--'}
          </Line>
        )}
        <Line icon={<SvgCP.iconCalenda finish={finish} />} note={isExpired ? 'Đã hết hạn' : undefined}>
          {periodOf(row)}
        </Line>
        <Scorer row={row} kind={kind} finish={finish} />
        {isScored && <Score row={row} kind={kind} finish={finish} />}
        {saysNotScored && <Line icon={<SvgCP.iconCheckPoint finish={finish} />} note="Chưa chấm" />}
      </Pressable>
      {canStart && (
        <Button
          text="Bắt đầu chấm"
          hierarchy="secondary-color"
          size="40"
          onPress={() => open('DetailCheckPoint', { data: row, statusPoint, editTarget: false, isItem: true })}
        />
      )}
    </View>
  )
}

const Title = ({ text }: { text: string }) => (
  <View style={styles.title}>
    <Text preset="App/Heading/H3" numberOfLines={2} style={styles.wide} text={text || '--'} />
    <Chevron />
  </View>
)

const Chevron = () => <Icon name="chevron_right" size={15} color={settingApp.colorDisable} />

const Employee = ({ personName, personZeniId, personUserId, personJobtitleName }: ListedCheckList) => (
  <View style={styles.title}>
    <Avatar name={personName} picture={getAvatar(personZeniId, 'small')} />
    <View style={styles.wide}>
      <Text preset="App/Heading/H3" numberOfLines={1} text={personName || '--'} />
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.tertiary}
        numberOfLines={1}
        text={`${personUserId || '--'} - ${personJobtitleName || '--'}`}
      />
    </View>
    <Chevron />
  </View>
)

type LineProps = {
  icon: ReactNode
  /** Grey, under the fact or in its place. */
  note?: string
  lines?: number
  children?: string
}

/** One fact behind its icon. */
const Line = ({ icon, note, lines = 2, children }: LineProps) => (
  <View style={styles.line}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.wide}>
      {!!children && <Text color={colors.text.secondary} numberOfLines={lines} text={children} />}
      {!!note && <Text color={colors.text.tertiary} text={note} />}
    </View>
  </View>
)

type PartProps = Pick<CheckListRowProps, 'row' | 'kind'> & { finish: number }

function Scorer({ row, kind, finish }: PartProps) {
  const { name, zeniId } = scorerOf(row, kind)
  const person = useColleague(zeniId)
  return (
    <Line lines={1} icon={<SvgCP.iconUser finish={finish} />}>
      {name || person?.fullName || '--'}
    </Line>
  )
}

function Score({ row, kind, finish }: PartProps) {
  const failed = useFailedCount(row, kind)
  return (
    <View style={styles.score}>
      <SvgCP.iconCheckPoint finish={finish} />
      <StatusBadge text={pointText(row.point)} color="Blue" />
      {failed !== undefined && <StatusBadge text={`${failed} không đạt`} color={failed ? 'Red' : 'Green'} />}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...commonStyle.card, gap: 12, padding: 16 },
  body: { gap: 8 },
  title: { ...commonStyle.rowCenter, gap: 8 },
  wide: { flex: 1 },
  line: { flexDirection: 'row', gap: 8 },
  icon: { marginTop: 1 },
  score: { ...commonStyle.rowCenter, gap: 8 },
})
