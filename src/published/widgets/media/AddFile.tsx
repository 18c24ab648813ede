import { ScrollView, StyleSheet, View } from 'react-native'
import { checkIconFile, checkTypeUrl } from '@/core/files/fileKinds'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import type { MediaItem } from '@/kit/media/mediaItem'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type AddFileProps = {
  attachments?: MediaItem[] | null
  /** Asks to take one out. */
  removeFile?: (removed: { item: MediaItem; index: number }) => void
  backgroundColor?: string
  paddingLeft?: number
}

/** The documents that somebody gathers for a record. */
export const AddFile = ({ attachments, removeFile, backgroundColor = '#FFFFFF', paddingLeft }: AddFileProps) =>
  !!attachments?.length && (
    <View style={[styles.row, { backgroundColor, paddingLeft: paddingLeft || 15 }]}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.cards}
      >
        {attachments.map((item, index) => (
          <View key={index} style={styles.card}>
            <Pressable
              aria-label={`Xóa ${item.name}`}
              onPress={() => removeFile?.({ item, index })}
              style={styles.remove}
            >
              <SvgCP.iconDelete />
            </Pressable>
            <Text color="#474747" numberOfLines={2} style={styles.text} text={item.name ?? ''} />
            <Kind name={item.name} />
          </View>
        ))}
      </ScrollView>
    </View>
  )

function Kind({ name }: { name?: string | null }) {
  if (!name) return null
  const kind = checkTypeUrl(name)
  const Icon = SvgCP[checkIconFile(kind) as keyof typeof SvgCP]
  return (
    <View style={commonStyle.rowCenter}>
      {Icon && <Icon />}
      <Text color={settingApp.colorText} style={styles.text} text={` .${kind}`} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
  // Room for the marks, which stand out of the cards, and for the shadows.
  cards: { gap: 10, paddingTop: 8, paddingBottom: 6, paddingRight: 12 },
  card: {
    width: 130,
    height: 90,
    padding: 5,
    justifyContent: 'flex-end',
    borderRadius: 5,
    backgroundColor: '#EDEFF7',
    ...settingApp.shadow,
  },
  remove: { ...commonStyle.center, position: 'absolute', top: -5, right: -10, width: 50, height: 50, zIndex: 1 },
  text: { fontSize: 10 },
})
