import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { FormField } from '@/kit/fields/FormField'
import { Icon } from '@/kit/icons/Icon'
import { AddMedia, type AddMediaProps } from '@/kit/media/AddMedia'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

type EvidenceFieldProps = Pick<AddMediaProps, 'value' | 'onChange' | 'isCameraOnly' | 'refusedCameraText'> & {
  /** What they prove: "kết quả xử lý". */
  of: string
  isRequired?: boolean
}

/** The photos and videos that prove something: a large box as long as there are none. */
export const EvidenceField = ({ of, isRequired, ...media }: EvidenceFieldProps) => (
  <AddMedia {...media} isStamped={!media.isCameraOnly}>
    {add => (
      <FormField contentStyle={styles.field}>
        <View style={styles.top}>
          <Text role="heading" aria-level={2} preset="App/Body/14 - Semi Bold" style={styles.title}>
            {`Hình ảnh, video ${of}`}
            {isRequired && <Text color={colors.red} text=" *" />}
          </Text>
          {media.value.length > 0 && (
            <Pressable onPress={add}>
              <Text color={colors.text.accent} text="+ Thêm ảnh, video" />
            </Pressable>
          )}
        </View>
        {media.value.length > 0 ? (
          <MediaStrip wraps items={media.value} onChange={media.onChange} />
        ) : (
          <Pressable onPress={add} style={styles.add}>
            <Icon name={media.isCameraOnly ? 'camera' : 'image_plus'} size={32} color={colors.blue} />
            <Text color={colors.text.tertiary} style={styles.addText} text={`Thêm hình ảnh, video ${of}`} />
          </Pressable>
        )}
      </FormField>
    )}
  </AddMedia>
)

const styles = StyleSheet.create({
  field: { gap: 12 },
  top: { ...commonStyle.rowCenter, flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12, rowGap: 4 },
  title: { flexShrink: 1 },
  add: {
    ...commonStyle.center,
    minHeight: 120,
    gap: 8,
    padding: 12,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.gray40,
    borderRadius: borderRadius.element,
  },
  addText: { textAlign: 'center' },
})
