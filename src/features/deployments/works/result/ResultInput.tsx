import { StyleSheet, View } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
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
  const pickFile = useAction(
    async () => ({ picked: await pickDocuments({ type: 'application/*', multiple: false }) }),
    ({ picked }) => onChange([...files, ...picked]),
  )
  return (
    <View style={styles.input}>
      {needs.needsPhotos && <SubTitle text="Kết quả thực tế" />}
      {files.length > 0 && <MediaStrip wraps items={files} onRemove={place => onChange(without(files, place))} />}
      <View style={styles.ways}>
        {needs.needsFiles && (
          <Button
            text="Thêm file"
            hierarchy="secondary-gray"
            size="40"
            LeftAccessory={() => <Icon name="paperclip" size={20} color={colors.blue} />}
            onPress={pickFile}
          />
        )}
        <AddMedia value={files} onChange={onChange}>
          {open =>
            needs.needsFiles ? (
              <Button
                text="Thêm hình ảnh, video"
                hierarchy="secondary-gray"
                size="40"
                LeftAccessory={() => <Icon name="camera" size={20} color={colors.blue} />}
                onPress={open}
                style={styles.wide}
              />
            ) : (
              <Pressable onPress={open} style={styles.box}>
                <Icon name="camera" size={24} color={colors.blue} />
                <Text color={colors.text.accent} text="Thêm file kết quả" />
              </Pressable>
            )
          }
        </AddMedia>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  input: { gap: 10 },
  ways: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1 },
  box: {
    ...commonStyle.center,
    flex: 1,
    gap: 4,
    minHeight: 76,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.gray40,
    borderRadius: borderRadius.element,
  },
})
