import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { type Option, OptionSheet } from '@/kit/sheets/OptionSheet'
import { Loading } from '@/kit/states/Loading'
import { LoadView } from '@/kit/states/LoadView'
import { PartGuard } from '@/kit/states/PartGuard'
import { CommentBar } from '../comments/CommentBar'
import { Comments } from '../comments/Comments'
import type { Thread } from '../comments/useComments'
import { CardPlaceholders } from './TicketCard'

type DetailFrameProps<Ticket> = {
  title: string
  /** Under the title, whether the ticket has come or not. */
  tools?: ReactNode
  load: Load<Ticket>
  /** From `useComments`. While its input is shown, it has the place of the `actions`: give it `isFolded` then. */
  thread?: Thread
  /** Behind the button in the header, which is there only when one of them applies. */
  options?: (Option | false | undefined)[]
  /** `Button`s for the bottom, in a fragment; nothing when there is no step to take. */
  actions?: ReactNode
  /** Covers the page while a step is saved. */
  isBusy?: boolean
  /** The blocks, and the sheets that need the ticket. */
  children: (ticket: Ticket) => ReactNode
}

/** The page of one ticket: its blocks, then its comments. Pulling it down loads both again. */
export function DetailFrame<Ticket>(props: DetailFrameProps<Ticket>) {
  const { title, tools, load, thread, options = [], actions, isBusy, children } = props
  const [isChoosing, setIsChoosing] = useState(false)
  const isThere = load.value !== undefined
  return (
    <View style={styles.page}>
      <Screen
        title={title}
        tools={tools}
        right={
          isThere &&
          options.some(Boolean) && (
            <BarButton icon="dots_horizontal" aria-label="Tuỳ chọn" onPress={() => setIsChoosing(true)} />
          )
        }
        isWhite={!isThere && !!load.failure}
        scrolls
        scrollRef={thread?.scrollRef}
        onRefresh={() => Promise.all([load.reload(), thread?.reload()])}
        footer={isThere && (thread?.hasBar ? <CommentBar thread={thread} /> : actions)}
      >
        <LoadView load={load} waiting={<CardPlaceholders />}>
          {children}
        </LoadView>
        {isThere && thread && (
          <PartGuard>
            <Comments thread={thread} />
          </PartGuard>
        )}
      </Screen>
      <OptionSheet isOpen={isChoosing} onClose={() => setIsChoosing(false)} options={options} cancelText="Hủy" />
      {isBusy && <Loading style={styles.cover} />}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' } })
