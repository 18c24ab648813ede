/*
 * Draws a row of equally wide entries, an icon above its title, and passes on the key of the one
 * pressed. It keeps no state: the caller holds the current tab, and whether `value` is given
 * decides if the row acts as tabs or as plain actions.
 */
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Footer } from '@/kit/page/Footer'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'

type Entry<Key> = { key: Key; title: string; icon: IconName }

type BottomBarProps<Key> = {
  entries: readonly Entry<Key>[]
  /**
   * Also called for the tab that already shows; the library uses that to reload its folder.
   */
  onPress: (key: Key) => void
  /** The tab that shows. Without one these are actions. */
  value?: Key
  disabled?: boolean
}

/** Tabs or actions at the lower edge of the library. */
export function BottomBar<Key extends string>({ entries, onPress, value, disabled }: BottomBarProps<Key>) {
  const { bottom } = useInsets()
  // `disabled` goes first and greys every entry. Actions have no `value` and are all blue, while
  // of the tabs only the current one is.
  const colorOf = (key: Key) =>
    disabled ? colors.text.disabled : !value || key === value ? colors.blue : colors.text.tertiary
  return (
    <Footer role={value && 'tablist'} style={[styles.bar, { paddingBottom: bottom }]}>
      {entries.map(({ key, title, icon }) => (
        <Pressable
          key={key}
          {...(value && { role: 'tab', 'aria-selected': key === value })}
          disabled={disabled}
          onPress={() => onPress(key)}
          style={styles.entry}
        >
          <Icon name={icon} size={24} color={colorOf(key)} />
          <Text preset="App/Caption/12 - Regular" color={colorOf(key)} text={title} />
        </Pressable>
      ))}
    </Footer>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.background.primary,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  entry: { ...commonStyle.center, flex: 1, gap: 2, minHeight: 56 },
})
