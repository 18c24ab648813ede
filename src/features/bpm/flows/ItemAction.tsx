/*
 * Draws one action of a flow as a card: a head with icon, kind and name, then lines that depend on
 * the action's type. The head is merged from the name, a table by type and a table by status.
 * Confirmations list their people, and connections to another flow load the names of those for
 * whom a form is created. The card's style and head are exported so that a group of parallel
 * actions can look the same.
 */
import { StyleSheet, View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { formatTime } from '@/core/time/formatTime'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import { VelmoraTavro } from '@/services/tavro'
import { EActionStatus, EConditionOption, EProcessActionType } from '@/services/tavro/enums'
import { type CostControlSetup, confirmersOf, type ProcessAction } from '@/services/tavro/process'
import { CardProfileTavro } from '../common/CardProfileTavro'

const { labels } = colors
const { api, flow, confirmation, start } = EProcessActionType
const caption = 'App/Caption/12 - Regular'
const bold = 'App/Body/14 - Semi Bold'

/**
 * All fields are optional because a head is put together from partial ones, and ActionHead leaves
 * out what is missing.
 */
type Head = {
  icon?: IconName
  color?: string
  kind?: string
  title?: string
  mark?: { name: IconName; color: string; 'aria-label': string }
  chevron?: IconName
}

/**
 * Only the start has a title here, which takes the place of the action's own name.
 */
const heads: Record<number, Head> = {
  [api]: { icon: 'database', kind: 'Vòng kết nối hệ thống' },
  [flow]: { icon: 'dataflow_02', kind: 'Vòng kết nối quy trình' },
  [confirmation]: { icon: 'users_check', kind: 'Vòng xác nhận' },
  [start]: { icon: 'container', title: 'Bắt đầu' },
}

/**
 * A status without an entry adds no mark and leaves the icon in the accent colour.
 */
const statusLooks: Record<number, Head> = {
  [EActionStatus.rejected]: {
    color: labels.negative,
    mark: { name: 'x_square', color: labels.negative, 'aria-label': 'Đã từ chối' },
  },
  [EActionStatus.confirmed]: {
    color: labels.success,
    mark: { name: 'check_verified', color: labels.success, 'aria-label': 'Đã xác nhận' },
  },
  [EActionStatus.inValid]: {
    color: colors.rgba.labels,
    mark: { name: 'info_circle', color: labels.warning, 'aria-label': 'Không hợp lệ' },
  },
}

export const ActionHead = ({ icon, color = labels.accent, kind, title, mark, chevron }: Head) => (
  <View style={styles.head}>
    {icon && <Icon name={icon} size={24} color={color} />}
    <View style={styles.texts}>
      <View style={styles.kind}>
        {!!kind && <Text preset={caption} color={labels.tertiary} numberOfLines={1} text={kind} />}
        {mark && <Icon {...mark} size={16} />}
      </View>
      <Text preset="App/Heading/H3" text={title} />
    </View>
    {chevron && <Icon name={chevron} size={20} color={labels.secondary} />}
  </View>
)

/**
 * Deducting from the budget outranks checking it: an id in both lists gets the first note. An id
 * in neither, or a missing setup, gives an empty string and no line.
 */
function costNote(id: string, setup?: CostControlSetup | null) {
  if (setup?.keepMoneyActionIds?.includes(id)) return 'Vòng có thiết lập trừ ngân sách'
  return setup?.checkBudgetActionIds?.includes(id) ? 'Vòng có thiết lập kiểm tra ngân sách' : ''
}

/** One round of a flow. */
export function ItemAction({ action, costControl }: { action: ProcessAction; costControl?: CostControlSetup | null }) {
  // The default stands in for an undefined status, so statusLooks can be read in either case.
  const { id, name, type, status = EActionStatus.none, actionAPI, actionFlow, activationSetting } = action
  const isConnection = type === api || type === flow
  // Whatever is not a connection or a confirmation counts as the start, including a type that has
  // no entry in heads.
  const isStart = !isConnection && type !== confirmation
  // Connections get no budget note, even if their id is in the setup.
  const cost = isConnection ? '' : costNote(id, costControl)
  // In the head later spreads win: a rejected confirmation keeps its name, takes icon and kind
  // from heads, and gets its colour and mark from statusLooks. Spreading a missing entry changes
  // nothing.
  return (
    <View style={actionCard}>
      <ActionHead title={name} {...heads[type]} {...statusLooks[status]} />
      <View style={styles.body}>
        {isStart && <Text color={labels.secondary} text="Nhân viên tạo phiếu" />}
        {type === api && <Text color={labels.secondary} text="Thực hiện kết nối đến hệ thống khác" />}
        {type === flow && actionFlow && <ActionFlow action={actionFlow} />}
        {type === confirmation && <ActionConfirmation action={action} />}
        {!isStart && activationSetting?.conditionOption === EConditionOption.byCondition && (
          <View>
            <Text color={labels.secondary}>
              Tiến hành với
              <Text preset={bold} text=" Điều kiện thiết lập" />
            </Text>
            <Text preset={caption} color={labels.tertiary} text="Xem chi tiết ở phiên bản web" />
          </View>
        )}
        {type === api && !!actionAPI?.errorResponse && (
          <Text color={labels.negative} text="Lỗi kết nối sẽ hiển thị ở đây" />
        )}
        {!!cost && <Text color={labels.warning} text={cost} />}
      </View>
    </View>
  )
}

function ActionConfirmation({ action }: { action: ProcessAction }) {
  const { validConfirmers, deadline } = action.confirmationInfo ?? {}
  // The valid confirmers are used only when confirmersOf finds nobody. If both are empty, the
  // sentence says that the people are settled once the form arrives. The comma is left off after
  // the last person, so two people get one comma.
  const people = confirmersOf(action).length ? confirmersOf(action) : (validConfirmers ?? [])
  return (
    <>
      <Text color={labels.secondary}>
        {people.length ? 'Xác nhận bởi ' : 'Người xác nhận được xác định khi phiếu đến vòng này'}
        {people.map((zeniId, index) => (
          <CardProfileTavro key={zeniId} zeniId={zeniId} addComma={index < people.length - 1} />
        ))}
      </Text>
      {!!action.isInput && <Text color={labels.secondary} text="Người xác nhận nhập thêm thông tin vào phiếu" />}
      {!!deadline && <Text color={labels.secondary} text={`Hạn xử lý: ${formatTime(deadline, 'DD/MM/YYYY HH:mm')}`} />}
    </>
  )
}

/** For whom a form of another flow is created. Names that can't be read are left out. */
function ActionFlow({ action: { toFlowId, createFor } }: { action: NonNullable<ProcessAction['actionFlow']> }) {
  // createFor may be null, in which case all four are undefined and no names come out.
  const { actionIds, controlEmployeeIds, customEmployeeZeniIds, isCreateForCreator } = createFor ?? {}
  const { value } = useLoad(async () => {
    // The two requests run together, and each goes through dataIfAny so that one without an answer
    // doesn't cost the names from the other. With no chosen employees the second is skipped for an
    // empty list. The ids are strings here and are turned into numbers for the call.
    const [target, people] = await Promise.all([
      dataIfAny(VelmoraTavro.getFlowSettingDetailById(toFlowId)),
      customEmployeeZeniIds?.length ? dataIfAny(VelmoraTavro.getListColleague(customEmployeeZeniIds.map(Number))) : [],
    ])
    return { data: { target, people } }
  }, [toFlowId])
  // An id without a match gives undefined instead of being dropped; the filter before the join
  // removes it. That also covers the time before the load has ended.
  const namesOf = (ids?: string[] | null, all?: { id: string; name?: string }[] | null) =>
    (ids ?? []).map(id => all?.find(one => one.id === id)?.name)
  // With two action ids of which one is found as "A", and the creator included, the list is "A",
  // undefined, "Người đề xuất", and the text reads "A, Người đề xuất".
  const names = [
    ...namesOf(actionIds, value?.target?.allActions),
    ...namesOf(controlEmployeeIds, value?.target?.allControls),
    isCreateForCreator && 'Người đề xuất',
    ...(value?.people ?? []).map(({ fullName }) => fullName),
  ]
  return (
    <Text color={labels.secondary}>
      {'Tạo phiếu cho '}
      <Text preset={bold} color={labels.accent} text={names.filter(Boolean).join(', ')} />
    </Text>
  )
}

/**
 * The body's left margin of 36 is the head's icon of 24 plus its gap of 12, which lines the text
 * up with the title.
 */
const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 14,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
    ...topShadow.sm,
  },
  head: { ...commonStyle.rowCenter, gap: 12 },
  texts: { flex: 1 },
  kind: { ...commonStyle.rowCenter, gap: 6 },
  body: { gap: 4, marginLeft: 36 },
})

export const actionCard = styles.card
