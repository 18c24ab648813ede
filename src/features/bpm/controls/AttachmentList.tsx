import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { checkIconFile, checkTypeUrl } from '@/core/files/fileKinds'
import { saversWith } from '@/core/files/saveFiles'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { without } from '@/kit/media/mediaItem'
import { openFile } from '@/kit/media/openFile'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { AttachmentItem } from '@/services/files/attachment'

type AttachmentListProps = {
  listFile: AttachmentItem[]
  action?: 'download' | 'delete'
  /** A file has been saved on the device. */
  onAction?: () => void
  /** Gets the files that remain. */
  handleSetListFile?: (list: AttachmentItem[]) => void
}

const askToDelete = (name: string, onPress: () => void) =>
  showAlert(name, [{ text: 'Hủy' }, { text: 'Xoá', isDestructive: true, onPress }], 'Xoá tệp này?')

/** Stored files, one under the other. A press opens one. */
export const AttachmentList = ({ listFile, action, onAction, handleSetListFile }: AttachmentListProps) => (
  <View style={styles.list}>
    {listFile.map((file, index) => {
      const name = String(file.name || 'Tệp')
      const dot = name.lastIndexOf('.')
      const picture = Svg_v2[checkIconFile(checkTypeUrl(name), true) as 'icon_other_30']
      return (
        <View key={`${index} ${file.url}`} style={styles.row}>
          <Pressable aria-label={`Mở ${name}`} onPress={() => openFile(file.url)} style={styles.file}>
            {picture(30)}
            <View style={styles.texts}>
              {dot > 0 && <Text numberOfLines={1} text={name.slice(0, dot)} />}
              <Text
                preset="App/Caption/12 - Regular"
                color={colors.text.tertiary}
                numberOfLines={1}
                text={name.slice(dot + 1).toUpperCase()}
              />
            </View>
          </Pressable>
          {action === 'delete' && (
            <Icon
              {...button}
              name="trash"
              aria-label={`Xoá ${name}`}
              onPress={() => askToDelete(name, () => handleSetListFile?.(without(listFile, index)))}
            />
          )}
          {action === 'download' && !!file.url && <Download file={file} onSaved={onAction} />}
        </View>
      )
    })}
  </View>
)

function Download({ file, onSaved }: { file: AttachmentItem; onSaved?: () => void }) {
  const [isBusy, setIsBusy] = useState(false)
  const { downloadItem } = saversWith((type, text) => {
    if (type === 'success') onSaved?.()
    ToastShow(type, text)
  })
  const download = async () => {
    setIsBusy(true)
    await downloadItem(file)
    setIsBusy(false)
  }
  if (isBusy) return <ActivityIndicator aria-label="Đang tải xuống" color={colors.blue} style={styles.button} />
  return <Icon {...button} name="download" aria-label={`Tải xuống ${file.name ?? 'tệp'}`} onPress={download} />
}

const styles = StyleSheet.create({
  list: { gap: 8, marginTop: 4 },
  row: { ...commonStyle.rowCenter, borderRadius: borderRadius.element, backgroundColor: colors.background.secondary },
  file: { ...commonStyle.rowCenter, flex: 1, gap: 10, minHeight: 52, paddingHorizontal: 10, paddingVertical: 6 },
  texts: { flex: 1 },
  button: { ...commonStyle.center, width: 44, height: 44 },
})

const button = { size: 20, color: colors.text.tertiary, containerStyle: styles.button }
