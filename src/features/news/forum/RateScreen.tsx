import { memo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { dataIfAny, dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Labelled } from '@/kit/icons/Labelled'
import { IconGroups } from '@/kit/icons/sets/IconGroups'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import type { RankedUser } from '@/services/ic/thread'
import { pointText, readRanking } from './ranking'

async function loadRanking() {
  const [answer, employees] = await Promise.all([VelmoraIc.topUserComment(), dataIfAny(VelmoraHr.getTotalEmploy())])
  const entries = dataOf(answer)
  if (!entries.length) throw new ServiceFailure(failureTexts.usual)
  return { data: { ...readRanking(entries), employeeCount: employees?.totalCount ?? 0 } }
}

const emptyPlaces = Array.from({ length: 10 }, () => undefined)

/** The ten who do most in the forum, and the reader's own place. */
export const RateScreen = memo(() => {
  const { value, failure, isLoading, reload } = useLoad(loadRanking, [])
  const places = value?.users.length ? value.users : emptyPlaces
  return (
    <Screen title="Diễn đàn" isWhite>
      {failure && !value ? (
        <StateView failure={failure} onRetry={reload} />
      ) : (
        <ScrollView aria-busy={isLoading} contentContainerStyle={styles.page}>
          <View style={styles.podium}>
            {places.slice(0, 2).map((user, index) => (
              <PodiumCard key={index} user={user} place={index + 1} />
            ))}
          </View>
          {value?.own && (
            <View style={styles.own}>
              <Text text={`Bạn có ${value.own.point ?? ''} `} />
              <IconGroups.iconPoint />
              <Text text=" đứng thứ " />
              <Text preset="App/Body/14 - Semi Bold" text={`${value.own.position ?? ''}/${value.employeeCount}`} />
            </View>
          )}
          {value && !value.users.length && <Text style={styles.nobody} text="Chưa có ai được xếp hạng" />}
          {places.slice(2).map((user, index) => (
            <RankRow key={index} user={user} place={index + 3} />
          ))}
        </ScrollView>
      )}
    </Screen>
  )
})

/** Without a user, grey shapes keep the place. */
type PlaceProps = { user?: RankedUser; place: number }

const Bar = ({ width }: { width: number }) => <View style={[styles.grey, { width, height: 12 }]} />

const Face = ({ user, size, fontSize }: Pick<PlaceProps, 'user'> & { size: number; fontSize: number }) =>
  user ? (
    <Avatar name={user.createdByName} picture={getAvatarDefault(user.zeniId)} size={size} fontSize={fontSize} />
  ) : (
    <View style={[styles.grey, { width: size, height: size }]} />
  )

const Points = ({ user }: Pick<PlaceProps, 'user'>) => (
  <View style={styles.points}>
    {user ? <Text style={styles.number} text={pointText(user.point)} /> : <Bar width={32} />}
    <IconGroups.iconPoint />
  </View>
)

const PodiumCard = ({ user, place }: PlaceProps) => (
  <View style={styles.card}>
    <Labelled aria-label={`Hạng ${place}`} style={styles.mark}>
      {place === 1 ? <IconGroups.topOne /> : <IconGroups.topTwo />}
    </Labelled>
    <View style={styles.winner}>
      <Face user={user} size={60} fontSize={20} />
      {user ? (
        <Text numberOfLines={2} style={styles.winnerName} text={user.createdByName} />
      ) : (
        <>
          <Bar width={96} />
          <Bar width={64} />
        </>
      )}
    </View>
    <View style={styles.cardEnd}>
      <Points user={user} />
    </View>
  </View>
)

const RankRow = ({ user, place }: PlaceProps) => (
  <View style={styles.row}>
    <Text style={[styles.number, styles.place]} text={String(place)} />
    <Face user={user} size={30} fontSize={15} />
    <View style={styles.name}>{user ? <Text numberOfLines={1} text={user.createdByName} /> : <Bar width={140} />}</View>
    <Points user={user} />
  </View>
)

const line = colors.separator.opaque
const styles = StyleSheet.create({
  page: { paddingHorizontal: 15, paddingTop: 12, paddingBottom: 50 },
  podium: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginBottom: 16 },
  card: {
    width: (settingApp.width_30 - 12) / 2,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
    ...settingApp.shadow,
  },
  mark: { position: 'absolute', top: -1, left: 12 },
  winner: {
    flexGrow: 1,
    alignItems: 'center',
    minHeight: 132,
    gap: 8,
    paddingTop: 24,
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
  winnerName: { ...commonStyle.body_14_Emphasized, textAlign: 'center' },
  cardEnd: { ...commonStyle.center, minHeight: 44, borderTopWidth: 1, borderTopColor: line },
  own: {
    ...commonStyle.flexRowCenter,
    minHeight: 48,
    marginBottom: 4,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: line,
  },
  nobody: { marginVertical: 8, textAlign: 'center', color: colors.text.tertiary },
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 48 },
  place: { width: 24, textAlign: 'center', color: colors.text.tertiary },
  name: { flex: 1 },
  points: { ...commonStyle.rowCenter, gap: 4 },
  number: { ...commonStyle.body_14_Emphasized, ...commonStyle.evenDigits },
  grey: { borderRadius: 30, backgroundColor: colors.gray30 },
})
