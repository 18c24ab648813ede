/*
 * Shows an HTML description in a sheet of 92 percent of the window's height, 736 points of 800.
 * The text scrolls while the button stays in the footer. The caller holds the open state: button
 * and sheet both just call `close`.
 */
import { ScrollView } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { dimensions } from '@/kit/tokens'

/** What a form field's description says about choosing. */
export const ModalGuild = ({
  visible,
  close,
  description,
}: {
  visible: boolean
  close: () => void
  description?: string
}) => (
  <Sheet isOpen={visible} onClose={close} title="Hướng dẫn" height={dimensions.windowHeight * 0.92} pull="top">
    <ScrollView style={{ flex: 1 }} contentContainerStyle={{ padding: 20 }}>
      <SafeHtml html={description} />
    </ScrollView>
    <SheetFooter>
      <Button text="Đóng" hierarchy="secondary-gray" onPress={close} style={{ flex: 1 }} />
    </SheetFooter>
  </Sheet>
)
