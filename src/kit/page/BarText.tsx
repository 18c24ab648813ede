import { useLastPress } from '../buttons/lastPress'
import { Pressable } from '../buttons/Pressable'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'
import { colors } from '../tokens'

type BarTextProps = {
  text: string
  onPress: () => void
  disabled?: boolean
  isDestructive?: boolean
  /** It takes what was chosen or typed, as "Xong" does. */
  isLast?: boolean
}

/** A word to press in a top bar: "Hủy", "Xong". */
export const BarText = ({ text, onPress, disabled, isDestructive, isLast }: BarTextProps) => (
  <Pressable
    onPress={useLastPress(onPress, isLast, disabled)}
    disabled={disabled}
    style={{ minWidth: 72, padding: 12, alignItems: 'center' }}
  >
    <Text
      color={disabled ? settingApp.colorTextDisable : isDestructive ? colors.red : settingApp.blue500}
      style={{ fontSize: 16, fontWeight: '500' }}
      text={text}
    />
  </Pressable>
)
