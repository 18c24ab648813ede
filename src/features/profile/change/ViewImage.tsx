/*
 * Leads from the photo library to a stored address in steps, each started by the one before.
 * `pick` asks for access and opens the picker, `read` measures the chosen photo, `PhotoCrop`
 * returns the part to keep, and `upload` cuts it, stores it and reports the address through
 * `onChange`. While either action runs, the box is disabled and `onBusy` tells the parent, which
 * holds back its send button.
 */
import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { openSettings } from '@/core/device/links'
import { cropPhoto, measurePhoto, type PhotoPart } from '@/core/device/media/media'
import { askPhotoLibrary } from '@/core/device/media/photoLibrary'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { addressOf, type MediaItem } from '@/kit/media/mediaItem'
import { PhotoCrop } from '@/kit/media/PhotoCrop'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { Picture } from '@/kit/media/Picture'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { uploadOrFail } from '@/services/files/upload'
import type { InputProps } from './inputs'

const quality = 0.5
const failure = 'Có lỗi xảy ra. Vui lòng thử lại sau'

/**
 * Reads only the first item and expects the list to have one. The measurements are merged with the
 * address, because cropping needs both.
 */
async function readPhoto([chosen]: MediaItem[]) {
  const uri = addressOf(chosen!)
  return { uri, ...(await measurePhoto(uri)) }
}

/**
 * The photo is cut before it goes up, so only the chosen part is sent. An answer without an
 * address becomes false, so a returned object always carries a usable `url`.
 */
async function uploadPhoto(uri: string, part: PhotoPart) {
  const cut = { uri: await cropPhoto(uri, part, quality), name: 'avatar.jpg' }
  const [stored] = await uploadOrFail([cut], false, true)
  return stored?.url ? { url: stored.url } : false
}

/** A photo from the library, cut to 4:3. It goes up at once; the request carries its address. */
export function ViewImage({ value, onChange, onBusy }: InputProps & { onBusy: (isBusy: boolean) => void }) {
  const [isPicking, setIsPicking] = useState(false)
  const [photo, setPhoto] = useState<Awaited<ReturnType<typeof readPhoto>>>()
  // Setting `photo` is what opens the crop view; closing that view clears it again.
  const read = useAction(readPhoto, { failure, onDone: found => setPhoto(found) })
  // The address serves both as the value shown and as the value sent.
  const upload = useAction(uploadPhoto, { failure, onDone: ({ url }) => onChange({ shown: url, dataValue: url }) })
  const isBusy = read.isBusy || upload.isBusy
  // Reports once after mounting and then on each change of `isBusy`. The arrow returns the result
  // of `onBusy`, so that must not be a function: React would take it for the effect's cleanup.
  useEffect(() => onBusy(isBusy), [isBusy])
  const pick = async () => {
    // A failed permission question counts as a refusal, so the person gets the alert with the way
    // to the settings.
    if (await askPhotoLibrary().catch(() => false)) return setIsPicking(true)
    const buttons = [{ text: 'Đóng' }, { text: 'Mở cài đặt', onPress: openSettings }]
    showAlert('Bạn chưa cho phép truy cập thư viện ảnh, vui lòng kiểm tra cài đặt', buttons, 'Thông báo', {
      isDismissible: true,
    })
  }
  // The spinner takes precedence over the picture, so during a second upload the earlier photo
  // isn't shown in the box.
  return (
    <>
      <Pressable
        aria-label={value.dataValue ? 'Chọn ảnh khác' : 'Chọn ảnh'}
        disabled={isBusy}
        onPress={pick}
        style={styles.box}
      >
        {isBusy ? (
          <ActivityIndicator aria-label="Đang tải ảnh lên" color={colors.blue} />
        ) : value.dataValue ? (
          <Picture from={[value.dataValue]} style={StyleSheet.absoluteFill} />
        ) : (
          <>
            <Icon name="plus" size={32} color={colors.text.accent} />
            <Text color={colors.text.accent} text="Chọn ảnh" />
          </>
        )}
      </Pressable>
      {isPicking && <PhotoPicker onClose={() => setIsPicking(false)} onChoose={read} />}
      {photo && (
        <PhotoCrop
          photo={photo}
          aspect={4 / 3}
          onClose={() => setPhoto(undefined)}
          onChoose={part => upload(photo.uri, part)}
        />
      )}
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
