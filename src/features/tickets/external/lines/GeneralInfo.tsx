/*
 * Shows the general facts of an external ticket. `useGeneralLines` gathers the firm, master data,
 * setting and catalogues, and returns a function that turns a ticket into lines. `GeneralInfo`
 * draws those lines, and `GeneralLine` picks the look of each from the fields it carries.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { FoldingBlock } from '@/record/page/Block'
import { Dot } from '@/record/page/TicketCard'
import type { ExternalTicket } from '@/services/tasks/external/records'
import { store, useAppState } from '@/store'
import { checkColor_Tags } from '../shared/codes'
import { firmNameOf } from '../shared/firms'
import { callMasterData, getMBRForWQT } from '../shared/masterData'
import { cataloguesOf, generalLines, type TicketPage } from './firmLines'
import type { Line } from './lineRules'

/** Gives a ticket's lines for the user's firm. It belongs at the top of a screen: the catalogues come beside the ticket. */
export function useGeneralLines(page: TicketPage) {
  const orgId = useAppState(state => state.app.colleague?.orgId)
  const masterData = useAppState(state => state.task.ticketMasterData)
  const isUsing = useAppState(state => !!state.task.ticketSetting?.isUsing)
  const firm = firmNameOf(orgId)
  // The firm needs no place among the dependencies, as it follows from `orgId`.
  const catalogues = useLoad(async () => ({ data: await getMBRForWQT(cataloguesOf(page, firm), orgId) }), [page, orgId])
  // The lists load the master data, but a notice leads here past them.
  useEffect(() => {
    // Reads the store directly, as one look on mount is enough; the selectors above pick up later
    // changes.
    if (!store.getState().task.ticketSetting) callMasterData()
  }, [])
  // Spreading absent catalogues adds nothing, so a ticket can be shown before they arrive, with
  // the rules' fallback texts.
  return (ticket: ExternalTicket) => generalLines(page, firm, { ...catalogues.value, ticket, masterData, isUsing })
}

/**
 * Lines have no id of their own, and two could share a label, so the position serves as key.
 */
export const GeneralInfo = ({ lines }: { lines: Line[] }) => (
  <FoldingBlock title="Thông tin chung">
    <Facts>
      {lines.map((line, index) => (
        <GeneralLine key={index} {...line} />
      ))}
    </Facts>
  </FoldingBlock>
)

/**
 * The order of the checks decides: `tags` come first, then a colour that has a text, then `names`,
 * and last the plain text. A colour without text falls through to the plain form.
 */
function GeneralLine({ label, text, color, isBold, names, tags }: Line) {
  if (tags) {
    return (
      <Fact label={label}>
        <View style={styles.tags}>
          {tags.map(({ name, color }, index) => {
            const { color_backGround, colerText } = checkColor_Tags(color)
            return <StatusBadge key={index} text={name} color={color_backGround} textColor={colerText} />
          })}
        </View>
      </Fact>
    )
  }
  // The colours of priorities are too pale for words.
  if (color && text) {
    return (
      <Fact label={label}>
        <View style={styles.priority}>
          <Dot color={color} />
          <Text preset={isBold ? 'App/Body/14 - Semi Bold' : undefined} text={text} />
        </View>
      </Fact>
    )
  }
  // Names A and B become two bulleted rows. An empty list of names gives empty text, not `text`,
  // because `??` passes over only null and undefined.
  return <Fact label={label} text={names?.map(name => ` • ${name}`).join('\n') ?? text} />
}

const styles = StyleSheet.create({
  priority: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
})
