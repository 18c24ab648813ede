import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { kindOf } from '@/kit/media/mediaItem'
import { Picture } from '@/kit/media/Picture'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { replaceImgUrl } from '@/services/avatars'
import type { AttachmentItem } from '@/services/files/attachment'

/** The first photo of a result, and how many there are. A press changes them. */
export function EvidenceTile({ attachments, onEdit }: { attachments: AttachmentItem[]; onEdit?: () => void }) {
  const [first] = attachments
  return (
    <Pressable aria-label="Sửa bằng chứng" disabled={!onEdit} onPress={onEdit} style={styles.tile}>
      {!first ? (
        <Text
          preset="App/Caption/10 - Regular"
          color={colors.text.tertiary}
          style={styles.none}
          text="Không có hình ảnh"
        />
      ) : kindOf(first) === 'image' ? (
        <Picture from={[replaceImgUrl(first.url), first.url]} fit="contain" style={StyleSheet.absoluteFill} />
      ) : (
        <Icon name="play_circle_fill" size={24} color={colors.gray60} />
      )}
      {attachments.length > 1 && (
        <View style={styles.count}>
          <Text preset="App/Body/14 - Semi Bold" color={colors.baseWhite} text={`+${attachments.length}`} />
        </View>
      )}
      {onEdit && (
        <View style={styles.edit}>
          <SvgCP.iconEditImage />
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  tile: { ...commonStyle.center, width: 60, height: 40, borderRadius: 6, backgroundColor: colors.background.secondary },
  none: { textAlign: 'center' },
  count: {
    ...StyleSheet.absoluteFill,
    ...commonStyle.center,
    borderRadius: 6,
    backgroundColor: 'rgba(16, 24, 41, 0.5)',
  },
  edit: { position: 'absolute', right: -10, bottom: -8 },
})
