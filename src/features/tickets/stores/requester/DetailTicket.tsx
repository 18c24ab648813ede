import { StyleSheet, View } from 'react-native'
import { allOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import { DetailFrame } from '@/record/page/DetailFrame'
import { VelmoraTask } from '@/services/tasks'
import { rootOf } from '@/services/transport/graphqlResult'
import { Collap } from '../blocks/Collap'
import { InfoCreate } from '../blocks/InfoCreate'
import { useModalOption } from '../blocks/ModalOption'
import { HistoryLink, StatusLine } from '../blocks/StatusLine'
import { useTicketComments } from '../blocks/useTicketComments'
import type { TicketParams } from '../shared/records'
import { settingIfAny } from '../shared/settingIfAny'
import { Status, withSettings } from '../shared/statuses'
import { isCancellable, isRequester } from '../shared/ticketRights'
import { useActor } from '../shared/useActor'
import { useListedTicket } from '../shared/useListedTicket'
import type { RequestingManner } from './manners'
import { Rating } from './Rating'
import { tellUnit } from './tellUnit'
import { useRatingFacts } from './useRatingFacts'

/** A ticket as those see it who asked for it. */
export function DetailTicket({ manner, dataTicket }: TicketParams & { manner: RequestingManner }) {
  const { look } = manner
  const { profile } = look
  const me = useActor()
  const load = useLoad(() => rootOf(VelmoraTask.getTaskById(dataTicket.id)), [dataTicket.id])
  const setup = useLoad(
    () =>
      allOf({
        own: settingIfAny(profile.type),
        units: rootOf(VelmoraTask.getTicketDepart(1, profile.type)),
        fields: rootOf(VelmoraTask.getFromCreate(profile.type)),
      }),
    [profile.type],
  )
  const ticket = load.value ?? undefined
  useListedTicket(dataTicket, ticket)
  const { own, units = [], fields } = setup.value ?? {}
  const setting = own?.setting
  const ratingFacts = useRatingFacts(profile, ticket)
  const thread = useTicketComments(profile, 'create', ticket, {
    staysPut: manner.staysPut,
    onPosted: () => manner.tellsUnit && tellUnit(profile, ticket!, setting?.jobtitleIds ?? [], me.zeniId),
  })
  const cancel = useModalOption('note', dataTicket.id, ticket, load.reload)

  const isMine = !!ticket && isRequester(ticket, { me, units, setting })
  const table = withSettings(profile.statuses, setting?.statuses)
  const { code, name } = ticket ?? dataTicket
  const title = code && name && (ticket || manner.namesEarly) ? `${code} - ${name}` : code

  return (
    <DetailFrame
      title={title || 'Chi tiết phiếu'}
      load={{
        ...load,
        value: ticket,
        failure: load.failure ?? (ticket && (setup.failure ?? ratingFacts.failure)),
        reload: async () => void (await Promise.all([load.reload(), setup.reload(), ratingFacts.reload()])),
      }}
      thread={thread}
      options={[isMine && isCancellable(ticket.ticket_Status) && cancel.option]}
    >
      {data => (
        <>
          <Block>
            <View style={styles.title}>
              <Text preset="App/Heading/H3" text="Trạng thái phiếu" />
              <HistoryLink text="Lịch sử trạng thái" {...{ data, table }} />
            </View>
            <StatusLine {...{ data, table }} />
          </Block>
          {data.ticket_Status === Status.completed && (
            <Rating
              {...{ data, manner }}
              facts={{ ...ratingFacts.value, me, isRequester: isMine }}
              reloadData={load.reload}
            />
          )}
          <Collap {...{ data, fields, look }}>
            <InfoCreate data={data} />
          </Collap>
          {cancel.sheet}
        </>
      )}
    </DetailFrame>
  )
}

const styles = StyleSheet.create({ title: { ...commonStyle.flexRowCenterBetween, flexWrap: 'wrap', columnGap: 8 } })
