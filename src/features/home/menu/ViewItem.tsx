/*
 * Shows the dashboard's cards: one for an area of work out of `dashboardCards`, and one for the
 * ratings of customers. Both load their own data with `useLoad` and hand the state to the shared
 * `Card`, which chooses between a skeleton, the content and nothing. When loading ends without
 * content, `Card` draws nothing and tells the screen through `onAbsent`, along with the failure if
 * there was one.
 */
import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Failure, type Load, useLoad } from '@/core/load/useLoad'
import { useRenewal } from '@/core/load/useRenewal'
import { Pressable } from '@/kit/buttons/Pressable'
import { EntryIcon } from '@/kit/icons/sets/EntryIcon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { settingApp } from '@/kit/settingApp'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { VelmoraTask } from '@/services/tasks'
import { type DashboardTile, dashboardCards, nFormatter, sharesOf } from './dashboard'

/** A card without anything to show isn't there at all; the screen hears of it. */
type OnAbsent = (failure?: Failure) => void

/** One area of work: how much waits there, and the way to it. */
export function ViewItem({ type, onAbsent }: { type: keyof typeof dashboardCards; onAbsent: OnAbsent }) {
  const { title, icon, load, open } = dashboardCards[type]
  // The dependencies are empty, so `type` is expected to stay the same for as long as the card is
  // mounted.
  const tiles = useLoad(load, [])
  // Behind a tile, people decide what it counts.
  const isFocused = useIsFocused()
  // Asks again only while the screen has the focus and tiles are already there. Without tiles it
  // does nothing, so it doesn't double a first load.
  const update = () => isFocused && !!tiles.value?.length && tiles.reload()
  // `void` drops the result of `update`, because React takes what an effect returns for its
  // cleanup. Leaving the screen runs this too, but `update` then stops at `isFocused`.
  useEffect(() => void update(), [isFocused])
  useRenewal(update)
  return (
    <Card title={title} icon={icon} open={open} load={tiles} isEmpty={!tiles.value?.length} onAbsent={onAbsent}>
      <View style={styles.tiles}>
        {tiles.value?.map(tile => (
          <Tile key={tile.title} {...tile} />
        ))}
      </View>
    </Card>
  )
}

/** How customers rate the answers to their tickets. */
export function RatingCard({ onAbsent }: { onAbsent: OnAbsent }) {
  // This value is one object instead of a list, so only a missing one counts as empty. Counts that
  // are all zero still give five rows of "0 Rating (0%)".
  const counts = useLoad(VelmoraTask.get_tfexTicket_count, [])
  return (
    <Card title="Khách hàng Rating" icon="SvgCP.iconRating" load={counts} isEmpty={!counts.value} onAbsent={onAbsent}>
      {sharesOf(counts.value ?? {}).map(({ stars, count, share }) => (
        <View key={stars} style={commonStyle.flexRowCenterBetween}>
          <Text color={colors.text.secondary} text={`${nFormatter(count)} Rating (${share}%)`} />
          <View style={styles.stars}>
            <Text style={commonStyle.evenDigits} text={String(stars)} />
            {SvgCP.icon_Star_Rating()}
          </View>
        </View>
      ))}
    </Card>
  )
}

type CardProps = {
  title: string
  icon: string
  open?: () => void
  load: Load<unknown>
  isEmpty: boolean
  onAbsent: OnAbsent
  children: ReactNode
}

/**
 * `isEmpty` means two things: during loading it brings the skeleton, afterwards it removes the
 * card. With content at hand, loading again leaves the children in place and only sets
 * `aria-busy`. The link "Xem" needs both an `open` and content.
 */
function Card({ title, icon, open, load: { isLoading, failure }, isEmpty, onAbsent, children }: CardProps) {
  const isAbsent = !isLoading && isEmpty
  // The screen is told in an effect, since React forbids setting another component's state during
  // rendering. With `isAbsent` as the only dependency, a new `onAbsent` function doesn't repeat
  // the message.
  useEffect(() => {
    if (isAbsent) onAbsent(failure)
  }, [isAbsent])
  // This has to stand below the effect: hooks must run in the same order on every render, also
  // when nothing is drawn.
  if (isAbsent) return null
  return (
    <View aria-busy={isLoading} style={styles.card}>
      <View style={styles.header}>
        <EntryIcon name={icon} />
        <Text role="heading" preset="App/Body/14 - Semi Bold" style={styles.title} text={title} />
        {open && !isEmpty && (
          <Pressable aria-label={`Xem ${title}`} onPress={open}>
            <Text color={settingApp.blueSky} text="Xem" />
          </Pressable>
        )}
      </View>
      {isEmpty ? <Skeleton h={76} rounded={borderRadius.element} /> : children}
    </View>
  )
}

/**
 * The whole tile is the button. A count that the service left out still gives a tile, as
 * `nFormatter` writes it as 0.
 */
const Tile = ({ title, number, open }: DashboardTile) => (
  <Pressable onPress={open} style={styles.tile}>
    <Text preset="App/Heading/H2" color={settingApp.blue500} style={commonStyle.evenDigits} text={nFormatter(number)} />
    <Text
      preset="App/Caption/12 - Regular"
      color={colors.text.tertiary}
      numberOfLines={3}
      style={styles.label}
      text={title}
    />
  </Pressable>
)

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    padding: 16,
    gap: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
  },
  header: { ...commonStyle.rowCenter, gap: 8 },
  title: { flex: 1 },
  tiles: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderRadius: borderRadius.element,
    backgroundColor: colors.blue10,
  },
  label: { textAlign: 'center' },
  stars: { ...commonStyle.rowCenter, gap: 4 },
})
