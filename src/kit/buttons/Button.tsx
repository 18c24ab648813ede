import { type ComponentType, type ReactNode, useContext } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text, type TextProps } from '../text/Text'
import { commonStyle, topShadow } from '../tokens'
import * as looks from './buttonLooks'
import { IsInFooter, useLastPress } from './lastPress'
import { Pressable, type PressableProps } from './Pressable'

type Accessory = ComponentType<{ style: ViewStyle; pressableState: boolean }>

export type ButtonProps = Omit<PressableProps, 'children'> &
  Pick<TextProps, 'text' | 'tx' | 'txOptions'> & {
    children?: ReactNode
    textNumberOfline?: number
    hierarchy?: looks.ButtonHierarchy
    size?: looks.ButtonSize
    destructive?: boolean
    isLoading?: boolean
    /** Stands in place of the label. Give an `aria-label` then. */
    icon?: ReactNode
    LeftAccessory?: Accessory
    RightAccessory?: Accessory
    /** On a grey surface: a shadow in place of the border. */
    inSecondary?: boolean
    textStyle?: StyleProp<TextStyle>
    pressedTextStyle?: StyleProp<TextStyle>
  }

/** `<Button text="Lưu" onPress={save} isLoading={save.isBusy} />`: one "primary" on a screen, named after what it does. */
export function Button({
  text,
  tx,
  txOptions,
  children,
  textNumberOfline,
  hierarchy = 'primary',
  size = '48',
  destructive,
  disabled,
  isLoading,
  icon,
  LeftAccessory,
  RightAccessory,
  inSecondary,
  style,
  pressedStyle,
  textStyle,
  pressedTextStyle,
  onPress,
  ...rest
}: ButtonProps) {
  const isMain = useContext(IsInFooter) && hierarchy === 'primary'
  const press = useLastPress(onPress, isMain, disabled || isLoading, text)
  const isRed = destructive && !isLoading
  const isOff = disabled && !isLoading
  const box = isOff ? looks.$viewDisabledPresets : isRed ? looks.$viewPresetsDestructive : looks.$viewPresets
  const label = isOff ? looks.$textDisablePresets : isRed ? looks.$textPresetsDestructive : looks.$textPresets
  const pressedBox = isRed ? looks.$pressedViewPresetsDestructive : looks.$pressedViewPresets
  const pressedLabel = isRed ? looks.$pressedTextPresetsDestructive : looks.$pressedTextPresets
  const hasBorder = hierarchy === 'secondary-gray' || hierarchy === 'secondary-color'

  return (
    <Pressable
      aria-busy={isLoading}
      {...rest}
      onPress={press}
      disabled={disabled || isLoading}
      style={[
        (icon ? looks.$baseViewStyleButtonLoading : looks.$baseViewStyleSize)[size],
        box[hierarchy],
        inSecondary ? topShadow.sm : hasBorder && styles.border,
        style,
      ]}
      pressedStyle={[pressedBox[hierarchy], pressedStyle]}
    >
      {({ pressed }) => {
        const content = (
          <>
            {LeftAccessory && <LeftAccessory style={looks.$leftAccessoryStyle} pressableState={pressed} />}
            {icon || (
              <Text
                text={text}
                tx={tx}
                txOptions={txOptions}
                numberOfLines={textNumberOfline}
                style={[
                  looks.$baseTextStyleSize[size],
                  label[hierarchy],
                  textStyle,
                  pressed && [pressedLabel[hierarchy], pressedTextStyle],
                  isOff && label[hierarchy],
                ]}
              >
                {children}
              </Text>
            )}
            {RightAccessory && <RightAccessory style={looks.$rightAccessoryStyle} pressableState={pressed} />}
          </>
        )
        if (!isLoading) return content
        // The unseen label keeps the button as wide as it was.
        return (
          <>
            <View style={styles.unseen}>{content}</View>
            <ActivityIndicator
              size={20}
              color={looks.$activityIndicator[hierarchy].color}
              style={StyleSheet.absoluteFill}
            />
          </>
        )
      }}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  border: { borderWidth: 1 },
  unseen: { ...commonStyle.rowCenter, gap: 8, opacity: 0 },
})
