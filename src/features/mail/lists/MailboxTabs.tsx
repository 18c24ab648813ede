/*
 * Draws the tabs for the inbox and the sent mails, and a heading when some other mailbox is shown.
 * The shown mailbox comes from the parent and a tap only reports back through `onShow`, so no
 * state is kept here. The unread number is read from the store by a component of its own, so a new
 * count doesn't need the tabs to be drawn again.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useAppState } from '@/store'
import { type Mailbox, mailboxOf } from '../mailboxes'
import { entryTitleOf, mailboxLooks } from './looks'

/**
 * The comparison gives false for 0, which React draws as nothing. 999 is written out, 1000 becomes
 * "999+".
 */
export function UnreadCount() {
  const count = useAppState(state => state.app.countMailNotSeen)
  return count > 0 && <Text style={styles.count} text={count > 999 ? '999+' : String(count)} />
}

/**
 * Built once, when the module loads, so the two objects stay the same across renders.
 */
const switches = ['inbox?', 'sent?'].map(mailboxOf)

/**
 * `onShow` is also called for the tab that is already active; the main screen answers that with a
 * reload. In the heading, a mailbox without an entry in `mailboxLooks` gets the 'tag' icon, and
 * 'storaged?' shows its entry title after its own.
 */
type MailboxTabsProps = { mailbox: Mailbox; disabled: boolean; onShow: (mailbox: Mailbox) => void }

/** The two mailboxes that are one tap away. Any other has its title under them. */
export const MailboxTabs = memo(({ mailbox, disabled, onShow }: MailboxTabsProps) => (
  <>
    <View role="tablist" style={[styles.tabs, disabled && styles.disabled]}>
      {switches.map(one => {
        // Compared by name, as the same mailbox may come as another object.
        const isActive = one.name === mailbox.name
        const color = isActive ? '#2979FF' : '#616161'
        return (
          <Pressable
            key={one.name}
            role="tab"
            aria-selected={isActive}
            disabled={disabled}
            onPress={() => onShow(one)}
            style={[styles.tab, isActive && styles.active]}
          >
            <Icon name={mailboxLooks[one.name]?.icon} size={20} color={color} />
            <Text preset="App/Body/14 - Semi Bold" color={isActive ? colors.text.accent : color} text={one.title} />
            {one.name === 'inbox?' && <UnreadCount />}
          </Pressable>
        )
      })}
    </View>
    {!switches.some(({ name }) => name === mailbox.name) && (
      <View style={styles.title}>
        <Icon name={mailboxLooks[mailbox.name]?.icon ?? 'tag'} size={20} color={colors.labels.secondary} />
        <Text role="heading" level={1} preset="App/Body/16 - Semi Bold" numberOfLines={1} style={styles.titleText}>
          {mailbox.name === 'storaged?' ? `${mailbox.title} · ${entryTitleOf(mailbox.name)}` : mailbox.title}
        </Text>
      </View>
    )}
  </>
))

/**
 * Each tab has a transparent bottom border of 2, so activating one changes its colour and not the
 * height.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  disabled: { opacity: 0.5 },
  tab: {
    ...commonStyle.rowCenter,
    flex: 1,
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  active: { borderBottomColor: '#2979FF' },
  count: {
    minWidth: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 18,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.baseWhite,
    backgroundColor: colors.red70,
  },
  title: { ...commonStyle.rowCenter, gap: 8, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4 },
  titleText: { flex: 1 },
})
