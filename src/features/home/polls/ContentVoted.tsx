import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Input } from '@/kit/fields/Input'
import { useOnceDrawn } from '@/kit/fields/useOnceDrawn'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { letterAt } from './pollRules'
import type { PollState } from './usePoll'

const disabledFill = '#D9DCE1'

/** The options to choose from. Whoever made the poll can add more. */
export function ContentVoted(state: PollState) {
  const { poll, isVoted, isEnded, isMultiple, isCreator, chosen, choose, vote } = state
  const { newOption, setNewOption, addOption } = state
  const isOpen = !isVoted && !isEnded
  const canAdd = isCreator && !isEnded
  // A tick right before it counts, also where both taps had to wait for a busy phone.
  const send = useOnceDrawn(() => chosen.length && vote(chosen))
  return (
    <View role={isMultiple ? 'group' : 'radiogroup'} style={styles.content}>
      {poll.items.map(({ code, name }, index) => {
        const isChosen = chosen.includes(code)
        return (
          <Pressable
            key={code ?? index}
            role={isMultiple ? 'checkbox' : 'radio'}
            aria-checked={isChosen}
            disabled={!isOpen || vote.isBusy}
            onPress={() => choose(code)}
            style={[styles.row, isChosen && styles.chosen]}
          >
            <Badge isChosen={isChosen}>
              {!isChosen ? (
                letterAt(index)
              ) : vote.isBusy ? (
                <ActivityIndicator size={16} color={colors.baseWhite} />
              ) : (
                Svg_v2.icon_option_check()
              )}
            </Badge>
            <Text color={isChosen ? colors.text.white : undefined} style={styles.text} text={name} />
          </Pressable>
        )
      })}
      {canAdd && (
        <View style={styles.row}>
          <Badge>{letterAt(poll.items.length)}</Badge>
          <Input
            wraps
            aria-label="Thêm lựa chọn thăm dò ý kiến"
            placeholder="Thêm lựa chọn thăm dò ý kiến"
            value={newOption}
            onChangeText={setNewOption}
            style={styles.text}
          />
          {!!newOption && (
            <Pressable aria-label="Xoá" onPress={() => setNewOption('')}>
              {Svg_v2.icon_clear_input()}
            </Pressable>
          )}
        </View>
      )}
      {((isMultiple && isOpen) || canAdd) && (
        <View style={styles.buttons}>
          {isMultiple && isOpen && (
            <ActionButton
              text="Bình chọn"
              isOn={chosen.length > 0}
              offColor={settingApp.colorTextDisable}
              isBusy={vote.isBusy}
              onPress={() => send()}
            />
          )}
          {canAdd && (
            <ActionButton text="Cập nhật" isOn={!!newOption.trim()} isBusy={addOption.isBusy} onPress={addOption} />
          )}
        </View>
      )}
    </View>
  )
}

type ActionButtonProps = { text: string; isOn: boolean; offColor?: string; isBusy: boolean; onPress: () => void }

const ActionButton = ({ text, isOn, offColor = colors.baseWhite, isBusy, onPress }: ActionButtonProps) => (
  <Button
    size="40"
    disabled={!isOn}
    isLoading={isBusy}
    onPress={onPress}
    style={[styles.button, { backgroundColor: isOn ? settingApp.blueSky : disabledFill }]}
  >
    <Text preset="App/Body/14 - Semi Bold" color={isOn ? colors.baseWhite : offColor} text={text} />
  </Button>
)

const Badge = ({ isChosen, children }: { isChosen?: boolean; children: ReactNode }) => (
  <View style={[styles.badge, isChosen && styles.ticked]}>
    {typeof children === 'string' ? (
      <Text preset="App/Caption/12 - Semi Bold" color={colors.text.secondary} text={children} />
    ) : (
      children
    )}
  </View>
)

const styles = StyleSheet.create({
  content: { gap: 8 },
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: borderRadius.input,
    borderColor: disabledFill,
    backgroundColor: colors.background.primary,
  },
  chosen: { borderColor: settingApp.purple, backgroundColor: settingApp.purple },
  badge: {
    ...commonStyle.center,
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: colors.background.tertiary,
  },
  ticked: { backgroundColor: 'rgba(255, 255, 255, 0.24)' },
  text: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
})
