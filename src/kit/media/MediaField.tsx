import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { pickDocuments } from '../../core/device/documents'
import type { PhotoKind } from '../../core/device/photoLibrary'
import { useAction } from '../../core/useAction'
import { FormField, type FormFieldProps } from '../FormField'
import { Icon, type IconName } from '../Icon'
import { Pressable } from '../Pressable'
import { Row } from '../Row'
import { Sheet } from '../Sheet'
import { Text } from '../Text'
import { borderRadius, colors, commonStyle } from '../tokens'
import { InAppCamera } from './InAppCamera'
import { MediaStrip } from './MediaStrip'
import { isPhotoOrVideo, type MediaItem, without } from './mediaItem'
import { PhotoPicker } from './PhotoPicker'

type MediaFieldProps = Pick<FormFieldProps, 'label' | 'isRequired' | 'error' | 'position'> & {
  value: MediaItem[]
  onChange: (items: MediaItem[]) => void
  kinds?: PhotoKind[]
  /** Documents, too. */
  withFiles?: boolean
  /** Proof has to be taken on the spot. */
  isCameraOnly?: boolean
  /** New photos say who took them, when and where. */
  isStamped?: boolean
}

type Way = 'camera' | 'library' | 'files'
const ways: Record<Way, { title: string; icon: IconName }> = {
  camera: { title: 'Chụp ảnh, quay phim', icon: 'camera' },
  library: { title: 'Chọn từ thư viện', icon: 'image' },
  files: { title: 'Chọn file', icon: 'paperclip' },
}

/**
 * The photos, videos and files of a form. They go up when it is saved, and stay here when that fails:
 *
 *     const save = useAction(async () => VelmoraTask.saveTicket({ ...ticket, attachments: await uploadOrFail(files) }))
 *     <MediaField label="Hình ảnh, video" value={files} onChange={setFiles} />
 */
export function MediaField({
  value,
  onChange,
  kinds = ['photo', 'video'],
  withFiles,
  isCameraOnly,
  isStamped,
  ...frame
}: MediaFieldProps) {
  const [open, setOpen] = useState<Way | 'menu'>()
  const close = () => setOpen(undefined)
  const pickFiles = useAction(
    async () => ({ files: await pickDocuments() }),
    ({ files }) => onChange([...value, ...files]),
  )
  const go = (way: Way) => {
    setOpen(way === 'files' ? undefined : way)
    if (way === 'files') pickFiles()
  }
  return (
    <FormField {...frame}>
      <MediaStrip wraps items={value} onRemove={place => onChange(without(value, place))}>
        <Pressable onPress={() => setOpen(isCameraOnly ? 'camera' : 'menu')} style={styles.add}>
          <Icon name="plus" size={24} color={colors.blue} />
          <Text preset="App/Caption/12 - Regular" color={colors.labels.accent} text="Thêm" />
        </Pressable>
      </MediaStrip>
      <Sheet isOpen={open === 'menu'} onClose={close} title="Thêm ảnh hoặc file">
        {(['camera', 'library', ...(withFiles ? ['files' as const] : [])] as const).map(way => (
          <Row
            key={way}
            left={<Icon name={ways[way].icon} size={22} color={colors.labels.secondary} />}
            title={ways[way].title}
            onPress={() => go(way)}
          />
        ))}
      </Sheet>
      {open === 'camera' && (
        <InAppCamera
          isMultiple
          kinds={kinds}
          isStamped={isStamped}
          onDone={shots => {
            close()
            onChange([...value, ...shots])
          }}
        />
      )}
      {open === 'library' && (
        <PhotoPicker
          isMultiple
          kinds={kinds}
          isStamped={isStamped}
          chosen={value.filter(isPhotoOrVideo)}
          onClose={close}
          onChoose={photos => onChange([...photos, ...value.filter(item => !isPhotoOrVideo(item))])}
        />
      )}
    </FormField>
  )
}

const styles = StyleSheet.create({
  add: {
    ...commonStyle.center,
    width: 80,
    height: 80,
    gap: 2,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.gray40,
    borderRadius: borderRadius.element,
  },
})
