/*
 * Draws the head of a ticket page. `Top` and `TopWithTitle` differ in the heading and in whether
 * they tell who set the status; both leave the layout and the status's look to `Head`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import { Dot } from '@/record/page/TicketCard'
import type { ExternalTicket } from '@/services/tasks/external/records'
import { timeOf } from '../results/rules'
import { check_status_list } from '../shared/codes'

type TopProps = { ticket: ExternalTicket }

/** Which ticket it is, its status, and who has set that. */
export function Top({ ticket }: TopProps) {
  const { code, actives, group, packageReceiving } = ticket
  // The last entry that carries a status; later entries without one are passed over. With statuses
  // 1, 2 and none, the second entry is taken.
  const status_Top = actives?.findLast(({ status }) => status)
  // The wording with 'nhóm' needs a ticket without a person in charge. Only an empty `group` array
  // rules it out; a missing one doesn't.
  const isByGroup = group?.length !== 0 && !packageReceiving?.info_user
  return (
    <Head title={`Ticket #${code ?? ''}`} status={ticket.status}>
      {status_Top && (
        <>
          {isByGroup ? ' bởi nhóm ' : ' bởi '}
          <Text color={colors.text.accent} text={status_Top.user_Name || '--'} />
          {` lúc ${timeOf(status_Top.createdAt) || '--'}`}
        </>
      )}
    </Head>
  )
}

export const TopWithTitle = ({ ticket: { code, title, status } }: TopProps) => (
  <Head title={`Ticket #${code ?? ''}${title ? ` - ${title}` : ' '}`} status={status} />
)

/**
 * The children continue the sentence after the status, inside the same text, so that the whole
 * wraps as one paragraph.
 */
function Head({ title, status, children }: { title: string; status: number; children?: ReactNode }) {
  const look = check_status_list(status)
  return (
    <Block>
      <View style={styles.head}>
        <Text preset="App/Heading/H3" text={title} />
        <View style={styles.status}>
          {/* Some status colours are too pale for words. */}
          <View style={styles.dot}>
            <Dot color={look.color} />
          </View>
          <Text color={colors.text.tertiary} style={styles.words}>
            {'Trạng thái '}
            <Text preset="App/Body/14 - Semi Bold" color={colors.text.primary} text={look.title} />
            {children}
          </Text>
        </View>
      </View>
    </Block>
  )
}

/**
 * `flex: 1` makes long words wrap beside the dot, and the padding lowers the dot towards the first
 * line.
 */
const styles = StyleSheet.create({
  head: { gap: 6 },
  status: { flexDirection: 'row', gap: 8 },
  dot: { paddingTop: 5 },
  words: { flex: 1 },
})
