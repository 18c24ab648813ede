import { useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { AddMedia } from '@/kit/media/AddMedia'
import { type MediaItem, titleOf } from '@/kit/media/mediaItem'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { AttachmentItem } from '@/services/files/attachment'
import { uploadOrFail } from '@/services/files/upload'
import { EControlType } from '@/services/tavro/enums'
import { decodeControl } from '../../values/controlData'
import { AttachmentList } from '../AttachmentList'
import { Link } from '../ControlValue'
import type { FieldProps } from '../field'

/** In megabytes. */
const largestFile = 25
const filesOf = (data: string) => decodeControl(EControlType.fileUpload, data)

/** Files go up as soon as they are picked: the form never holds a path of the device. */
export default function ControlFileUpload({ field }: FieldProps) {
  const { session, control, lineId, name, inTable, onChangeValue } = field
  // Android's picker is an application of its own: by the time a file has come, the form may have been loaded anew.
  const latest = useRef(field)
  latest.current = field
  const [uploads, setUploads] = useState(0)
  const [isListOpen, setIsListOpen] = useState(false)
  const files = filesOf(field.data)

  async function upload(picked: MediaItem[]) {
    const uploaded = await uploadOrFail(picked, true)
    const now = latest.current
    // A grid that is left unsaved puts other controls in the place of its own, and its uploads go with them.
    if (inTable && now.session.control(control.id) !== control) return
    // Files may have been added or deleted meanwhile.
    now.onChangeValue([...uploaded, ...filesOf(now.session.cell(control.id, lineId).data)])
  }
  async function add(picked: MediaItem[]) {
    if (picked.some(({ size = 0 }) => size > largestFile * 2 ** 20)) {
      return ToastShow('error', `File đính kèm tối đa ${largestFile} MB.`)
    }
    const fresh = picked.filter(
      one => !files.some(file => one.size && file.size === one.size && file.name === titleOf(one)),
    )
    if (!fresh.length) return picked.length ? ToastShow('info', 'File này đã được đính kèm.') : undefined
    setUploads(count => count + 1)
    await latest.current.session
      .track(upload(fresh))
      .catch(() => ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại sau'))
    setUploads(count => count - 1)
  }

  /** It is asked first whether a file may go, and an upload may end meanwhile. */
  function keep(left: AttachmentItem[]) {
    const gone = files.filter(file => !left.includes(file)).map(({ url }) => url)
    onChangeValue(filesOf(session.cell(control.id, lineId).data).filter(({ url }) => !gone.includes(url)))
  }

  const list = <AttachmentList listFile={files} action="delete" handleSetListFile={keep} />
  return (
    <>
      <View style={styles.row}>
        <AddMedia withFiles value={[]} onChange={add}>
          {open => (
            <Pressable aria-label={`Thêm ảnh hoặc file: ${name}`} onPress={open} reach={32} style={styles.add}>
              <Icon name="paperclip" size={20} color={colors.text.accent} />
              <Text color={colors.text.accent} text={inTable ? 'Thêm' : 'Thêm ảnh hoặc file'} />
            </Pressable>
          )}
        </AddMedia>
        {uploads > 0 && <ActivityIndicator aria-label="Đang tải lên" size={16} color={colors.blue} />}
        {files.length > 0 &&
          (inTable ? (
            <View>
              <Link text={`${files.length} tệp`} onPress={() => setIsListOpen(true)} />
            </View>
          ) : (
            <Text
              preset="App/Caption/12 - Semi Bold"
              color={colors.text.white}
              style={styles.badge}
              text={String(files.length)}
            />
          ))}
      </View>
      {inTable ? (
        <Sheet
          isOpen={isListOpen && files.length > 0}
          onClose={() => setIsListOpen(false)}
          onClosed={() => setIsListOpen(false)}
          title={name}
        >
          <ScrollView contentContainerStyle={styles.sheet}>{list}</ScrollView>
        </Sheet>
      ) : (
        files.length > 0 && list
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 8 },
  add: { ...commonStyle.rowCenter, flex: 1, gap: 6, minHeight: 36 },
  badge: {
    minWidth: 20,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: colors.blue,
  },
  sheet: { paddingHorizontal: 16 },
})
