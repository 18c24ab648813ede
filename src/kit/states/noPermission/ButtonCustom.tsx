import { Pressable, type PressableProps } from '../../buttons/Pressable'

type ButtonCustomProps = Pick<PressableProps, 'onPress' | 'disabled' | 'style' | 'children'>

/** Can be pressed and has no look of its own. */
export const ButtonCustom = (props: ButtonCustomProps) => <Pressable {...props} />
