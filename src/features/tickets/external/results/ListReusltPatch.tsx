import { Text } from '@/kit/text/Text'
import { Block } from '@/record/page/Block'
import type { ExternalTicket, HandlingResult } from '@/services/tasks/external/records'
import { Author } from './Author'
import { BlocksSheet, type Shown } from './BlocksSheet'
import { Item_result } from './Item_result'
import { newestFirst, timeOf } from './rules'

/** The results before the latest, which the page shows itself. `listReult`: all of them, the oldest first. */
export const ListReusltPatch = ({ listReult, ...shown }: Shown & { listReult?: HandlingResult[] | null }) => (
  <BlocksSheet title="Kết quả xử lý khác" {...shown}>
    {newestFirst(listReult)
      .slice(1)
      .map(item => (
        <Item_result key={item.index_key} item={item} />
      ))}
  </BlocksSheet>
)

type Descriptions = NonNullable<ExternalTicket['comment']>

export const Description = ({ item }: { item: Descriptions[number] }) => (
  <>
    <Author zeniId={item.createdBy} text={`lúc ${timeOf(item.createdAt) || '--'}`} />
    <Text text={item.content || '--'} />
  </>
)

/** All that customer service has written about a ticket. */
export const ListReusltPatch_PXD = ({ listReult, ...shown }: Shown & { listReult: Descriptions }) => (
  <BlocksSheet title="Các mô tả của CS" {...shown}>
    {listReult.map((item, place) => (
      <Block key={place}>
        <Description item={item} />
      </Block>
    ))}
  </BlocksSheet>
)
