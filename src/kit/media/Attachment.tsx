import { StyleSheet, View } from 'react-native'
import type { AttachmentItem } from '@/services/files/attachment'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'
import { MediaStrip } from './MediaStrip'

type AttachmentProps = {
  attachments?: AttachmentItem[] | null
  hideTitle?: boolean
  title?: string
  /** At both sides. */
  padding?: number
  /** Of the title. */
  fontSize?: number
  color?: string
  /** Nothing can be changed here. */
  editor?: false
}

/** What a record carries: pictures open on the whole screen, other files in the browser. Nothing shows without any. */
export const Attachment = ({
  attachments,
  hideTitle,
  title = 'File đính kèm',
  padding = 16,
  fontSize = settingApp.txt_14,
  color = settingApp.colorTextPrimary,
}: AttachmentProps) =>
  !!attachments?.length && (
    <View style={{ paddingHorizontal: padding }}>
      {!hideTitle && <Text color={color} style={[styles.title, { fontSize }]} text={title} />}
      <MediaStrip items={attachments} size={100} />
    </View>
  )

const styles = StyleSheet.create({ title: { fontWeight: '500', marginBottom: 8 } })
