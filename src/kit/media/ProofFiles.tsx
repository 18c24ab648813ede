import { StyleSheet, View } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import { useAction } from '@/core/load/useAction'
import { Pressable } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle } from '../tokens'
import { AddMedia } from './AddMedia'
import { MediaStrip } from './MediaStrip'
import type { MediaItem } from './mediaItem'

type ProofFilesProps = {
  value: MediaItem[]
  onChange: (files: MediaItem[]) => void
  /** Otherwise photos and videos alone. */
  withFiles?: boolean
}

/** What proves an answer or a result, with a button for each way to add some. `uploadOrFail` sends it. */
export function ProofFiles({ value, onChange, withFiles }: ProofFilesProps) {
  const pickFile = useAction(
    async () => ({ picked: await pickDocuments({ type: 'application/*', multiple: false }) }),
    ({ picked }) => onChange([...value, ...picked.slice(0, 1)]),
  )
  return (
    <View style={styles.field}>
      <View style={styles.ways}>
        {withFiles && <Way icon="paperclip" text="Thêm file" onPress={pickFile} />}
        <AddMedia isStamped value={value} onChange={onChange}>
          {open => <Way icon="camera" text={withFiles ? 'Thêm hình ảnh, video' : 'Thêm file kết quả'} onPress={open} />}
        </AddMedia>
      </View>
      {value.length > 0 && <MediaStrip wraps items={value} onChange={onChange} />}
    </View>
  )
}

const Way = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.way}>
    <Icon name={icon} size={20} color={colors.blue} />
    <Text color={colors.text.accent} text={text} />
  </Pressable>
)

const styles = StyleSheet.create({
  field: { gap: 12 },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  way: {
    ...commonStyle.flexRowCenter,
    flexGrow: 1,
    gap: 4,
    minHeight: 44,
    // Both fit beside each other on a narrow phone.
    paddingHorizontal: 6,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.gray40,
    borderRadius: borderRadius.element,
  },
})
