/*
 * Draws a row as wide as the screen setting with one button in it. secondaryMode decides over the
 * background, the default text colour and whether a press counts; disable and isLoading work
 * independently of it. The same component is exported by itself and inside Render.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Loading } from '@/kit/states/Loading'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type ButtonAcceptProps = {
  title?: string
  onPress?: () => void
  /**
   * Also halves the opacity, which secondaryMode does not do.
   */
  disable?: boolean
  /** Grey, and not to be pressed. */
  secondaryMode?: boolean
  /**
   * Has no effect in secondaryMode; an empty text counts as none and gives blueSky.
   */
  bgColor?: string
  /**
   * Colours the title and the loading sign alike. A colour given here also holds in secondaryMode,
   * since that changes just the default.
   */
  color?: string
  /** Takes the shadow away. */
  isShadow?: boolean
  /** It can still be pressed then, unless `disable` says otherwise. */
  isLoading?: boolean
  viewLeft?: ReactNode
  viewRight?: ReactNode
  styleView?: StyleProp<ViewStyle>
  /**
   * Applied last, so it can override the background, the opacity and the shadow.
   */
  styleBT?: StyleProp<ViewStyle>
  /**
   * Cannot bring the title back during loading, because the style that hides it comes later.
   */
  styleTitle?: StyleProp<TextStyle>
}

/** The wide button at the bottom of an older screen. */
export const ButtonAccept = ({
  title = 'Đồng ý',
  onPress,
  disable = false,
  secondaryMode,
  bgColor,
  color = secondaryMode ? settingApp.colorTextPrimary : settingApp.white,
  isShadow,
  isLoading,
  viewLeft,
  viewRight,
  styleView,
  styleBT,
  styleTitle,
}: ButtonAcceptProps) => (
  <View style={[styles.place, styleView]}>
    <Pressable
      onPress={onPress}
      disabled={disable || secondaryMode}
      style={[
        styles.button,
        { backgroundColor: secondaryMode ? settingApp.lineColor : bgColor || settingApp.blueSky },
        disable && { opacity: 0.5 },
        !isShadow && settingApp.shadow_Top,
        styleBT,
      ]}
    >
      {viewLeft}
      <Text color={color} style={[styles.title, styleTitle, isLoading && styles.unseen]} text={title} />
      {viewRight}
      {isLoading && <Loading activityColor={color} />}
    </Pressable>
  </View>
)

/** How most screens name it: `<Render.ButtonAccept />`. */
export const Render = { ButtonAccept }

/**
 * unseen hides the title by opacity instead of removing it, so the title keeps its room while
 * loading.
 */
const styles = StyleSheet.create({
  place: { ...commonStyle.center, width: settingApp.width, height: 60 },
  button: { ...commonStyle.flexRowCenter, width: settingApp.width_30, height: 44, borderRadius: 4 },
  unseen: { opacity: 0 },
  title: { marginHorizontal: 8, fontSize: settingApp.isTablet ? 18 : settingApp.txt_16, fontWeight: '500' },
})
