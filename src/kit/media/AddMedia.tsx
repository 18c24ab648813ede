import { type ReactNode, useState } from 'react'
import { askCamera } from '@/core/device/media/camera'
import { pickDocuments } from '@/core/device/media/documents'
import type { PhotoKind } from '@/core/device/media/photoLibrary'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { InAppCamera } from '../camera/InAppCamera'
import { Icon, type IconName } from '../icons/Icon'
import { Row } from '../lists/Row'
import { Sheet } from '../sheets/Sheet'
import { colors } from '../tokens'
import { isPhotoOrVideo, type MediaItem } from './mediaItem'
import { PhotoPicker } from './PhotoPicker'

export type AddMediaProps = {
  value: MediaItem[]
  onChange: (items: MediaItem[]) => void
  kinds?: PhotoKind[]
  /** Documents, too. */
  withFiles?: boolean
  /** Proof has to be taken on the spot. */
  isCameraOnly?: boolean
  /** Said in place of a camera that the user has refused. Without it the camera says so in its own words. */
  refusedCameraText?: string
  /** New photos say who took them, when and where. */
  isStamped?: boolean
  /** Other words for the lines of the menu. */
  titles?: Partial<Record<Way, string>>
}

type Way = 'camera' | 'library' | 'files'
const ways: { way: Way; title: string; icon: IconName }[] = [
  { way: 'camera', title: 'Chụp ảnh, quay phim', icon: 'camera' },
  { way: 'library', title: 'Chọn từ thư viện', icon: 'image' },
  { way: 'files', title: 'Chọn file', icon: 'paperclip' },
]

/** The ways by which photos, videos and files come into a list. `children` draws what opens them. */
export function AddMedia({
  value,
  onChange,
  kinds = ['photo', 'video'],
  withFiles,
  isCameraOnly,
  refusedCameraText,
  isStamped,
  titles,
  children,
}: AddMediaProps & { children: (open: () => void) => ReactNode }) {
  const [shown, setShown] = useState<Way | 'menu'>()
  const close = () => setShown(undefined)
  const add = (items: MediaItem[]) => {
    close()
    if (items.length) onChange([...value, ...items])
  }
  const openCamera = async () => {
    if (!refusedCameraText || (await askCamera().catch(() => false))) return setShown('camera')
    close()
    showAlert(refusedCameraText)
  }
  const pickFiles = useAction(
    async () => ({ files: await pickDocuments() }),
    ({ files }) => add(files),
  )
  return (
    <>
      {children(() => (isCameraOnly ? openCamera() : setShown('menu')))}
      <Sheet isOpen={shown === 'menu'} onClose={close} title={withFiles ? 'Thêm ảnh hoặc file' : 'Thêm ảnh, video'}>
        {ways.map(
          ({ way, title, icon }) =>
            (way !== 'files' || withFiles) && (
              <Row
                key={way}
                left={<Icon name={icon} size={22} color={colors.labels.secondary} />}
                title={titles?.[way] ?? title}
                onPress={() => {
                  if (way === 'camera') return openCamera()
                  setShown(way === 'files' ? undefined : way)
                  if (way === 'files') pickFiles()
                }}
              />
            ),
        )}
      </Sheet>
      {shown === 'camera' && <InAppCamera isMultiple kinds={kinds} isStamped={isStamped} onDone={add} />}
      {shown === 'library' && (
        <PhotoPicker
          isMultiple
          kinds={kinds}
          isStamped={isStamped}
          chosen={value.filter(isPhotoOrVideo)}
          onClose={close}
          onChoose={photos => onChange([...photos, ...value.filter(item => !isPhotoOrVideo(item))])}
        />
      )}
    </>
  )
}
