import type { ComponentProps, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Strip } from './Strip'
import { useChosenInSight } from './useChosenInSight'

type TabStripProps<Tab extends { key: string | number }> = ComponentProps<typeof Strip> & {
  tabs: readonly Tab[]
  value: Tab['key'] | undefined
  onChange: (key: Tab['key']) => void
  tabStyle: (isChosen: boolean) => StyleProp<ViewStyle>
  renderTab: (tab: Tab, isChosen: boolean) => ReactNode
}

/** Tabs side by side, without a look of their own; the chosen one is kept in sight. Children follow the last. */
export function TabStrip<Tab extends { key: string | number }>(props: TabStripProps<Tab>) {
  const { tabs, value, onChange, tabStyle, renderTab, children, ...strip } = props
  const { row, place } = useChosenInSight(value)
  return (
    <Strip ref={row} role="tablist" {...strip}>
      {tabs.map(tab => (
        <Pressable
          key={tab.key}
          role="tab"
          aria-selected={tab.key === value}
          onPress={() => onChange(tab.key)}
          onLayout={place(tab.key)}
          style={tabStyle(tab.key === value)}
        >
          {renderTab(tab, tab.key === value)}
        </Pressable>
      ))}
      {children}
    </Strip>
  )
}
