/*
 * Draws the two halves of an issue: what was found wrong, and what was done about it. The history
 * comes from the log, which the helpers in `attempts` read as latest first, while the current
 * texts and files come from the issue itself. Both blocks share the same small parts for author
 * and content, and take their actions as `children`.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import { InfoUser } from '@/kit/people/InfoUser'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import { getAvatarDefault } from '@/services/avatars'
import type { AttachmentItem } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import { useColleague } from '@/services/hr/useColleague'
import { EIssueStatus } from '@/services/tasks/servicePoints/codes'
import type { IssueLogEntry } from '@/services/tasks/servicePoints/issue'
import { Attachments } from '../shared/Attachments'
import { attemptOf, handleTimeComplete, rejectionsIn, submissionOf } from './attempts'
import type { Rights } from './issueRights'
import type { OpenIssue } from './loadIssue'

const timeOf = (time: string | undefined) => formatTime(time, 'DD/MM/YYYY HH:mm', true)

/**
 * `rights` serves here to say that time ran out; what can be pressed comes in as `children` and
 * stands below the content.
 */
type ResultProps = { detail: OpenIssue; rights: Rights /** What can be done about it. */; children?: ReactNode }

/** The result as it stands, and on demand those that were rejected before it. */
export function CurrentResult({ detail, rights, children }: ResultProps) {
  const { issue, logs } = detail
  // Undefined before the first rejection, which leaves the title without a number. With the steps
  // sent, rejected, sent, rejected, sent it is 3, and `earlier` holds just the first rejection,
  // shown as attempt 1.
  const attempt = attemptOf(logs)
  // The latest rejection stays on top even after a newer result was sent, and takes its reason
  // from the issue; the others take theirs from their log entries.
  const [latest, ...earlier] = rejectionsIn(logs)
  const sent = submissionOf(logs, issue)
  const [showsEarlier, setShowsEarlier] = useState(false)
  return (
    <>
      <Block title={`Kết quả xử lý${attempt ? ` lần ${attempt}` : ''}`}>
        {latest && (
          <RejectionBox
            what="Phiếu"
            at={latest.createdAt}
            zeniId={latest.createdBy}
            by={latest.createdByName}
            reason={issue.rejectReason}
          >
            {rights.isTooLate && <TooLate text="Đã hết hạn cập nhật kết quả" />}
          </RejectionBox>
        )}
        <Author zeniId={sent?.createdBy} name={sent?.createdByName}>
          {` đã thêm kết quả xử lý ${timeOf(sent?.createdAt)}`}
        </Author>
        <Content text={issue.resultDescription} files={issue.evidenceAttachments} />
        {children}
        {earlier.length > 0 && (
          <Pressable aria-expanded={showsEarlier} onPress={() => setShowsEarlier(!showsEarlier)} style={styles.toggle}>
            <Text color={colors.text.accent} text={`${showsEarlier ? 'Ẩn' : 'Xem'} kết quả xử lý từ chối trước đó`} />
          </Pressable>
        )}
      </Block>
      {showsEarlier &&
        earlier.map((entry, index) => (
          <EarlierResult key={entry.id} logs={logs} entry={entry} attempt={earlier.length - index} />
        ))}
    </>
  )
}

/**
 * Draws a result as its rejection entry kept it: handler, description and files come from that
 * entry, since the issue holds just the current ones. The number counts down to the oldest, so
 * with two entries index 0 is attempt 2 and index 1 is attempt 1.
 */
function EarlierResult({ logs, entry, attempt }: { logs: IssueLogEntry[]; entry: IssueLogEntry; attempt: number }) {
  // The title carries the time of the rejection. When the result was sent is looked up in the log,
  // and is marked as unknown unless a submission directly precedes the rejection.
  const at = timeOf(entry.createdAt)
  return (
    <Block title={`Kết quả xử lý lần ${attempt} - ${at}`}>
      <RejectionBox
        what="Kết quả"
        at={entry.createdAt}
        zeniId={entry.createdBy}
        by={entry.createdByName}
        reason={entry.rejectReason}
      />
      <Author zeniId={entry.assignTo} name={entry.assignToName}>
        {` đã thêm kết quả xử lý ${timeOf(handleTimeComplete(logs, entry)) || 'chưa xác định'}`}
      </Author>
      <Content text={entry.resultDescription} files={entry.evidenceAttachments} />
    </Block>
  )
}

/** What the inspector found. */
export function FailedContent({ detail: { issue }, rights, children }: ResultProps) {
  // The issue is asked for the creator's id alone, so the name is '--' until the colleague is
  // there.
  const creator = useColleague(issue.createdBy)
  // The notice of a passed deadline stands here while the issue is new. After a rejection it moves
  // into the rejection box of `CurrentResult`, so it doesn't show twice.
  return (
    <Block title="Nội dung không đạt">
      <Author zeniId={issue.createdBy} name={creator?.fullName}>
        {' đã tạo phiếu • '}
        {timeOf(issue.createdAt)}
      </Author>
      {/* Whoever found it may have left nothing but a picture. */}
      <Text preset="App/Body/14 - Semi Bold" text={issue.templateItemName} />
      <Content text={issue.description} files={issue.attachments} />
      {issue.status === EIssueStatus.New && rights.isTooLate && <TooLate text="Đã hết hạn hoàn tất xử lý" />}
      {children}
    </Block>
  )
}

const Content = ({ text, files }: { text?: string; files?: AttachmentItem[] | null }) => (
  <>
    {!!text?.trim() && <Text selectable text={text} />}
    <Attachments attachments={files} />
  </>
)

const Author = ({ zeniId, name, children }: { zeniId?: Id; name?: string; children: ReactNode }) => (
  <View style={styles.author}>
    <Avatar size={32} name={name} picture={getAvatarDefault(zeniId)} />
    <Text color={colors.text.tertiary} style={styles.wide}>
      <Text preset="App/Body/14 - Semi Bold" text={name || '--'} />
      {children}
    </Text>
  </View>
)

type RejectionBoxProps = { what: string; at: string; zeniId?: Id; by?: string; reason?: string; children?: ReactNode }

/**
 * `InfoUser` gets an id to work with, so without one the name stands as plain text, or '--' if
 * that is missing too.
 */
const RejectionBox = ({ what, at, zeniId, by, reason, children }: RejectionBoxProps) => (
  <View style={styles.rejection}>
    <View style={styles.rejected}>
      <Text>
        {what}
        <Text color={colors.text.negative} text=" bị từ chối " />
        {'lúc '}
        <Text preset="App/Body/14 - Semi Bold" text={timeOf(at)} />
      </Text>
      <View style={styles.by}>
        <Text text="bởi " />
        {zeniId ? <InfoUser zeniId={zeniId} fullName={by} textStyleProps={styles.name} /> : <Text text={by || '--'} />}
      </View>
    </View>
    <Text text={`Lý do: ${reason || '--'}`} />
    {children}
  </View>
)

const TooLate = ({ text }: { text: string }) => (
  <View style={styles.author}>
    <Icon name="alert_triangle" size={20} color={colors.text.negative} />
    <Text color={colors.text.negative} style={styles.wide} text={text} />
  </View>
)

const styles = StyleSheet.create({
  author: { ...commonStyle.rowCenter, gap: 8 },
  wide: { flex: 1 },
  rejection: { gap: 6, padding: 12, borderRadius: borderRadius.element, backgroundColor: colors.red10 },
  rejected: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  by: { flexDirection: 'row' },
  name: { color: colors.text.accent },
  toggle: { ...commonStyle.center, minHeight: 44 },
})
