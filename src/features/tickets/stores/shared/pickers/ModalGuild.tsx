/*
 * Shows an HTML description, padded, inside a guide sheet; the caller holds the `visible` flag and
 * supplies the `close` that the sheet is given.
 */
import { View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { GuideSheet } from '@/record/page/GuideSheet'

type ModalGuildProps = { visible: boolean; close: () => void; description?: string }

/** What a form field's description says about choosing. */
export const ModalGuild = ({ visible, close, description }: ModalGuildProps) => (
  <GuideSheet visible={visible} close={close}>
    <View style={{ padding: 16 }}>
      <SafeHtml html={description} />
    </View>
  </GuideSheet>
)
