import { FlatList, StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Row } from '@/kit/lists/Row'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import type { StoreRank } from '@/services/tasks/servicePoints/report'
import { RowCard } from './RowCard'
import { rankOf } from './reportRules'

/** All stores of the country, the best first. */
export default function ListRankReport({ route: { params } }: ScreenProps<'ListRankReport'>) {
  const { listRank, departmentIds } = params
  const rank = rankOf(listRank, departmentIds)
  return (
    <Screen title="Thứ hạng toàn quốc">
      <FlatList
        data={listRank}
        keyExtractor={({ departmentId }) => String(departmentId)}
        contentContainerStyle={styles.list}
        ListFooterComponent={EndSpace}
        ListHeaderComponent={
          <>
            {!!rank && (
              <>
                <Title text="Thứ hạng của bạn" />
                <RowCard>
                  <RankRow store={listRank[rank - 1]!} rank={rank} isLast />
                </RowCard>
              </>
            )}
            <Title text="Xếp hạng toàn quốc" />
          </>
        }
        renderItem={({ item, index }) => {
          const isLast = index === listRank.length - 1
          return (
            <View style={[styles.row, commonStyle.getExtendRadiusStyle(!index, isLast)]}>
              <RankRow store={item} rank={index + 1} isLast={isLast} />
            </View>
          )
        }}
      />
    </Screen>
  )
}

const Title = ({ text }: { text: string }) => (
  <Text role="heading" preset="App/Heading/H3" style={styles.title} text={text} />
)

const medals = [Svg_v2.rank_number_1, Svg_v2.rank_number_2, Svg_v2.rank_number_3]

type RankRowProps = { store: StoreRank; rank: number; isLast: boolean }

const RankRow = ({ store: { departmentName, areaName, avgPoint }, rank, isLast }: RankRowProps) => (
  <Row
    left={<View style={styles.rank}>{medals[rank - 1]?.() ?? <Text text={`${rank}.`} />}</View>}
    title={departmentName}
    text={`Khu vực: ${areaName || '-'}`}
    isLast={isLast}
  >
    <Text preset="App/Body/14 - Semi Bold">
      {avgPoint === '-' ? '- ' : `${rounded(avgPoint)} `}
      {Number(avgPoint) >= 0 && <Text color={colors.text.tertiary} text="Điểm" />}
    </Text>
  </Row>
)

const styles = StyleSheet.create({
  list: { paddingTop: 12, paddingBottom: 24 },
  title: { marginHorizontal: 16, marginBottom: 12 },
  row: { marginHorizontal: 16, overflow: 'hidden' },
  rank: { ...commonStyle.center, width: 28 },
})
