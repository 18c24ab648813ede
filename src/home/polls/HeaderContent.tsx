/*
 * Lays out a form's header from a cancel button, a title and a post button. It keeps no state: the
 * form gets both presses through its callbacks and decides itself when posting is disabled.
 */
import { Pressable } from '../../kit/Pressable'
import { settingApp } from '../../kit/settingApp'
import { Text } from '../../kit/Text'
import { HeaderBar } from '../../widgets/HeaderBar'

type HeaderContentProps = {
  title: string
  handleClose: () => void
  handleSubmit: () => void
  /**
   * Concerns the post button alone, so the form can still be cancelled. Left out, posting is
   * enabled.
   */
  disableSubmit?: boolean
}

/** The header of a form that is posted: what it is, and the ways out at both sides. */
export const HeaderContent = ({ title, handleClose, handleSubmit, disableSubmit }: HeaderContentProps) => (
  <HeaderBar
    height={45}
    side={72}
    left={<TextButton text="Hủy" onPress={handleClose} />}
    title={title}
    titleStyle={{ fontSize: 16, fontWeight: 'bold' }}
    right={<TextButton text="Đăng" onPress={handleSubmit} disabled={disableSubmit} />}
    style={settingApp.shadow}
  />
)

type TextButtonProps = { text: string; onPress: () => void; disabled?: boolean }

/**
 * One flag both blocks the press and greys the text, so the two can't disagree.
 */
const TextButton = ({ text, onPress, disabled }: TextButtonProps) => (
  <Pressable onPress={onPress} disabled={disabled} style={{ padding: 12 }}>
    <Text
      color={disabled ? settingApp.colorTextDisable : settingApp.blue500}
      style={{ fontSize: 16, fontWeight: '500' }}
      text={text}
    />
  </Pressable>
)
