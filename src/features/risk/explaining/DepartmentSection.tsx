/*
 * Draws one department of a ticket as a card that opens and closes. Its parent decides which
 * section is open and hands down the comment thread, while this component picks the layout. If the
 * last result was rejected with a reason to show, the yellow band comes first and the original
 * description moves below the answers; otherwise the description comes first. The answers are a
 * list of orders or a single explanation, depending on the ticket's risk type.
 */
import { type Ref, use, useEffect, useRef } from 'react'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { ListComment, WriteLink } from '@/record/comments/Comments'
import type { Thread } from '@/record/comments/useComments'
import { CollapsedView } from '@/record/page/Block'
import { statusHandling, statusHandlingColor } from '@/services/tasks/risk/codes'
import type { RMHandleableDepartment, RMTicket } from '@/services/tasks/risk/records'
import { checkDeadline, getExplanationResultLast, isMultiOrder } from '@/services/tasks/risk/rules'
import { DeadlineLine } from '../shared/DeadlineLine'
import { SaidBy } from '../shared/SaidBy'
import { ShowTop } from '../shared/TabBody'
import { atTime } from '../shared/text'
import { AskedAgain, TextWithIcon } from './AskedAgain'
import { ExplanatoryContent } from './ExplanatoryContent'
import { IncidentOrderList } from './IncidentOrderList'

type DepartmentSectionProps = {
  /**
   * Needed for its risk type and its orders, which belong to the ticket and not to the department.
   */
  ticket: RMTicket
  department: RMHandleableDepartment
  /** The user answers for it. */
  isOwn: boolean
  /**
   * Controlled by the parent, so that opening one section can close another.
   */
  isOpen: boolean
  onToggle: () => void
  /** The department's, while the section is open. */
  thread: Thread
  /** Marks where the comments of the open section end. */
  end: Ref<ViewInstance>
}

/** One department's part in a ticket: what it is asked, what it says, and its comments. */
export function DepartmentSection({
  ticket,
  department,
  isOwn,
  isOpen,
  onToggle,
  thread,
  end,
}: DepartmentSectionProps) {
  const { departmentName, status, deadline, explanations } = department
  // Depends on the ticket alone, so the departments of one ticket are all shown in the same way. A
  // ticket without form data passes undefined.
  const isMulti = isMultiOrder(ticket.formData?.riskType)
  // Asked again without a word why, it reads as before.
  const rejected = getExplanationResultLast(explanations, status)
  // Built once and placed in one of two spots: inside the yellow band after a rejection, otherwise
  // above the description. With several orders the label speaks of the nearest deadline, since
  // each order can have its own.
  const due = (
    <DeadlineLine
      isBoldWhenLate
      label={isMulti ? 'Thời hạn gần nhất cần xử lý:' : 'Thời hạn đề xuất:'}
      deadline={deadline}
      isLate={checkDeadline(status, deadline)}
    />
  )
  // Attached to the title and not to the whole card, so that a tall open section is brought into
  // view by its beginning.
  const section = useRef<ViewInstance>(null)
  // A function from context, which lets a section ask for scrolling without knowing the scroll
  // view. It is a dependency of the effect below, so its provider should keep it stable: a new
  // function would scroll an open section again.
  const showTop = use(ShowTop)
  // A long one above it may have closed.
  useEffect(() => {
    // Runs after the refs are attached, so the title is there to scroll to. It also runs on mount,
    // which covers a section that is open from the start. Closing a section doesn't scroll.
    if (isOpen) showTop(section.current)
  }, [isOpen, showTop])
  // The description is drawn once in either layout, because the two places for it depend on
  // opposite values of rejected. Comments appear only for a department with a commentToken, and
  // attachments only when the user answers for the department.
  return (
    <Card>
      <Pressable aria-expanded={isOpen} onPress={onToggle} style={styles.top}>
        <View ref={section} style={styles.title}>
          <Text preset="App/Heading/H3" text={departmentName} />
          <StatusBadge text={statusHandling[status]} color={statusHandlingColor[status]} />
        </View>
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.text.tertiary} />
      </Pressable>
      <CollapsedView isCollapsed={!isOpen} duration={300}>
        <View style={styles.body}>
          {rejected ? (
            <AskedAgain rejected={rejected} withFiles={isOwn}>
              {due}
            </AskedAgain>
          ) : (
            <>
              {due}
              <Description department={department} withFiles={isOwn} />
            </>
          )}
          {isMulti ? (
            <IncidentOrderList ticket={ticket} handleableDepartment={department} isAllowHandle={isOwn} />
          ) : (
            <ExplanatoryContent handleableDepartment={department} />
          )}
          {rejected && (
            <View style={styles.part}>
              <Description department={department} withFiles={isOwn} />
            </View>
          )}
          {!!department.commentToken && (
            <View style={styles.part}>
              <View style={styles.comments}>
                <Text preset="App/Heading/H3" text="Bình luận" />
                <WriteLink thread={thread} />
              </View>
              <ListComment thread={thread} />
              <View ref={end} />
            </View>
          )}
        </View>
      </CollapsedView>
    </Card>
  )
}

/** What the risk team wants to know from the department. */
function Description({ department, withFiles }: { department: RMHandleableDepartment; withFiles: boolean }) {
  // A missing and an empty description both give the grey placeholder. The line that says who
  // wrote it is left out when there is no id, and the time goes with it.
  const { receiveByZeniId, createdAt, description, descriptionAttachments } = department
  return (
    <View style={styles.description}>
      <TextWithIcon title="Nội dung mô tả:" />
      {!!receiveByZeniId && <SaidBy before="bởi" zeniId={receiveByZeniId} after={atTime(createdAt)} />}
      {description ? <SafeHtml html={description} /> : <Text color={colors.text.tertiary} text="Không có nội dung" />}
      {withFiles && <MediaStrip items={descriptionAttachments} />}
    </View>
  )
}

/**
 * The line above each part sets it off from what precedes it, so the first content of the body
 * doesn't use this style.
 */
const styles = StyleSheet.create({
  top: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 8 },
  title: { flex: 1, gap: 4 },
  body: { gap: 12, paddingTop: 4, paddingBottom: 8 },
  part: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  comments: commonStyle.flexRowCenterBetween,
  description: { gap: 8 },
})
