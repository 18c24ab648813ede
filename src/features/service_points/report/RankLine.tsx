/*
 * Shows the place of one store in a single row and passes its own params on, so the full list
 * opens with the same ranking and store.
 */
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Row } from '@/kit/lists/Row'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { RowCard } from './RowCard'
import { hasRanking, rankOf } from './reportRules'

/** Where the store stands. Leads to all others. */
export function RankLine(params: Routes['ListRankReport']) {
  const { listRank, departmentIds } = params
  // An empty ranking, or one that begins with '-', draws no row.
  if (!hasRanking(listRank)) return null
  // Places count from 1, so a falsy rank can only mean that this store has no score. The title
  // then just offers the list.
  const rank = rankOf(listRank, departmentIds)
  return (
    <RowCard>
      <Row
        isLast
        left={Svg_v2.bar_chart_07()}
        title={rank ? `Đứng thứ hạng ${rank} toàn quốc` : 'Xem danh sách cửa hàng toàn quốc'}
        text={rank && 'Xem danh sách cửa hàng trên toàn quốc'}
        onPress={() => open('ListRankReport', params)}
      >
        {Svg_v2.icon_angle_right()}
      </Row>
    </RowCard>
  )
}
