import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { type ParamListBase, useFocusEffect, useNavigation, useScrollToTop } from '@react-navigation/native'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { Animated, type FlatList, Platform, StyleSheet } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Refresh } from '@/kit/lists/Refresh'
import { GuardEach, PartGuard } from '@/kit/states/PartGuard'
import { colors, commonStyle, dimensions, topShadow } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import type { Id } from '@/services/hr/employee'
import type { ForumThread } from '@/services/ic/thread'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { HomePolls } from '../polls/HomePolls'
import { loadUnreadCounts } from '../useGetNotification'
import { CheckPointPopup } from './CheckPointPopup'
import { FeedEnd } from './FeedEnd'
import { convertFilterFakeNews, type Hidden, saveHidden } from './hidden'
import { ListBirthDay } from './ListBirthDay'
import { ListTab } from './ListTab'
import { useVisit } from './memory'
import { PostCard } from './PostCard'
import { PostOptions } from './PostOptions'
import { QuoteBox } from './QuoteBox'
import { SlideShowScreen } from './SlideShowScreen'
import { Tiles } from './Tiles'
import { useNewsFeed } from './useNewsFeed'

const ModalHomeWheel = lazily(() => import('./ModalHomeWheel'))

/** How far the page has scrolled: the header and the button to the top follow it. */
export type Depth = 'top' | 'under' | 'far'
const depthAt = (y: number): Depth => (y < 40 ? 'top' : y < dimensions.windowHeight ? 'under' : 'far')

const birthdays = { id: 'birthdays' } as const
type Row = ForumThread | typeof birthdays

type HomeListProps = {
  scroll: Animated.Value
  depth: Depth
  onDepth: (depth: Depth) => void
  refresh: () => void
}

/** After a shorter look at another screen, nothing is asked again. */
const freshFor = 60_000

/** The cards of the home screen, and the news under them. */
export function HomeList({ scroll, depth, onDepth, refresh }: HomeListProps) {
  const { memory } = useVisit()
  const [tab, setTab] = useState<Id>('main')
  const feed = useNewsFeed(tab)
  useEffect(() => {
    boundActions.getIdTabNewsChosen(tab)
  }, [tab])
  const loadedAt = useRef(Date.now())
  const load = (news: () => Promise<void>) => {
    loadedAt.current = Date.now()
    refresh()
    return news()
  }
  // Whoever comes back to the home, or presses its tab, finds what is new and the greeting of the hour.
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>()
  useEffect(
    () => navigation.addListener('focus', () => Date.now() - loadedAt.current > freshFor && load(feed.update)),
    [navigation],
  )
  useEffect(
    () =>
      navigation.addListener('tabPress', () => {
        load(feed.update)
        loadUnreadCounts()
      }),
    [navigation],
  )
  // Only who pulls the page down sees that it loads anew.
  const [isPulled, setIsPulled] = useState(false)
  // A post that was opened may have other reactions and comments by now, or be gone.
  const hasRead = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (hasRead.current) feed.update()
      hasRead.current = false
    }, [feed.update]),
  )
  useSignal(actions.discuss.loadTopicList, feed.update)

  // The page stays long enough for the tabs to keep their place, however few posts the next one has.
  const offset = useRef(0)
  const height = useRef(0)
  const [minHeight, setMinHeight] = useState(0)
  const changeTab = (id: Id) => {
    setMinHeight(offset.current + height.current)
    setTab(id)
  }

  const [hidden, setHidden] = useState(memory.hidden)
  const [chosen, setChosen] = useState<ForumThread>()
  const changeHidden = (next: Hidden) => {
    memory.hidden = next
    saveHidden(next)
    setHidden(next)
  }

  const openPost = useCallback(
    (dataItem: ForumThread) => {
      hasRead.current = true
      const changeData = (_: unknown, action?: string) => action === 'delete' && feed.update()
      openPlace({ route: 'DetailDiscuss', params: { dataItem, changeData } })
    },
    [feed.update],
  )
  const rows = useMemo((): Row[] => {
    const [first, ...rest] = convertFilterFakeNews(feed.posts, hidden)
    if (tab !== 'main' || (!first && feed.isLoading)) return first ? [first, ...rest] : []
    return first ? [first, birthdays, ...rest] : [birthdays]
  }, [feed.posts, feed.isLoading, hidden, tab])

  const isEmpty = !rows.some(row => row !== birthdays)
  // Without a post there are no options that bring the others back.
  const hidesAll = isEmpty && hidden.posts.length > 0 && feed.posts.length > 0
  const list = useRef<FlatList<Row>>(null)
  useScrollToTop(list)
  return (
    <>
      <Animated.FlatList
        ref={list}
        data={rows}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <PartGuard>
            {item === birthdays ? (
              <ListBirthDay />
            ) : (
              <PostCard
                post={item as ForumThread}
                count={feed.counts[(item as ForumThread).commentToken ?? '']}
                onPress={openPost}
                onPressMore={setChosen}
              />
            )}
          </PartGuard>
        )}
        ListHeaderComponent={
          <GuardEach>
            <Tiles />
            <SlideShowScreen />
            <QuoteBox />
            <CheckPointPopup />
            <HomePolls />
            <ListTab chosen={tab} changeTab={changeTab} />
          </GuardEach>
        }
        ListFooterComponent={
          <FeedEnd
            {...{ feed, isEmpty }}
            refresh={() => load(feed.update)}
            showHidden={hidesAll ? () => changeHidden({ posts: [], people: [] }) : undefined}
          />
        }
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], {
          useNativeDriver: Platform.OS !== 'web',
          listener: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) => {
            offset.current = nativeEvent.contentOffset.y
            onDepth(depthAt(offset.current))
          },
        })}
        onLayout={({ nativeEvent }) => {
          height.current = nativeEvent.layout.height
        }}
        scrollEventThrottle={16}
        // After a failure only the button tries again, or a lost connection would be asked without end.
        onEndReached={() => !feed.failure && feed.loadMore()}
        onEndReachedThreshold={1}
        refreshControl={
          <Refresh
            refreshing={isPulled}
            onRefresh={() => {
              setIsPulled(true)
              return load(feed.reload).then(() => setIsPulled(false))
            }}
            tintColor={colors.baseWhite}
          />
        }
        initialNumToRender={3}
        // Each post keeps its picture in memory.
        windowSize={5}
        // Android would close a poll's field and sheets with the keyboard that takes their place.
        removeClippedSubviews={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { minHeight }]}
      />
      {depth === 'far' && (
        <Pressable
          aria-label="Lên đầu trang"
          onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
          style={styles.toTop}
        >
          {SvgCP.icon_row_up()}
        </Pressable>
      )}
      {!feed.isLoading && <ModalHomeWheel />}
      <PostOptions post={chosen} close={() => setChosen(undefined)} hidden={hidden} onChange={changeHidden} />
    </>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 15 },
  toTop: {
    ...commonStyle.center,
    ...topShadow.xxl,
    position: 'absolute',
    right: 24,
    bottom: 24,
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.baseWhite,
  },
})
