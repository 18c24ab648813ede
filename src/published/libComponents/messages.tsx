/*
 * Gathers the kit's parts for headers, messages and empty states, and adds a `Header` with an
 * optional search bar and a line at its foot. The animated values come from the caller; the header
 * only reads them, so whoever owns the list drives both the line and the search bar.
 */
import type { ComponentProps, ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { SearchBar } from '@/kit/lists/SearchBar'
import { colors, dimensions } from '@/kit/people/card/theme'
import { Header as KitHeader } from '../kit/page/Header'

export { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
export { SectionMessage } from '@/kit/page/SectionMessage'
export { NoData } from '@/kit/states/NoData'
export { TextAdvanced } from '@/kit/text/TextAdvanced'
export { SectionTitle } from '../kit/page/SectionTitle'
export { ModalWarning } from '../kit/sheets/ModalWarning'

type HeaderProps = Omit<ComponentProps<typeof KitHeader>, 'LeftAccessory' | 'RightAccessory'> & {
  LeftAction?: ReactNode
  RightAction?: ReactNode
  isSearchBar?: boolean
  placeHolder?: string
  /**
   * Also called with an empty text when the search is cleared.
   */
  onSearch?: (text: string) => void
  /** From `useHeaderScroll`: the search bar goes while its list scrolls down. */
  searchOpacity?: Animated.Value
  /**
   * Without it the height is undefined and the bar keeps its natural one.
   */
  searchHeight?: Animated.Value
  /** Under the header, in place of the line that appears while the page scrolls. */
  divider?: ReactNode
}

/**
 * One value for all headers that get no `scrollY`. Nothing here moves it from 0, so their line
 * stays invisible.
 */
const still = new Animated.Value(0)

/** `<Header type="modal" title="Tài liệu" isSearchBar {...useHeaderScroll()} />` */
export function Header({
  LeftAction,
  RightAction,
  isSearchBar,
  placeHolder,
  onSearch,
  searchOpacity,
  searchHeight,
  scrollY = still,
  divider,
  ...rest
}: HeaderProps) {
  // The line grows from nothing at 15 to full at 30: a scroll of 20 gives (20 - 15) / 15, about
  // 0.33. Without the clamp a scroll of 60 would stretch it to 3.
  const line = scrollY.interpolate({ inputRange: [15, 30], outputRange: [0, 1], extrapolate: 'clamp' })
  return (
    <View style={{ width: dimensions.width }}>
      <KitHeader {...rest} scrollY={scrollY} LeftAccessory={LeftAction} RightAccessory={RightAction} />
      {isSearchBar && (
        <Animated.View style={[styles.search, { opacity: searchOpacity, height: searchHeight }]}>
          <SearchBar placeHolder={placeHolder} onSearch={onSearch} onClearSearch={() => onSearch?.('')} />
        </Animated.View>
      )}
      {divider ?? <Animated.View style={[styles.line, { transform: [{ scaleY: line }] }]} />}
    </View>
  )
}

/**
 * `overflow` cuts off the search bar while its height shrinks; otherwise it would hang over the
 * content below.
 */
const styles = StyleSheet.create({
  search: { overflow: 'hidden', backgroundColor: colors.background.primary },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.separator.opaque },
})
