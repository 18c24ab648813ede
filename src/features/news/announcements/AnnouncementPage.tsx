import { type ReactNode, useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { Attachment } from '@/kit/media/Attachment'
import { colors } from '@/kit/tokens'
import { type Announcement, announcementModule, announcementPath } from '@/services/ic/announcement'
import { BoxComment } from '../comments/components/BoxComment'
import { ListComment } from '../comments/components/ListComment'
import { ReactionFrame } from '../comments/components/ReactionFrame'
import { useComment } from '../comments/useComment'
import { blockStyles, Description, Title } from './blocks'
import { History } from './History'
import { Info } from './Info'

type AnnouncementPageProps = { record: Announcement; isManagerView?: boolean; onRefresh: () => Promise<unknown> }

/** What scrolls: the announcement, and under it its comments or, for those who manage it, its history. */
export function AnnouncementPage({ record, isManagerView, onRefresh }: AnnouncementPageProps) {
  const content = (
    <>
      <Title code={record.code} name={record.name} status={record.status} />
      <Info {...record} nameDepartment={record.fromDepartmentName} />
      <View style={blockStyles.block}>
        <Description content={record.content} />
        <Attachment attachments={record.attachments} padding={0} />
      </View>
    </>
  )
  if (!isManagerView) {
    return (
      <WithComments record={record} onRefresh={onRefresh}>
        {content}
      </WithComments>
    )
  }
  return (
    <ScrollView scrollsChildToFocus={false} style={styles.page} contentContainerStyle={styles.end}>
      {content}
      <History id={record.id} stages={record.approveds} />
    </ScrollView>
  )
}

const host = { moduleName: 'IC', module: announcementModule }
const moderators = ['ic_api.announcement.admin', 'ic_api.admin']

function WithComments({
  record: { id, name, action, isComment },
  onRefresh,
  children,
}: Omit<AnnouncementPageProps, 'isManagerView'> & { children: ReactNode }) {
  const link = `${serviceOrigin('ic')}/${announcementPath(id)}`
  const comment = useComment(true, { ...host, token: id, ref_Url: link })
  useEffect(() => {
    comment.getCountComment()
    comment.getReactionList(action)
  }, [action])
  const header = (
    <>
      {children}
      <ReactionFrame {...comment.reactionFrameProps} typeUrl="announcements" />
    </>
  )
  if (!isComment) {
    return (
      <ScrollView scrollsChildToFocus={false} style={styles.page} contentContainerStyle={styles.end}>
        {header}
      </ScrollView>
    )
  }
  return (
    <View style={styles.page}>
      <ListComment
        {...comment.listCommentProps}
        {...host}
        idCommemt={id}
        linkUrl={link}
        listRoles={moderators}
        fromNoti={{ content: name, link, module: host.module }}
        header={header}
        onRefresh={onRefresh}
      />
      <BoxComment {...comment.boxCommentProps} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.primary },
  end: { paddingBottom: 150 },
})
