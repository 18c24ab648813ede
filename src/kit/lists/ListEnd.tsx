import { useEffect, useRef } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native'
import type { PagedRows } from '@/core/load/usePagedList'
import { Button } from '../buttons/Button'
import { scrollerOf } from '../page/scrollerOf'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

type ListEndProps = Pick<PagedRows<unknown>, 'failure' | 'isLoadingMore' | 'hasMore' | 'loadMore'> & {
  style?: StyleProp<ViewStyle>
}

/** Under the last row of a list that comes by pages: the next one is on its way, or can be asked for again. */
export function ListEnd({ failure, isLoadingMore, hasMore, loadMore, style }: ListEndProps) {
  const end = useRef<ViewInstance>(null)
  // The toolkit tells once for each height of the content that its end is near. Too few rows to fill the list may leave
  // that height as it is, so they ask for more by themselves.
  useEffect(() => {
    if (!hasMore || isLoadingMore || failure) return
    const allDrawn = setTimeout(() => {
      const list = scrollerOf(end.current!)
      if (list?.clientHeight && list.scrollHeight <= list.clientHeight + 1) loadMore()
    }, 300)
    return () => clearTimeout(allDrawn)
  })
  return (
    <View ref={end} style={[styles.end, style]}>
      {isLoadingMore && (
        <>
          <ActivityIndicator size={16} color={colors.blue} />
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Đang tải thêm" />
        </>
      )}
      {failure && hasMore && <Button text="Tải thêm" hierarchy="tertiary-color" size="40" onPress={loadMore} />}
    </View>
  )
}

const styles = StyleSheet.create({ end: { ...commonStyle.flexRowCenter, gap: 8, paddingVertical: 12 } })
