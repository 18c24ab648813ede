import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { removeAccents } from '@/core/text/foldText'
import { Pressable } from '@/kit/buttons/Pressable'
import { ProfileEmployee } from '@/kit/people/ProfileEmployee'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { getAvatar, getAvatarDefault } from '@/services/avatars'
import { type Generation, type Suggestion, useSuggestions } from './useSuggestions'

type SuggestionPanelProps = {
  /** Nothing while no mention is being typed. */
  keyword: string | undefined
  generation: Generation
  onPick: (person: Suggestion) => void
}

/** The colleagues to choose from while a mention is being typed. */
export function SuggestionPanel({ keyword, generation, onPick }: SuggestionPanelProps) {
  const { suggestions, isLoading } = useSuggestions(keyword, generation)
  const isOlder = generation === 'older'
  const { keyboardHeight } = useKeyboard()
  if (keyword === undefined) return null
  if (isLoading) {
    return (
      <View style={styles.note}>
        <ActivityIndicator size={isOlder ? 'small' : 24} color={colors.blue} />
        {!isOlder && <Text color={colors.text.tertiary} style={styles.words} text={`Đang tìm kết quả '${keyword}'`} />}
      </View>
    )
  }
  if (!suggestions.length) {
    return isOlder ? <Text color={colors.text.tertiary} style={styles.note} text="Không tìm thấy nhân viên" /> : null
  }
  const shown = suggestions.filter(({ name }) => !isOlder || removeAccents(name).includes(removeAccents(keyword)))
  return (
    <ScrollView
      nestedScrollEnabled
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      style={[styles.list, { maxHeight: (dimensions.height - keyboardHeight) * (isOlder ? 0.4 : 0.28) }]}
    >
      {shown.map(person => (
        <Pressable key={person.key} onPress={() => onPick(person)} style={styles.row}>
          <ProfileEmployee
            zeniId={person.zeniId}
            fullName={person.fullName}
            textTitleStyle={styles.name}
            {...(isOlder
              ? {
                  size: 36,
                  getAvatar: getAvatarDefault,
                  jobtitleName: [person.jobtitleName, person.departmentName].filter(Boolean).join(' - '),
                }
              : {
                  size: 40,
                  getAvatar,
                  jobtitleName: [person.userId, person.jobtitleName].filter(Boolean).join(' · '),
                })}
            arrayKeySub={['jobtitleName']}
          />
        </Pressable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  note: { ...commonStyle.rowCenter, gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  words: { flex: 1 },
  row: { paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1, borderColor: colors.separator.opaque },
  name: { fontSize: 14, lineHeight: 22 },
})
