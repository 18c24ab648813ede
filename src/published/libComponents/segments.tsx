/*
 * Two ways to use the kit's `SegmentedBar`: `TabBarCustom` translates a navigator's state into
 * tabs and presses into navigation, and `Segment` takes a plain list with a chosen key. Neither
 * keeps state, so the chosen tab changes only when the caller passes a new one.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { topShadow } from '@/kit/people/card/theme'

type Route = { key: string; name: string }
type TabOptions = { tabBarLabel?: string; title?: string; tabBarAccessibilityLabel?: string; tabBarTestID?: string }

type TabBarCustomProps = {
  state: { routes: Route[]; index: number }
  descriptors: Record<string, { options: TabOptions }>
  navigation: {
    emit: (event: { type: 'tabPress'; target: string; canPreventDefault: true }) => { defaultPrevented: boolean }
    navigate: (name: string) => void
  }
  style?: StyleProp<ViewStyle>
  /**
   * Called for each press, also when the tab is already open or a listener has prevented the
   * change.
   */
  onTabPress?: (route: Route, index: number) => void
  /** Puts a dot on every tab. */
  countBadge?: number | boolean
}

/** For the `tabBar` of a tab navigator. Without one, take the kit's `SegmentedBar`. */
export function TabBarCustom({ state, descriptors, navigation, style, onTabPress, countBadge }: TabBarCustomProps) {
  // The label falls back from `tabBarLabel` to `title` to the route's name. A route without a
  // descriptor gets empty options and so its name.
  const tabs = state.routes.map(({ key, name }) => {
    const { tabBarLabel, title, tabBarAccessibilityLabel, tabBarTestID } = descriptors[key]?.options ?? {}
    return {
      key,
      title: tabBarLabel ?? title ?? name,
      hasDot: !!countBadge,
      'aria-label': tabBarAccessibilityLabel,
      testID: tabBarTestID,
    }
  })
  // The event has to go out before navigating, since its answer tells whether a listener has
  // prevented the change. `index` counts in `tabs`, which has one entry for each route in the same
  // order, so the route exists.
  const press = (target: string, index: number) => {
    const route = state.routes[index]!
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target, canPreventDefault: true })
    if (index !== state.index && !defaultPrevented) navigation.navigate(route.name)
    onTabPress?.(route, index)
  }
  return <SegmentedBar tabs={tabs} value={tabs[state.index]?.key} onChange={press} style={style} />
}

type SegmentProps<Key> = {
  tabArray: { key: Key; name: string }[]
  /** The number 1 also chooses the key "1". */
  tabActive?: string | number
  /**
   * Gets the key as it stands in `tabArray`, so a number stays a number.
   */
  onChangeTab: (key: Key) => void
  containerStyles?: StyleProp<ViewStyle>
  itemActiveStyles?: StyleProp<ViewStyle>
  itemNormalStyles?: StyleProp<ViewStyle>
  textActiveStyles?: StyleProp<TextStyle>
  textNormalStyles?: StyleProp<TextStyle>
}

const item = { paddingVertical: 6, borderRadius: 999 }

export function Segment<Key extends string | number>({
  tabArray,
  tabActive,
  onChangeTab,
  ...looks
}: SegmentProps<Key>) {
  // Compares as text, so 1 finds "1". The bar then gets the key of the found tab, not `tabActive`,
  // and so the type its tabs use. If nothing matches, no tab is active.
  const chosen = tabArray.find(({ key }) => String(key) === String(tabActive))
  // The chosen segment is disabled, as there is nothing to change to. The caller's styles come
  // last in the list and win over `item` and the shadow.
  const active = {
    disabled: true,
    style: [item, topShadow.sm, looks.itemActiveStyles],
    textStyle: looks.textActiveStyles,
  }
  const normal = { style: [item, looks.itemNormalStyles], textStyle: looks.textNormalStyles }
  return (
    <SegmentedBar
      tabs={tabArray.map(tab => ({ key: tab.key, title: tab.name, ...(tab === chosen ? active : normal) }))}
      value={chosen?.key}
      onChange={key => onChangeTab(key)}
      hasSeparators
      style={[{ flex: 1, alignItems: 'center', borderRadius: 999 }, looks.containerStyles]}
    />
  )
}
