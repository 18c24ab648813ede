/*
 * Draws one row in a list of notifications, with the icon of its module, the texts and the time.
 * Whether it has been read is decided outside and arrives as `isRead`. A press only calls
 * `onPress`, so the row looks the same until its props change.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { NotificationEntry } from '@/services/ic/notificationCentre'
import { sentAt } from './sentAt'
import { iconOf } from './tabs'

type ItemProps = { item: NotificationEntry; isRead: boolean; onPress: () => void }

/**
 * An unread entry has another icon colour and a dot with a label, so the difference doesn't rest
 * on colour alone. `data` may be missing, and `iconOf` is then asked with undefined. Without
 * `content` its line is left out, along with the gap it would take.
 */
export const Item = ({ item: { title, content, createdAt, data }, isRead, onPress }: ItemProps) => (
  <Pressable onPress={onPress} style={styles.row}>
    <Icon
      name={iconOf(data?.module)}
      size={20}
      color={isRead ? settingApp.colorTextSecondary : settingApp.blue500}
      containerStyle={styles.icon}
    />
    <View style={styles.content}>
      <View style={styles.texts}>
        <Text style={styles.title} text={title} />
        {!!content && <Text color={colors.text.secondary} text={content} />}
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={sentAt(createdAt)} />
      </View>
      {!isRead && <View role="img" aria-label="Chưa đọc" style={styles.dot} />}
    </View>
  </Pressable>
)

/**
 * The separator belongs to `content`, so it begins to the right of the icon. The icon's top
 * padding keeps it near the title however long the texts grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, minHeight: 60, paddingLeft: 16 },
  icon: { paddingTop: 13 },
  content: {
    ...commonStyle.rowCenter,
    flex: 1,
    gap: 12,
    paddingVertical: 12,
    paddingRight: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontWeight: '500' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: settingApp.blueSky },
})
