import { StyleSheet, View } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import { useAction } from '@/core/load/useAction'
import { Pressable } from '@/kit/buttons/Pressable'
import { FormField } from '@/kit/fields/FormField'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { AddMedia } from '@/kit/media/AddMedia'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { type MediaItem, without } from '@/kit/media/mediaItem'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

type ProofFilesProps = { value: MediaItem[]; onChange: (files: MediaItem[]) => void }

/** The documents, photos and videos of an answer. `uploadOrFail` sends them. */
export function ProofFiles({ value, onChange }: ProofFilesProps) {
  const pickFile = useAction(
    async () => ({ picked: await pickDocuments({ type: 'application/*', multiple: false }) }),
    ({ picked }) => onChange([...value, ...picked.slice(0, 1)]),
  )
  return (
    <FormField contentStyle={styles.field}>
      <View style={styles.ways}>
        <Way icon="paperclip" text="Thêm file" onPress={pickFile} />
        <AddMedia value={value} onChange={onChange}>
          {open => <Way icon="camera" text="Thêm hình ảnh, video" onPress={open} />}
        </AddMedia>
      </View>
      {value.length > 0 && <MediaStrip wraps items={value} onRemove={place => onChange(without(value, place))} />}
    </FormField>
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
