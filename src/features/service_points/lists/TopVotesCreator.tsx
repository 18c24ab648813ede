import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import type { Load } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import type { CreatorRank } from '@/services/tasks/servicePoints/checkList'
import { useAppState } from '@/store'
import { ItemTopLoad, ListLoading } from './rankingLoads'

type Ranking = { list: CreatorRank[] | null }

const periods = ['Tháng này', 'Tháng trước']

type TopVotesCreatorProps = { ranking: Load<Ranking>; period: number; onPeriod: (period: number) => void }

/** Who has graded most, and where the user stands among them. */
export function TopVotesCreator({ ranking, period, onPeriod }: TopVotesCreatorProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <View style={styles.head}>
        <Text role="heading" preset="App/Heading/H3" style={styles.wide} text="Chấm nhiều nhất" />
        <Pressable
          aria-label={`Thời gian: ${periods[period - 1]}`}
          onPress={() => setIsOpen(true)}
          style={styles.period}
        >
          <Text color={colors.text.accent} text={periods[period - 1]} />
          <Icon name="chevron_down" size={16} color={colors.blue} />
        </Pressable>
      </View>
      <LoadView
        load={ranking}
        waiting={
          <>
            <ItemTopLoad />
            <ListLoading />
          </>
        }
      >
        {({ list }) => (list?.length ? <Places list={list} /> : <Empty />)}
      </LoadView>
      <OptionSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title="Thời gian"
        options={periods.map((title, index) => ({
          title,
          color: index + 1 === period ? settingApp.redLigth : settingApp.blueSky,
          onPress: () => onPeriod(index + 1),
        }))}
        cancelText="Hủy"
      />
    </>
  )
}

function Places({ list }: { list: CreatorRank[] }) {
  const me = useAppState(({ app }) => app.colleague?.zeniId)
  const isMine = ({ createdBy }: CreatorRank) => isSameId(createdBy, me)
  const place = list.findIndex(isMine)
  return (
    <>
      {place < 0 ? (
        <Text color={colors.text.secondary} text="Bạn chưa có phiếu đã chấm nào." />
      ) : (
        <Text color={colors.text.secondary}>
          Bạn đứng thứ <Text preset="App/Body/14 - Semi Bold" text={String(place + 1)} /> với{' '}
          {list[place]!.totalCheckList} phiếu đã chấm
        </Text>
      )}
      <View style={styles.leaders}>
        {list.slice(0, 2).map((entry, index) => (
          <View key={entry.createdBy} style={styles.leader}>
            <View style={styles.ribbon}>{index ? <SvgCP.topTwo /> : <SvgCP.topOne />}</View>
            <Avatar name={entry.userName} size={56} />
            <Text preset="App/Body/14 - Semi Bold" numberOfLines={2} style={styles.name} text={entry.userName} />
            <View style={styles.strip}>
              <Text color={colors.text.accent} text={`${entry.totalCheckList} phiếu`} />
            </View>
          </View>
        ))}
      </View>
      {list.length > 2 && (
        <View style={styles.rows}>
          {list.slice(2, 10).map((entry, index) => {
            const preset = isMine(entry) ? 'App/Body/14 - Semi Bold' : undefined
            return (
              <View key={entry.createdBy} style={[styles.row, isMine(entry) && styles.own]}>
                <Text preset={preset} style={styles.rank} text={String(index + 3)} />
                <Avatar name={entry.userName} size={32} />
                <Text preset={preset} numberOfLines={1} style={styles.wide} text={entry.userName} />
                <Text preset={preset} style={commonStyle.evenDigits} text={String(entry.totalCheckList)} />
              </View>
            )
          })}
        </View>
      )}
    </>
  )
}

const Empty = () => (
  <View style={styles.empty}>
    <SvgCP.ArtWorks />
    <Text color={colors.text.tertiary} text="Danh sách đang trống" />
  </View>
)

const card = { borderRadius: borderRadius.card, backgroundColor: colors.background.primary, ...topShadow.sm }

const styles = StyleSheet.create({
  head: { ...commonStyle.rowCenter, gap: 12 },
  wide: { flex: 1 },
  period: { ...commonStyle.rowCenter, gap: 4 },
  leaders: { flexDirection: 'row', gap: 12 },
  leader: { ...card, flex: 1, alignItems: 'center', gap: 8, paddingTop: 20, overflow: 'hidden' },
  ribbon: { position: 'absolute', top: 0, left: 12 },
  name: { flexGrow: 1, paddingHorizontal: 8, textAlign: 'center' },
  strip: { alignSelf: 'stretch', alignItems: 'center', paddingVertical: 8, backgroundColor: colors.blue10 },
  rows: { ...card, paddingVertical: 4 },
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 48, paddingHorizontal: 16 },
  own: { backgroundColor: colors.blue10 },
  rank: { width: 20, textAlign: 'center', ...commonStyle.evenDigits },
  empty: { ...card, alignItems: 'center', gap: 12, padding: 24 },
})
