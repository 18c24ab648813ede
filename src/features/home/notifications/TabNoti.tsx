/*
 * Draws a narrow scrolling column of tabs out of `notiTabs`, with icons only; the titles serve as
 * labels for screen readers. The choice lives with the parent: a press reports the module through
 * `onChange`, and the mark moves once `value` comes back changed. `memo` skips redrawing only if
 * the parent passes the same `onChange` function each time.
 */
import { memo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { colors, commonStyle } from '@/kit/tokens'
import { notiTabs } from './tabs'

type TabNotiProps = {
  /** The modules of the chosen tab. */
  value: string
  onChange: (module: string) => void
  /** Something in the tab of everything hasn't been read. */
  isNotRead: boolean
}

/**
 * Both the width of the column and the height of a tab, worked out once on import.
 */
const size = settingApp.scale(50)

/** The modules that tell something, one below the other. */
export const TabNoti = memo(({ value, onChange, isNotRead }: TabNotiProps) => (
  <ScrollView role="tablist" showsVerticalScrollIndicator={false} style={styles.column}>
    {notiTabs.map(({ title, icon, module }) => {
      // Modules must differ from one another, as they mark the choice and serve as React keys.
      // Only a tab without a module can carry the dot for unread entries.
      const isChosen = module === value
      return (
        <Pressable
          key={module}
          role="tab"
          aria-label={title}
          aria-selected={isChosen}
          onPress={() => onChange(module)}
          style={[styles.tab, isChosen && styles.chosen]}
        >
          <Icon name={icon} size={24} color={isChosen ? settingApp.blue500 : settingApp.colorTextSecondary} />
          {!module && isNotRead && <View style={styles.dot} />}
          {isChosen && <View style={styles.bar} />}
        </Pressable>
      )
    })}
  </ScrollView>
))

/**
 * A `ScrollView` grows and shrinks with its parent by default; the two zeros hold the column at
 * its width. The dot and the bar are placed absolutely, so they don't push the icon off centre.
 */
const styles = StyleSheet.create({
  column: {
    flexGrow: 0,
    flexShrink: 0,
    width: size,
    backgroundColor: '#EEEEEE',
    borderRightWidth: 1,
    borderRightColor: colors.separator.opaque,
  },
  tab: { ...commonStyle.center, height: size },
  chosen: { backgroundColor: colors.background.primary },
  dot: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 5,
    height: 5,
    borderRadius: 3,
    backgroundColor: settingApp.redLigth,
  },
  bar: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 2, backgroundColor: settingApp.blueSky },
})
