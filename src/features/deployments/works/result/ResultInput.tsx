/*
 * Collects the files of a result before they are sent. ResultInput keeps no list of its own: files
 * come in as a prop, and adding a document, adding media or removing an item goes back through
 * onChange. What the work needs decides which ways of adding are offered.
 */
import { StyleSheet, View } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import { useAction } from '@/core/load/useAction'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { AddMedia } from '@/kit/media/AddMedia'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { type MediaItem, without } from '@/kit/media/mediaItem'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { SubTitle } from '../../shared/Files'
import type { Needs } from './resultRules'

type ResultInputProps = { needs: Needs; files: MediaItem[]; onChange: (files: MediaItem[]) => void }

/** The photos, videos and documents of a result, before they are sent. */
export function ResultInput({ needs, files, onChange }: ResultInputProps) {
  // Takes one document per press and appends it to the files already there. The type leaves out
  // images and videos, which come through AddMedia.
  const pickFile = useAction(
    async () => ({ picked: await pickDocuments({ type: 'application/*', multiple: false }) }),
    ({ picked }) => onChange([...files, ...picked]),
  )
  // Photos and videos can be added whatever the work asks for, while the paperclip depends on
  // needsFiles. Without it the one button left takes the wider label for result files.
  return (
    <View style={styles.input}>
      {needs.needsPhotos && <SubTitle text="Kết quả thực tế" />}
      {files.length > 0 && <MediaStrip wraps items={files} onRemove={place => onChange(without(files, place))} />}
      <View style={styles.ways}>
        {needs.needsFiles && <Way icon="paperclip" text="Thêm file" onPress={pickFile} />}
        <AddMedia value={files} onChange={onChange}>
          {open => (
            <Way icon="camera" text={needs.needsFiles ? 'Thêm hình ảnh, video' : 'Thêm file kết quả'} onPress={open} />
          )}
        </AddMedia>
      </View>
    </View>
  )
}

/**
 * AddMedia passes its opener to a function child, so both ways can share this button though they
 * open different pickers.
 */
const Way = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.way}>
    <Icon name={icon} size={24} color={colors.blue} />
    <Text color={colors.text.accent} style={styles.word} text={text} />
  </Pressable>
)

const styles = StyleSheet.create({
  input: { gap: 10 },
  ways: { flexDirection: 'row', gap: 8 },
  // The longer words get the more room.
  way: {
    ...commonStyle.center,
    flexGrow: 1,
    flexShrink: 1,
    gap: 4,
    minHeight: 76,
    paddingHorizontal: 8,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.gray40,
    borderRadius: borderRadius.element,
  },
  word: { textAlign: 'center' },
})
