import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { openSettings } from '@/core/device/links'
import { askPhotoLibrary } from '@/core/device/media/photoLibrary'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import type { MediaItem } from '@/kit/media/mediaItem'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { Picture } from '@/kit/media/Picture'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { uploadOrFail } from '@/services/files/upload'
import type { InputProps } from './inputs'

const quality = 0.5

async function uploadPhoto(photos: MediaItem[]) {
  const [stored] = await uploadOrFail(photos, false, false, true, quality)
  return stored?.url ? { url: stored.url } : false
}

/** A photo from the library. It goes up at once; the request carries its address. */
export function ViewImage({ value, onChange, onBusy }: InputProps & { onBusy: (isBusy: boolean) => void }) {
  const [isPicking, setIsPicking] = useState(false)
  const upload = useAction(uploadPhoto, {
    failure: 'Có lỗi xảy ra. Vui lòng thử lại sau',
    onDone: ({ url }) => onChange({ shown: url, dataValue: url }),
  })
  useEffect(() => onBusy(upload.isBusy), [upload.isBusy])
  const pick = async () => {
    if (await askPhotoLibrary().catch(() => false)) return setIsPicking(true)
    showAlert('Bạn chưa cho phép truy cập thư viện ảnh, vui lòng kiểm tra cài đặt', [
      { text: 'Đóng' },
      { text: 'Mở cài đặt', onPress: openSettings },
    ])
  }
  return (
    <>
      <Pressable
        aria-label={value.dataValue ? 'Chọn ảnh khác' : 'Chọn ảnh'}
        disabled={upload.isBusy}
        onPress={pick}
        style={styles.box}
      >
        {upload.isBusy ? (
          <ActivityIndicator aria-label="Đang tải ảnh lên" color={colors.blue} />
        ) : value.dataValue ? (
          <Picture from={[value.dataValue]} fit="contain" style={StyleSheet.absoluteFill} />
        ) : (
          <>
            <Icon name="plus" size={32} color={colors.text.accent} />
            <Text color={colors.text.accent} text="Chọn ảnh" />
          </>
        )}
      </Pressable>
      {isPicking && <PhotoPicker onClose={() => setIsPicking(false)} onChoose={upload} />}
    </>
  )
}

const styles = StyleSheet.create({
  box: {
    ...commonStyle.center,
    gap: 8,
    height: 192,
    overflow: 'hidden',
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
})
