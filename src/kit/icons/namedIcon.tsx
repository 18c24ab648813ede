import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from '../buttons/Pressable'
import { Labelled } from './Labelled'
import type { DrawIcon, Size } from './picture'

type NamedIconProps<Name extends string> = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'aria-label'> & {
  /** Without a name, or with one that the table lacks, the container stays empty. */
  name: Name | undefined
  size?: Size
  color?: ColorValue
  containerStyle?: StyleProp<ViewStyle>
  /** Not used: the container has `containerStyle`. */
  style?: unknown
} & ({ onPress?: undefined; 'aria-label'?: string } | { onPress: PressableProps['onPress']; 'aria-label': string })

/** A component that draws the icons of a table by their names. One that can be pressed has to say what for. */
export const namedIcon =
  <Name extends string>(icons: Readonly<Record<Name, DrawIcon>>, usualSize?: number) =>
  ({ name, size = usualSize, color, containerStyle, style, ...rest }: NamedIconProps<Name>) => {
    const Container = (rest.onPress ? Pressable : rest['aria-label'] ? Labelled : View) as typeof Pressable
    return (
      <Container {...rest} style={containerStyle}>
        {icons[name as Name]?.(size, color)}
      </Container>
    )
  }
