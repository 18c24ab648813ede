import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { shareWidth } from '../buttons/shareWidth'
import { colors } from '../tokens'
import { useInsets } from '../useInsets'
import { Footer } from './Footer'

/** What `Screen` draws of its `footer`; a tab with buttons of its own ends with it too. */
export function ScreenFooter({ children }: { children: ReactNode }) {
  const insets = useInsets()
  const { keyboardShown } = useKeyboard()
  return (
    <Footer style={[styles.footer, { paddingBottom: keyboardShown ? 12 : Math.max(12, insets.bottom) }]}>
      {shareWidth(children)}
    </Footer>
  )
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    // A list in it gives way where the keyboard leaves too little room.
    flexShrink: 1,
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.background.primary,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
})
