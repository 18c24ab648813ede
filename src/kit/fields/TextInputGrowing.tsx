import { Input, type InputProps } from './Input'

type TextInputGrowingProps = InputProps & {
  minHeight?: number
  alignVerticalIOS?: 'top' | 'center' | 'bottom'
}

/** A field that is as high as its text. */
export const TextInputGrowing = ({ minHeight, alignVerticalIOS = 'top', style, ...rest }: TextInputGrowingProps) => (
  <Input {...rest} multiline style={[{ minHeight, textAlignVertical: alignVerticalIOS }, style]} />
)
