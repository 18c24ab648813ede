import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { settingApp } from '@/kit/settingApp'
import { SwipeSheet } from './SwipeSheet'

type SwipeUpDownModalProps = {
  modalVisible?: boolean
  onClose?: () => void
  ContentModal?: ReactNode
  /** Its `height`, or else its `top`, says how far the sheet reaches up. */
  ContentModalStyle?: StyleProp<ViewStyle>
  /** Drawn from the top of the screen down to the sheet. */
  HeaderContent?: ReactNode
  /** Its colour is the shade over the page. */
  MainContainerModal?: StyleProp<ViewStyle>
  /** Pulling the content leaves the sheet where it is. */
  DisableHandAnimation?: boolean
  // Passed by every caller, always with these values.
  PressToanimate?: boolean
  duration?: 300
}

/** The sheet of the older screens. New ones use the kit's `Sheet`. */
export function SwipeUpDownModal({
  modalVisible = false,
  onClose = () => {},
  ContentModal,
  ContentModalStyle,
  HeaderContent,
  MainContainerModal,
  DisableHandAnimation,
}: SwipeUpDownModalProps) {
  const { top, height, ...look } = StyleSheet.flatten(ContentModalStyle) ?? {}
  const visible = Number(height ?? settingApp.height - Number(top ?? settingApp.height / 2))
  const shade = StyleSheet.flatten(MainContainerModal)?.backgroundColor
  return (
    <SwipeSheet
      isOpen={modalVisible}
      onClose={onClose}
      height={visible}
      pull={DisableHandAnimation ? 'top' : 'anywhere'}
      hasHandle={!HeaderContent}
      above={HeaderContent && <View style={{ height: settingApp.height - visible }}>{HeaderContent}</View>}
      {...(typeof shade === 'string' && { shadeColor: shade })}
      style={look}
    >
      {ContentModal}
    </SwipeSheet>
  )
}
