import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { getFileType, checkTypeUrl as kindOfName } from '@/core/files/fileKinds'
import { getIcon } from '@/core/files/files'
import { Pressable } from '@/kit/buttons/Pressable'
import { iconNamed } from '@/kit/icons/Icon'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { openFile } from '@/kit/media/openFile'
import { Picture } from '@/kit/media/Picture'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { resizeLinkImg } from '@/services/avatars'
import type { CommentFile } from '@/services/comment'
import { StillIcon } from './StillIcon'

/** In comments the photos of iPhones are pictures too. */
export const checkTypeUrl = (name: string | null | undefined) =>
  /\.heic$/i.test(name ?? '') ? 'image' : kindOfName(name)

/** Pictures and videos open on the whole screen, other files in the system's browser. */
export function Attachment({ file: { name, url } }: { file: CommentFile }) {
  const [isOpen, setIsOpen] = useState(false)
  if (!url) return <Picture from={[]} label="Không có ảnh" style={[styles.place, styles.picture]} />
  const kind = checkTypeUrl(/\.\w+$/.test(name ?? '') ? name : url)
  const isPicture = kind === 'image'
  return (
    <>
      <Pressable
        aria-label={name || 'Tệp đính kèm'}
        onPress={() => (isPicture || kind === 'video' ? setIsOpen(true) : openFile(url))}
        style={isPicture ? styles.place : styles.file}
      >
        {isPicture ? (
          <Picture from={[resizeLinkImg(url), url]} style={styles.picture} />
        ) : (
          <>
            <StillIcon name={iconNamed(getIcon(getFileType(name))) ?? 'paperclip'} size={24} />
            <Text preset="App/Caption/12 - Regular" numberOfLines={2} style={styles.name} text={name} />
          </>
        )}
      </Pressable>
      {isOpen && (
        <MediaViewer
          items={[{ uri: url, name, mediaType: isPicture ? 'photo' : 'video' }]}
          index={0}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

const place = { alignSelf: 'flex-start', maxWidth: '100%', marginTop: 4 } as const
const styles = StyleSheet.create({
  place,
  picture: { width: 200, height: 140, borderRadius: borderRadius.card },
  file: {
    ...place,
    ...commonStyle.rowCenter,
    gap: 8,
    padding: 10,
    borderWidth: 1,
    borderColor: colors.separator.opaque,
    borderRadius: borderRadius.card,
  },
  name: { flexShrink: 1 },
})
