import { useRef, useState } from 'react'
import { Platform, StyleSheet, type TextInputInstance, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { toggled } from '@/core/toggled'
import { useParentAhead } from '@/core/useAhead'
import { Pressable } from '@/kit/buttons/Pressable'
import { NoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Input } from '@/kit/fields/Input'
import { useTypedText } from '@/kit/fields/useTypedText'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { SearchEntity } from '@/services/hr/structure'
import type { MailOrgSetting } from '@/services/ic/mailSending'
import { RecipientResults } from './RecipientResults'
import { fromTree, isSameRecipient, type PickedRecipient, withAdded } from './recipients'

type SenToUserProps = {
  title: string
  list: PickedRecipient[]
  onChange: (list: PickedRecipient[]) => void
  /** The text that is being searched for; its results stand under the line. */
  search: string
  onSearch: (text: string) => void
  /** Hears at once whether a name is being typed; the search waits for a pause. */
  onTyping: (isTyping: boolean) => void
  setting?: MailOrgSetting
}

/** In a browser a press would take the focus out of the input, and with it the chip that is being pressed. */
const keepsFocus = Platform.OS === 'web' && { onMouseDown: (event: Event) => event.preventDefault() }

/** One address line of a mail: who is chosen, a search for more, and the way into the company's tree. */
export function SenToUser({ title, list, onChange, search, onSearch, onTyping, setting }: SenToUserProps) {
  const input = useRef<TextInputInstance>(null)
  const [isFocused, setIsFocused] = useState(false)
  const { text, type, flush } = useTypedText(search, onSearch, 500)
  const write = (next: string) => {
    type(next)
    onTyping(!!next.trim())
  }

  const [change, latest] = useParentAhead(list, onChange)

  // A key that is held to clear the text must not go on to clear the recipients.
  const clearedAt = useRef(0)
  const onBackspace = () => {
    if (text || Date.now() - clearedAt.current < 500) clearedAt.current = Date.now()
    else change(latest.current.slice(0, -1))
  }

  const check_PushItem = (entry: PickedRecipient) => {
    change(toggled(latest.current, entry, isSameRecipient))
    write('')
    flush()
    if (!entry.isOutside) input.current?.focus()
  }
  const addFromTree = (entities: SearchEntity[]) => {
    const found = entities.flatMap(fromTree)
    change(withAdded(latest.current, found))
    if (found.length < entities.length) ToastShow('error', 'Chỉ gửi được cho nhân viên, phòng ban hoặc chức danh.')
  }
  const openTree = () =>
    open('TreeCompany', {
      label: 'Thêm người nhận',
      isMultiple: true,
      takesWholeDepartments: true,
      isHideJobPosition: true,
      isHideWorkLocation: true,
      onChange: addFromTree,
    })

  const isFolded = !isFocused && !text && list.length > 0
  return (
    <>
      <View style={styles.line}>
        <Text color={colors.text.tertiary} style={styles.title} text={title} />
        <View style={styles.entries}>
          {!isFolded &&
            list.map((entry, place) => (
              <View key={place} {...keepsFocus} style={styles.chip}>
                <NoSecondTap />
                <Text
                  preset="App/Caption/12 - Regular"
                  color={colors.text.accent}
                  numberOfLines={1}
                  style={styles.label}
                  text={entry.label}
                />
                <Pressable
                  aria-label={`Bỏ ${entry.label}`}
                  onPress={() => change(latest.current.filter(one => one !== entry))}
                  style={styles.remove}
                >
                  <SvgCP.icon_clear_user />
                </Pressable>
              </View>
            ))}
          <Input
            ref={input}
            aria-label={title}
            value={text}
            onChangeText={write}
            onSubmitEditing={flush}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Backspace' && onBackspace()}
            autoCapitalize="none"
            autoCorrect={false}
            submitBehavior="submit"
            style={styles.input}
          />
          {isFolded && (
            <View style={styles.names}>
              <Text numberOfLines={1} text={list.map(entry => entry.label).join(', ')} />
            </View>
          )}
        </View>
        <BarButton icon="plus_circle" color={colors.blue} aria-label={`Thêm vào ${title}`} onPress={openTree} />
      </View>
      {!!search.trim() && (
        <View {...keepsFocus}>
          <RecipientResults search={search} setting={setting} chosen={list} onPick={check_PushItem} />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: 4,
    paddingLeft: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  title: { minWidth: 36, paddingTop: 13 },
  entries: { ...commonStyle.rowCenter, flex: 1, flexWrap: 'wrap', gap: 6, paddingVertical: 8 },
  chip: {
    ...commonStyle.rowCenter,
    maxWidth: '100%',
    paddingLeft: 12,
    borderRadius: 16,
    backgroundColor: colors.blue10,
  },
  label: { flexShrink: 1 },
  remove: { ...commonStyle.center, width: 32, height: 32 },
  input: { flexGrow: 1, flexBasis: 60, minWidth: 60, minHeight: 32 },
  // Over the empty input, which a tap still reaches.
  names: { position: 'absolute', inset: 0, justifyContent: 'center', pointerEvents: 'none' },
})
