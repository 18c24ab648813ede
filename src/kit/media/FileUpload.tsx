import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { getFileType } from '@/core/files/fileKinds'
import { getIcon } from '@/core/files/files'
import { Pressable } from '../buttons/Pressable'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { Icon, iconNamed } from '../icons/Icon'
import { settingApp } from '../settingApp'
import { Loading } from '../states/Loading'
import { Text } from '../text/Text'
import { commonStyle } from '../tokens'
import { AddMedia } from './AddMedia'
import { type MediaItem, titleOf, without } from './mediaItem'
import { openFile } from './openFile'

type FileUploadProps = {
  /** Stored files, and new ones that the caller has still to send. */
  listFile?: MediaItem[] | null
  uploading?: boolean
  /** Gets the whole new list. */
  handleSetListFile: (list: MediaItem[]) => void
  itemFileStyle?: StyleProp<ViewStyle>
  titleStyles?: StyleProp<TextStyle>
  isDelete?: boolean
}

/** The files of a task. */
export function FileUpload({
  listFile,
  uploading,
  handleSetListFile,
  itemFileStyle,
  titleStyles,
  isDelete,
}: FileUploadProps) {
  const files = listFile ?? []
  useNoSecondTap(files.length)
  return (
    <View style={styles.page}>
      <Text color={settingApp.colorTertiary} style={[styles.title, titleStyles]} text="File đính kèm" />
      {files.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.files}
        >
          {files.map((item, place) => (
            <FileCard
              key={place}
              item={item}
              onRemove={isDelete && !uploading ? () => handleSetListFile(without(files, place)) : undefined}
              style={itemFileStyle}
            />
          ))}
        </ScrollView>
      )}
      <AddMedia withFiles value={files} onChange={handleSetListFile}>
        {open => (
          <Pressable disabled={uploading} onPress={open} style={styles.add}>
            <Icon name="plus" size={20} color={settingApp.blueSky} />
            <Text color={settingApp.blueSky} style={styles.upload} text={uploading ? 'Đang tải lên...' : 'Thêm file'} />
          </Pressable>
        )}
      </AddMedia>
      {uploading && <Loading />}
    </View>
  )
}

type FileCardProps = { item: MediaItem; onRemove?: () => void; style?: StyleProp<ViewStyle> }

function FileCard({ item, onRemove, style }: FileCardProps) {
  const name = titleOf(item)
  const ending = name.includes('.') ? name.split('.').at(-1) : ''
  return (
    <View style={[styles.card, style]}>
      <Pressable disabled={!item.url} onPress={() => openFile(item.url)} style={styles.file}>
        <View style={styles.icon}>
          <Icon name={iconNamed(getIcon(getFileType(name)))} size={24} />
        </View>
        <View style={styles.texts}>
          <Text color={settingApp.colorTextPrimary} numberOfLines={1} style={styles.name} text={name} />
          {!!ending && <Text color={settingApp.colorTertiary} style={{ fontSize: settingApp.txt_12 }} text={ending} />}
        </View>
      </Pressable>
      {onRemove && (
        <Pressable aria-label={`Xóa ${name}`} onPress={onRemove} style={styles.remove}>
          <Icon name="trash" size={20} color={settingApp.colorTertiary} />
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { alignSelf: 'stretch', marginTop: 4, paddingVertical: 12 },
  title: { fontSize: settingApp.txt_14, marginBottom: 16, paddingHorizontal: 16 },
  files: { gap: 16, paddingHorizontal: 16 },
  add: { ...commonStyle.rowCenter, gap: 8, paddingVertical: 5, paddingHorizontal: 16 },
  upload: { fontSize: settingApp.txt_16, fontWeight: '500' },
  card: {
    ...commonStyle.rowCenter,
    width: 245,
    height: 64,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: '#D9DCE1',
    borderRadius: 8,
  },
  file: { ...commonStyle.rowCenter, flex: 1, alignSelf: 'stretch' },
  icon: { width: 30 },
  texts: { flex: 1, gap: 2, marginHorizontal: 4 },
  name: { fontSize: settingApp.txt_14, fontWeight: '500' },
  remove: { ...commonStyle.center, width: 32, height: 32 },
})
