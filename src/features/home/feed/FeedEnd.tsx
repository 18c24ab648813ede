import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Skeleton } from '@/kit/states/Skeleton'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { card } from './card'
import type { useNewsFeed } from './useNewsFeed'

const grey = '#9E9E9E'

type FeedEndProps = {
  feed: ReturnType<typeof useNewsFeed>
  isEmpty: boolean
  /** Asks for the whole page anew: where no post came, the cards above are rarely there either. */
  refresh: () => void
  /** The reader has hidden all that came. */
  showHidden?: () => void
}

/** Stands under the last post, or in place of all: what comes, what failed, or that there is no more. */
export function FeedEnd({ feed, isEmpty, refresh, showHidden }: FeedEndProps) {
  const { isLoading, isLoadingMore, failure, hasMore, loadMore, reload } = feed
  if (isEmpty) {
    if (isLoading || isLoadingMore) return <Placeholder />
    return (
      <View style={[card, styles.state]}>
        <StateView title={failure ? undefined : 'Danh sách đang trống'} failure={failure} onRetry={refresh}>
          {showHidden && <Button text="Hiện lại những gì đã ẩn" hierarchy="secondary-gray" onPress={showHidden} />}
        </StateView>
      </View>
    )
  }
  return (
    <View style={styles.end}>
      {isLoadingMore ? (
        <ActivityIndicator size="small" color={colors.baseWhite} accessibilityLabel="Đang tải thêm" />
      ) : failure ? (
        <Button text="Thử lại" hierarchy="secondary-gray" size="40" onPress={hasMore ? loadMore : reload} />
      ) : (
        !isLoading && !hasMore && <Text color={grey} text="Không còn tin nào" />
      )}
    </View>
  )
}

/** The first posts are on their way. */
const Placeholder = () => (
  <View aria-busy style={{ minHeight: dimensions.windowHeight }}>
    <View style={[card, styles.coming]}>
      <View style={styles.head}>
        <Skeleton w={40} h={40} rounded={20} />
        <View style={styles.lines}>
          <Skeleton w={140} h={12} rounded={6} />
          <Skeleton w={200} h={10} rounded={5} />
        </View>
      </View>
      <Skeleton w="80%" h={16} rounded={8} />
      <Skeleton h={160} rounded={8} />
      <Text preset="App/Caption/12 - Regular" color={grey} text="Đang tải tin mới nhất ..." />
    </View>
  </View>
)

const styles = StyleSheet.create({
  end: { ...commonStyle.center, height: 100 },
  state: { overflow: 'hidden' },
  coming: { padding: 16, gap: 14 },
  head: { ...commonStyle.rowCenter, gap: 12 },
  lines: { gap: 8 },
})
