import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { CommentPages } from './useCommentPages'

/** Where the next page will stand: what loads it, its spinner, or why it didn't come. */
export function MoreComments({ list, text = 'Xem các bình luận trước' }: { list: CommentPages; text?: string }) {
  const { isLoading, isLoadingMore, hasMore, failure } = list
  if (isLoading || isLoadingMore) {
    return <ActivityIndicator color={colors.blue} accessibilityLabel="Đang tải" style={styles.line} />
  }
  if (!hasMore && !failure) return null
  return (
    <View>
      {failure && <Text color={colors.text.tertiary} style={styles.failure} text={failure.message} />}
      <Pressable onPress={hasMore ? list.loadMore : list.update} style={styles.line}>
        <Text preset="App/Body/14 - Semi Bold" color={colors.blue} text={hasMore ? text : 'Thử lại'} />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({ line: { minHeight: 44, justifyContent: 'center' }, failure: { paddingTop: 8 } })
