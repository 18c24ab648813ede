/*
 * Draws the facts of an announcement: validity and sender at all times, its kind, audiences and
 * approval stages when unfolded. The record holds no ready names for audiences and stages, so
 * `Audience` and `Stages` each load theirs. Both are mounted only while the block is open, so a
 * folded one asks for nothing.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Fact } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { Announcement } from '@/services/ic/announcement'
import { blockStyles, Heading } from './blocks'
import { getDataFromList, loadApproved, type NamedStage } from './names'
import { checkTime, isUndecided } from './rules'

type InfoProps = Pick<Announcement, 'startedAt' | 'endedAt' | 'typeName' | 'status' | 'approveds' | 'tos' | 'cCs'> & {
  nameDepartment?: string
}

/** Readers come for the text, so audiences and stages are folded away once there is nothing left to decide. */
export function Info({ startedAt, endedAt, nameDepartment, typeName, status, approveds, tos, cCs }: InfoProps) {
  // The status is read on the first render only. A decision made while the block is on the page
  // therefore doesn't fold it; after that first render just a press does.
  const [isOpen, setIsOpen] = useState(isUndecided({ status }))
  return (
    <View style={blockStyles.block}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.top}>
        <Heading text="Thông tin" />
        <View style={styles.line}>
          <Text color={colors.blue} text={isOpen ? 'Thu gọn' : 'Xem thêm'} />
          <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={18} color={colors.blue} />
        </View>
      </Pressable>
      <View>
        <Fact isBeside label="Hiệu lực từ" text={startedAt ? checkTime(startedAt) : 'Khi được duyệt'} />
        {!!endedAt && <Fact isBeside label="Đến" text={checkTime(endedAt)} />}
        <Fact isBeside label="Đơn vị gửi" text={nameDepartment} />
        {isOpen && (
          <>
            <Fact isBeside label="Loại thông báo" text={typeName} />
            <Audience label="Gửi đến" list={tos} />
            {!!cCs?.length && <Audience label="Đồng gửi" list={cCs} />}
          </>
        )}
      </View>
      {isOpen && <Stages approveds={approveds} />}
    </View>
  )
}

function Audience({ label, list }: { label: string; list: Announcement['tos'] }) {
  // “…” stands until there are names. Several are joined in one text, such as “Cửa hàng Lê Lợi,
  // Tất cả nhân viên”.
  const names = useLoad(async () => ({ data: await getDataFromList(list) }), [list]).value
  return <Fact isBeside label={label} text={names?.join(', ') ?? '…'} />
}

/**
 * Approval is checked first, so a stage with both flags set shows as approved, and one with
 * neither as waiting.
 */
const markOf = ({ isApproved, isRejected }: NamedStage) =>
  isApproved
    ? ({ icon: 'check_circle_fill', color: '#27ae60', word: 'Đã duyệt' } as const)
    : isRejected
      ? ({ icon: 'minus_circle', color: '#eb5757', word: 'Đã từ chối' } as const)
      : ({ icon: 'info_circle', color: '#F0AD4E', word: 'Chờ duyệt' } as const)

/**
 * A stage tied to one person opens that person. One without a person can still have a name, such
 * as “Tất cả Cửa hàng trưởng”, and then the press explains that each of them may approve it.
 */
function openModalCard({ approvedByUser, fullName }: NamedStage) {
  if (approvedByUser) showPerson(approvedByUser)
  else ToastShow('info', `${fullName} đều có thể duyệt vòng này.`)
}

function Stages({ approveds }: Pick<Announcement, 'approveds'>) {
  // Until the stages are named, the list is simply empty.
  const stages = useLoad(async () => ({ data: await loadApproved(approveds) }), [approveds]).value
  return (
    <View style={styles.stages}>
      {stages?.map((stage, index) => {
        // `index` counts the stages that `loadApproved` returns, not the entries of `approveds`:
        // an empty entry followed by two filled ones gives “Vòng duyệt #1” and “Vòng duyệt #2”. A
        // stage without a name gets a dash that can't be pressed.
        const { icon, color, word } = markOf(stage)
        return (
          <View key={index}>
            <View style={styles.line}>
              <Icon name={icon} size={15} color={color} />
              <Text preset="App/Body/14 - Semi Bold" style={styles.fill} text={`Vòng duyệt #${index + 1}`} />
              <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={word} />
            </View>
            <View style={styles.approver}>
              <Text color={colors.text.tertiary} text="Người duyệt:" />
              {stage.fullName ? (
                <Pressable onPress={() => openModalCard(stage)} style={styles.name}>
                  <Text color="#0279C7" text={stage.fullName} />
                </Pressable>
              ) : (
                <Text color={colors.text.tertiary} text="-" />
              )}
            </View>
          </View>
        )
      })}
    </View>
  )
}

/**
 * `approver` is indented by 23, the icon's 15 plus the gap of 8 in `line`, so it starts right
 * below the title of its stage. Change them together.
 */
const styles = StyleSheet.create({
  top: { ...commonStyle.rowCenter, justifyContent: 'space-between' },
  line: { ...commonStyle.rowCenter, gap: 8 },
  fill: { flex: 1 },
  stages: { gap: 10 },
  approver: { flexDirection: 'row', gap: 6, paddingLeft: 23, paddingTop: 2 },
  name: { maxWidth: dimensions.width * 0.3 },
})
