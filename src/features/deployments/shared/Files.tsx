/*
 * Shows stored files as a strip under an optional subtitle. For null, undefined or an empty list
 * nothing is drawn, not even the subtitle, so callers can pass items unchecked.
 */
import { StyleSheet, View } from 'react-native'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import type { AttachmentItem } from '@/services/files/attachment'

export const SubTitle = ({ text }: { text: string }) => <Text preset="App/Body/14 - Semi Bold" text={text} />

/** Stored files that are only looked at. */
export const Files = ({ title, items }: { title?: string; items: AttachmentItem[] | null | undefined }) =>
  items?.length ? (
    <View style={styles.files}>
      {!!title && <SubTitle text={title} />}
      <MediaStrip items={items} />
    </View>
  ) : null

const styles = StyleSheet.create({ files: { gap: 8 } })
