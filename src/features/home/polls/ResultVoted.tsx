import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { AvatarCustom } from '@/kit/people/AvatarDefault'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { countVoters, percentOf } from './pollRules'
import type { PollState } from './usePoll'

const shownVoters = 2

/** How many chose each option, and who. */
export function ResultVoted({ poll, chosen }: PollState) {
  const total = countVoters(poll)
  return (
    <View style={styles.content}>
      {poll.items.map(({ code, name, participantZeniIds, participantUsers }, index) => {
        const count = participantZeniIds.length
        const isOwn = chosen.includes(code)
        return (
          <View key={code ?? index} style={styles.option}>
            <View style={styles.line}>
              <Text style={[styles.name, isOwn && styles.own]} text={name} />
              {isOwn && <Icon name="check" size={16} color={settingApp.purple} aria-label="Bạn đã chọn" />}
            </View>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${total ? (count / total) * 100 : 0}%` }]} />
            </View>
            <View style={styles.line}>
              <Text
                preset="App/Caption/12 - Regular"
                color={colors.text.secondary}
                style={[styles.percent, commonStyle.evenDigits]}
                text={`${percentOf(count, total)}%`}
              />
              {!poll.settings.includes('IsHideUserVoters') && (
                <>
                  {participantUsers.slice(0, shownVoters).map(({ zeniId, fullName }) => (
                    <AvatarCustom
                      key={zeniId}
                      userInfo={{ name: fullName, picture: getAvatarDefault(zeniId) }}
                      size={24}
                    />
                  ))}
                  {count > shownVoters && (
                    <View style={styles.more}>
                      <Text preset="App/Caption/10 - Semi Bold" text={`+${count - shownVoters}`} />
                    </View>
                  )}
                </>
              )}
            </View>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  option: { gap: 4 },
  line: { ...commonStyle.rowCenter, gap: 4, minHeight: 24 },
  name: { flexShrink: 1 },
  percent: { flex: 1 },
  own: { fontWeight: '600' },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.background.tertiary },
  bar: { height: 8, borderRadius: 4, backgroundColor: settingApp.purple },
  more: {
    ...commonStyle.center,
    minWidth: 24,
    height: 24,
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: colors.gray30,
  },
})
