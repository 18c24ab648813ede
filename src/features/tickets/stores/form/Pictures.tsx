import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { FormField } from '@/kit/fields/FormField'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { AddMedia } from '@/kit/media/AddMedia'
import { MediaStrip } from '@/kit/media/MediaStrip'
import type { MediaItem } from '@/kit/media/mediaItem'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

type PicturesProps = {
  emptyText: string
  isRequired?: boolean
  value: MediaItem[]
  onChange: (items: MediaItem[]) => void
}

export const Pictures = ({ emptyText, isRequired, value, onChange }: PicturesProps) => (
  <AddMedia value={value} onChange={onChange}>
    {add => (
      <FormField contentStyle={styles.field}>
        <View style={styles.top}>
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} style={styles.title}>
            Hình ảnh, video mô tả
            {isRequired && <Text preset="App/Caption/12 - Regular" color={colors.red} text=" *" />}
          </Text>
          {value.length > 0 && (
            <Pressable onPress={add}>
              <Text preset="App/Caption/12 - Semi Bold" color={colors.text.accent} text="+ Thêm ảnh, video" />
            </Pressable>
          )}
        </View>
        {value.length > 0 ? (
          <MediaStrip wraps items={value} onChange={onChange} />
        ) : (
          <Pressable onPress={add} style={styles.empty}>
            {SvgCP.addImage()}
            <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} style={styles.hint} text={emptyText} />
          </Pressable>
        )}
      </FormField>
    )}
  </AddMedia>
)

const styles = StyleSheet.create({
  field: { gap: 10 },
  top: { ...commonStyle.rowCenter, gap: 12 },
  title: { flex: 1 },
  empty: {
    ...commonStyle.center,
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 4,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.gray40,
    borderRadius: borderRadius.element,
  },
  hint: { textAlign: 'center' },
})
