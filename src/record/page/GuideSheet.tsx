import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { dimensions } from '@/kit/tokens'

/** A guide that covers the page on which something is chosen. */
export const GuideSheet = ({
  visible,
  close,
  children,
}: {
  visible: boolean
  close: () => void
  children: ReactNode
}) => (
  <Sheet
    isOpen={visible}
    onClose={close}
    pull="top"
    height={dimensions.windowHeight}
    label="Hướng dẫn"
    title={<TopBar left={<BackButton icon="x_close" onPress={close} />} title="Hướng dẫn" />}
  >
    <ScrollView>{children}</ScrollView>
  </Sheet>
)
