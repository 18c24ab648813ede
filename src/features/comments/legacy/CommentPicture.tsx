/*
 * Shows one attached file by its kind: an image as a picture, anything else as a tile. Images and
 * videos open in a viewer over the app, other files go to `openFile`.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { MediaTile } from '@/kit/media/MediaTile'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { kindOf } from '@/kit/media/mediaItem'
import { openFile } from '@/kit/media/openFile'
import { Picture } from '@/kit/media/Picture'
import { borderRadius } from '@/kit/tokens'
import { resizeLinkImg } from '@/services/avatars'
import type { CommentFile } from '@/services/comment'

/** What is attached to a comment. The web lets people attach documents too. */
export function CommentPicture({ file }: { file: CommentFile }) {
  const [isShown, setIsShown] = useState(false)
  // Without an address there is nothing to open, so a labelled placeholder of the same size stands
  // in and can't be pressed.
  if (!file.url) return <Picture from={[]} label="Không có ảnh" style={[styles.place, styles.picture]} />
  const kind = kindOf(file)
  const show = () => setIsShown(true)
  // An image is given its resized address first and the full one second. The viewer is mounted
  // only while it is shown.
  return (
    <View style={styles.place}>
      {kind === 'image' ? (
        <Pressable aria-label={`Xem ảnh ${file.name}`} onPress={show}>
          <Picture from={[resizeLinkImg(file.url), file.url]} style={styles.picture} />
        </Pressable>
      ) : (
        <MediaTile item={file} size={96} onPress={kind === 'video' ? show : () => openFile(file.url)} />
      )}
      {isShown && <MediaViewer items={[file]} onClose={() => setIsShown(false)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  place: { alignSelf: 'flex-start', marginTop: 6 },
  picture: { width: 200, height: 132, borderRadius: borderRadius.card },
})
