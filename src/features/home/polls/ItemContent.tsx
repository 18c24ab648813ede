import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { timeSince } from '@/core/time/timeAgo'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { AvatarCustom } from '@/kit/people/AvatarDefault'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { HomePoll } from '@/services/ic/poll'
import { card } from '../feed/card'
import { ContentVoted } from './ContentVoted'
import { countVoters, type ShownPoll } from './pollRules'
import { ResultVoted } from './ResultVoted'
import { usePoll } from './usePoll'

/** One poll of the home screen: its options, or how many chose each. */
export const ItemContent = memo(({ item }: { item: HomePoll }) => {
  const state = usePoll(item)
  const { poll, isVoted, isEnded, canSeeResults, showsResults, withdraw, turnTo } = state
  const text = sentence(poll, isEnded, showsResults)
  return (
    <View style={[card, styles.card]}>
      <Head {...poll} />
      <Text preset="App/Heading/H2" text={poll.name} />
      {showsResults ? <ResultVoted {...state} /> : <ContentVoted {...state} />}
      {!!text && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />}
      {canSeeResults && (
        <View style={styles.foot}>
          <Pressable
            aria-expanded={showsResults}
            onPress={() => turnTo(showsResults ? 'options' : 'results')}
            style={styles.link}
          >
            <Text color={colors.text.accent} style={styles.medium} text="Xem kết quả" />
            <Icon name={showsResults ? 'chevron_up' : 'chevron_down'} size={16} color={colors.text.accent} />
          </Pressable>
          {showsResults && !isEnded && (
            <Button
              text={isVoted ? 'Bình chọn lại' : 'Bình chọn ngay'}
              hierarchy="secondary-color"
              size="32"
              isLoading={withdraw.isBusy}
              onPress={() => (isVoted ? withdraw() : turnTo('options'))}
            />
          )}
        </View>
      )}
    </View>
  )
})

const Head = ({ createByUser, createdAt }: HomePoll) => (
  <View style={styles.head}>
    <AvatarCustom
      userInfo={{ name: createByUser?.fullName, picture: getAvatarDefault(createByUser?.zeniId) }}
      size={40}
    />
    <View style={styles.grow}>
      <Text style={styles.medium} numberOfLines={1} text={createByUser?.fullName} />
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1}>
        <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} style={styles.medium} text="Bình chọn" />
        {!!createdAt && ` · ${timeSince(createdAt)} trước`}
      </Text>
    </View>
  </View>
)

function sentence(poll: ShownPoll, isEnded: boolean, isResult: boolean) {
  const { fromDate, toDate } = poll
  const end =
    fromDate &&
    toDate &&
    `${isEnded ? 'đã' : 'sẽ'} kết thúc vào ${formatDate(toDate, 'HH:mm')} ngày ${formatDate(toDate, 'DD/MM/YYYY')}`
  if (!isResult) return end && `Bình chọn ${end}`
  return `Cuộc thăm dò ý kiến đã có ${countVoters(poll)} bình chọn ${end ? `và ${end}` : ''}`
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12 },
  head: { ...commonStyle.rowCenter, gap: 12 },
  grow: { flex: 1 },
  medium: { fontWeight: '500' },
  foot: { ...commonStyle.flexRowCenterBetween, minHeight: 32 },
  link: { ...commonStyle.rowCenter, gap: 4 },
})
