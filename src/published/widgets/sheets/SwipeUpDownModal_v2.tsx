/*
 * Shows a title, the caller's children and a confirming button on a `SwipeSheet`, with a drawn
 * handle above it in place of the sheet's own. Two heights are at work: the sheet's, which `top`
 * can shorten, and the one the body is measured by, which `top` leaves alone.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { SwipeSheet } from './SwipeSheet'

type SwipeUpDownModalV2Props = {
  isShow?: boolean
  handleClose: () => void
  /** In `height`, `top` and `paddingHead`, 0 stands for "not given". */
  height?: number
  /** The sheet keeps its height: a lower top edge pushes its end off the screen. */
  top?: number
  /**
   * Labels the sheet as well, so it matters even with `isHideTitle`.
   */
  title?: string
  isHideTitle?: boolean
  /**
   * Padding around the title, otherwise 20. `styleHead` comes after it and can override it.
   */
  paddingHead?: number
  styleHead?: StyleProp<ViewStyle>
  marginBody?: number
  children?: ReactNode
  /** Between the body and the button. */
  btnTop?: ReactNode
  isHiddenBtnAction?: boolean
  /**
   * The button calls nothing else, so closing the sheet afterwards is up to the caller.
   */
  handleConfirm?: () => void
  backgroundBtnAction?: string
  colorBtnAction?: string
  backgroundColor?: string
  animateModal?: boolean
}

export function SwipeUpDownModal_v2({
  isShow = false,
  handleClose,
  height: givenHeight,
  top,
  title,
  isHideTitle,
  paddingHead,
  styleHead,
  marginBody = 15,
  children,
  btnTop,
  isHiddenBtnAction,
  handleConfirm,
  backgroundBtnAction = '#2979FF',
  colorBtnAction = '#FFFFFF',
  backgroundColor = settingApp.white,
}: SwipeUpDownModalV2Props) {
  // With `||`, a height of 0 falls back to half the screen as well. On a screen 800 high that
  // gives 400, of which the children get 250 and the rest is left for what surrounds them. With
  // `top` at 500 only 300 of the sheet shows, yet the children keep their 250.
  const height = givenHeight || settingApp.height / 2
  return (
    <SwipeSheet
      isOpen={isShow}
      onClose={handleClose}
      label={title}
      height={top ? settingApp.height - top : height}
      hasHandle={false}
      above={<View style={styles.handle}>{Svg_v2.iconHeaderdBar()}</View>}
      style={[styles.sheet, { backgroundColor }]}
    >
      <View style={{ margin: marginBody }}>
        {!isHideTitle && (
          <View style={[{ padding: paddingHead || 20 }, styleHead]}>
            <Text role="heading" style={styles.title} text={title} />
          </View>
        )}
        <View style={{ height: height - 150 }}>{children}</View>
        {btnTop}
        {!isHiddenBtnAction && (
          <Pressable onPress={handleConfirm} style={[styles.button, { backgroundColor: backgroundBtnAction }]}>
            <Text style={styles.label} color={colorBtnAction} text="Xác nhận" />
          </Pressable>
        )}
      </View>
    </SwipeSheet>
  )
}

/**
 * The radius of 16 replaces the 20 that `SwipeSheet` sets, because the style passed in comes last
 * there.
 */
const styles = StyleSheet.create({
  handle: { alignItems: 'center', paddingVertical: 12 },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  title: { fontSize: settingApp.txt_16, fontWeight: 'bold' },
  button: { ...commonStyle.center, height: 48, borderRadius: 4 },
  label: { fontSize: settingApp.txt_18, textAlign: 'center' },
})
