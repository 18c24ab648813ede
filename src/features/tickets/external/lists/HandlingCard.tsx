import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { type DepartmentHandling, EMasterDataType } from '@/services/tasks/external/records'
import { InfoLine, InfoLines } from '../../common/InfoLine'
import { TicketCard } from '../../common/TicketCard'
import { check_depart_status, check_status_PXD, check_status_WQT } from '../shared/codes'
import type { FirmProfile } from '../shared/firms'
import { check_miss_deadline, getExpectName } from '../shared/handling'
import { checkVisible, GetNameMasterDataType, type MasterData, mappingData, priorityLabel } from '../shared/masterData'

export type CardActions = Record<'onOpen' | 'onOptions' | 'unPin', (item: DepartmentHandling) => void>

type Shown = { item: DepartmentHandling; firm: FirmProfile; masterData: MasterData }

const { NOTE, EXPECT, SOURCE } = EMasterDataType

const priorityName = ({ item: { priority }, masterData }: Shown) =>
  checkVisible(masterData, NOTE) ? priority?.name : check_status_WQT(priority?.code).title

const Rating = ({ star, color }: { star?: number; color: string }) => (
  <View style={styles.row}>
    {star ? (
      <Text preset="App/Body/14 - Semi Bold" aria-label={`${star} sao`} text={String(star)} />
    ) : (
      <Text color={colors.text.tertiary} text="Chưa xác định" />
    )}
    <Icon name="star_01_fill" size={16} color={color} />
  </View>
)

/** The line under a standard card's title. */
const rows: Record<FirmProfile['cardRow'], (shown: Shown) => ReactNode> = {
  rating: ({ item }) => <Rating star={item.star} color={item.star ? settingApp.orange : colors.gray30} />,
  yellowRating: ({ item }) => <Rating star={item.star} color={settingApp.colorYellow} />,
  priority: shown => (
    <Text color={colors.text.tertiary}>
      {`${priorityLabel(shown.firm, shown.masterData)}: `}
      <Text
        preset="App/Body/14 - Semi Bold"
        color={check_status_WQT(shown.item.priority?.code).color}
        text={priorityName(shown) || '-'}
      />
    </Text>
  ),
}

type Cell = { label: string; text?: string; color?: string }

/** What a firm's card shows after the request types and the deadline. */
const cells: Record<FirmProfile['card'], (shown: Shown) => Cell[]> = {
  standard: ({ item, firm }) => [
    firm.cardRow === 'priority'
      ? { label: firm.storeLabel, text: item.storeName }
      : { label: 'Mã bill', text: item.billCode },
    { label: 'Bộ phận xử lý', text: item.departmentName },
  ],
  Korvo: ({ item, masterData }) => {
    const source = mappingData({ type: SOURCE, settingData: masterData, fieldData: item.source })
    return [
      { label: source.title, text: source.value },
      { label: 'Mã hoá đơn', text: item.billCode },
      { label: GetNameMasterDataType(masterData, NOTE), text: item.priority?.name },
      { label: 'Bộ phận xử lý', text: item.departmentName },
    ]
  },
  PXD: ({ item, firm }) => {
    const { title, color } = check_status_PXD(item.priority?.code)
    return [
      { label: firm.noteLabel, text: title, color },
      { label: 'Mã đơn hàng', text: item.billCode },
    ]
  },
}

/** One department's part in a customer ticket. */
export const HandlingCard = memo(({ actions, ...shown }: Shown & { actions: CardActions }) => {
  const { item, firm, masterData } = shown
  const people = item.responsiblePersons?.map(({ user_Name }) => user_Name).join(', ')
  const facts: Cell[] = [
    { label: GetNameMasterDataType(masterData, EXPECT), text: getExpectName(item) },
    check_miss_deadline(item)
      ? { label: 'Thời hạn (quá hạn)', text: deadlineOf(item), color: settingApp.redLigth }
      : { label: 'Thời hạn', text: deadlineOf(item) },
    ...cells[firm.card](shown),
  ]
  return (
    <View>
      <TicketCard
        code={`Ticket #${item.ticketCode ?? '--'}`}
        title={item.operator_String || getExpectName(item)}
        right={<View style={item.isPin ? styles.underTwo : styles.underOne} />}
        onPress={() => actions.onOpen(item)}
        footer={
          <>
            <Text
              color={people ? colors.text.accent : colors.text.tertiary}
              numberOfLines={1}
              style={styles.wide}
              text={people || 'Chưa phân công'}
            />
            <StatusBadge {...check_depart_status(item.status)} />
          </>
        }
      >
        {firm.card === 'standard' && rows[firm.cardRow](shown)}
        <InfoLines>
          {facts.map((cell, index) => (
            <InfoLine key={index} {...cell} isHalf lines={2} />
          ))}
        </InfoLines>
      </TicketCard>
      {/* They lie over the card: a button can't hold another. */}
      <View style={styles.corner}>
        {item.isPin && (
          <Pressable
            aria-label={`Bỏ ghim #${item.ticketCode}`}
            onPress={() => actions.unPin(item)}
            style={styles.button}
          >
            <Icon name="pin_02" size={20} color={colors.blue} />
          </Pressable>
        )}
        <Pressable
          aria-label={`Tuỳ chọn #${item.ticketCode}`}
          onPress={() => actions.onOptions(item)}
          style={styles.button}
        >
          <Icon name="dots_horizontal" size={20} color={colors.labels.secondary} />
        </Pressable>
      </View>
    </View>
  )
})

const deadlineOf = ({ deadline }: DepartmentHandling) => formatTime(deadline, 'DD/MM/YYYY HH:mm')

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 4, marginTop: -4 },
  wide: { flex: 1 },
  underOne: { width: 32 },
  underTwo: { width: 76 },
  corner: { position: 'absolute', top: 0, right: 20, flexDirection: 'row' },
  button: { ...commonStyle.center, width: 44, height: 44 },
})
