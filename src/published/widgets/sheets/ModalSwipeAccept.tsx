/*
 * Puts the caller's children on a `SwipeSheet`, under an optional bar with a title and up to two
 * text buttons. Visibility, content and what the buttons do all come from the caller; the one
 * thing kept here is the height of the first render. Neither button closes the sheet by itself, so
 * their handlers have to see to that.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { TopBar } from '@/kit/page/TopBar'
import { settingApp } from '@/kit/settingApp'
import { SwipeSheet } from './SwipeSheet'

type ModalSwipeAcceptProps = {
  visibleModal?: boolean
  close: () => void
  height?: number
  /** Without it the sheet keeps the height it was first given. */
  isChangeWithHeight?: boolean
  /** The children draw a title row of their own at the very top. */
  noHeaderSpace?: boolean
  noPaddingContainer?: boolean
  isShowHeader?: boolean
  /**
   * Also labels the sheet, even while `isShowHeader` is off.
   */
  headerTitle?: string
  /**
   * This button and the finishing one stand inside the header, so neither shows without
   * `isShowHeader`.
   */
  isShowBtnRight?: boolean
  textBtnRight?: string
  onPressBtnRight?: () => void
  isShowBtnFinish?: boolean
  onFinish?: () => void
  children?: ReactNode
}

export function ModalSwipeAccept({
  visibleModal = false,
  close,
  height = settingApp.width + 50,
  isChangeWithHeight,
  noHeaderSpace,
  noPaddingContainer,
  isShowHeader,
  headerTitle,
  isShowBtnRight,
  textBtnRight,
  onPressBtnRight,
  isShowBtnFinish,
  onFinish,
  children,
}: ModalSwipeAcceptProps) {
  // `useState` heeds its argument on the first render only. Mounted with 300 and later given 500,
  // the sheet stays at 300 unless `isChangeWithHeight` is set.
  const [firstHeight] = useState(height)
  return (
    <SwipeSheet
      isOpen={visibleModal}
      onClose={close}
      label={headerTitle}
      height={isChangeWithHeight ? height : firstHeight}
      hasHandle={!noHeaderSpace}
    >
      <View style={[styles.content, noPaddingContainer && styles.wide, noHeaderSpace && styles.high]}>
        {isShowHeader && (
          <TopBar
            side={80}
            title={headerTitle}
            right={
              <>
                {isShowBtnRight && (
                  <Button
                    text={textBtnRight}
                    size="40"
                    hierarchy="link-color"
                    onPress={onPressBtnRight}
                    style={styles.button}
                  />
                )}
                {isShowBtnFinish && (
                  <Button text="Xong" size="40" hierarchy="link-color" onPress={onFinish} style={styles.button} />
                )}
              </>
            }
          />
        )}
        {children}
      </View>
    </SwipeSheet>
  )
}

/**
 * `wide` and `high` follow `content` in the style array and each override one value of it, so both
 * can apply at once.
 */
const styles = StyleSheet.create({
  content: { flex: 1, marginTop: 16, paddingHorizontal: 15 },
  wide: { paddingHorizontal: 0 },
  high: { marginTop: 0 },
  button: { paddingHorizontal: 4 },
})
