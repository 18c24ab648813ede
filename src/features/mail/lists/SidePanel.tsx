/*
 * A panel over the mail screen, sliding in from the right, that lists the fixed mailboxes and then
 * the user's labels. The mailboxes come from `mailboxLooks`, the labels from `useLabels` with
 * states for loading and failure. Choosing an entry closes the panel and then either hands the
 * mailbox to `onShow` or opens a label screen. The parent mounts the panel only while it is open,
 * so the slide plays on each opening.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Motion } from '@/kit/Motion'
import { BarButton } from '@/kit/page/TopBar'
import { Overlay } from '@/kit/sheets/Overlay'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { open } from '@/navigation/navigate'
import type { MailboxKey } from '@/services/ic/mail'
import { type Mailbox, mailboxOf, mailboxOfLabel } from '../mailboxes'
import { checkColor_Lable } from '../shared/Utils_mail'
import { useLabels } from '../shared/useLabels'
import { entryTitleOf, mailboxLooks } from './looks'
import { UnreadCount } from './MailboxTabs'

/**
 * The panel sits at the right edge, so a positive offset starts it further out on that side.
 */
const sliding = { '0%': { transform: [{ translateX: 320 }] }, '100%': { transform: [{ translateX: 0 }] } }

type SidePanelProps = { active: MailboxKey; onShow: (mailbox: Mailbox) => void; onClose: () => void }

/** All mailboxes and labels. */
export function SidePanel({ active, onShow, onClose }: SidePanelProps) {
  const insets = useInsets()
  const labels = useLabels()
  // Returns a handler rather than acting at once. The panel is closed before the move, so it isn't
  // left open over the mailbox or behind a new screen.
  const closeAnd = (go: () => void) => () => {
    onClose()
    go()
  }
  // Gives an entry its highlight and its tap together. Names are compared, so a label's entry
  // lights up even if the objects differ.
  const leadingTo = (mailbox: Mailbox) => ({
    isActive: mailbox.name === active,
    onPress: closeAnd(() => onShow(mailbox)),
  })
  // A failed load shows an entry that retries without closing the panel, and a load with no value
  // yet shows a skeleton. Labels are drawn whenever there is a value, even beside a failure. An
  // empty array counts as a value, so it ends the skeleton and adds no rows. The bottom padding is
  // the larger of 12 and the inset: 34 stays 34, 0 becomes 12.
  return (
    <Overlay label="Các hộp thư" onClose={onClose} onPressOutside={onClose}>
      <Motion frames={sliding} duration={220} style={[styles.panel, { paddingTop: insets.top }]}>
        <View style={styles.head}>
          <Text role="heading" preset="App/Heading/H2" text="Hộp thư" />
          <BarButton icon="x_close" aria-label="Đóng" onPress={onClose} />
        </View>
        <ScrollView contentContainerStyle={{ paddingBottom: Math.max(12, insets.bottom) }}>
          {Object.entries(mailboxLooks).map(([name, { icon }]) => (
            <Entry key={name} icon={icon} title={entryTitleOf(name)} {...leadingTo(mailboxOf(name))}>
              {name === 'inbox?' && <UnreadCount />}
            </Entry>
          ))}
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} style={styles.section} text="Nhãn" />
          {labels.failure ? (
            <Entry icon="refresh_cw_01" title="Chưa tải được nhãn. Thử lại" onPress={labels.reload} />
          ) : (
            !labels.value && (
              <View aria-busy aria-label="Đang tải" style={styles.entry}>
                <Skeleton w={160} h={12} rounded={6} />
              </View>
            )
          )}
          {labels.value?.map(label => (
            <Entry
              key={label.id}
              icon="tag_fill"
              color={checkColor_Lable(label.color).color}
              title={label.label || '--'}
              {...leadingTo(mailboxOfLabel(label))}
            />
          ))}
          <Entry icon="plus" title={entryTitleOf('lable?')} onPress={closeAnd(() => open('CreateLabel'))} />
          <Entry icon="settings_01" title="Quản lý nhãn" onPress={closeAnd(() => open('ListLabel'))} />
        </ScrollView>
      </Motion>
    </Overlay>
  )
}

type EntryProps = {
  icon: IconName
  /**
   * Colours the icon only; the title keeps the ink of its active or inactive state.
   */
  color?: string
  title: string
  /**
   * Left out by entries that lead to no mailbox, such as retry and label management, which are
   * then never highlighted.
   */
  isActive?: boolean
  onPress: () => void
  /**
   * Drawn after the title, at the end of the row; the inbox puts its unread count here.
   */
  children?: ReactNode
}

function Entry({ icon, color, title, isActive, onPress, children }: EntryProps) {
  const ink = isActive ? colors.text.accent : colors.text.secondary
  const preset = isActive ? 'App/Body/14 - Semi Bold' : 'App/Body/14 - Regular'
  return (
    <Pressable onPress={onPress} style={[styles.entry, isActive && styles.active]}>
      <Icon name={icon} size={22} color={color ?? ink} />
      <Text preset={preset} color={ink} numberOfLines={1} style={styles.title} text={title} />
      {children}
    </Pressable>
  )
}

/**
 * `entry` also wraps the loading skeleton, so the placeholder is as high as a label's row.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: '80%',
    backgroundColor: colors.background.primary,
  },
  head: { ...commonStyle.rowCenter, justifyContent: 'space-between', minHeight: 60, paddingLeft: 20 },
  section: {
    marginTop: 8,
    paddingTop: 16,
    paddingBottom: 4,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  entry: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 48,
    marginHorizontal: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  active: { backgroundColor: '#EAF2FF' },
  title: { flex: 1 },
})
