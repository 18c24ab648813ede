/*
 * Puts the attachment, photo and file components of older screens on one page, with their
 * full-screen parts opened by buttons. Two lists are shared: photos are shown and replaced by the
 * inline grid, replaced by the chooser and extended by the camera, while files are edited by two
 * file lists at once. One state value says which dialog is open. ImageViewRef stands apart, as it
 * is opened by a call through a ref instead of by state.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { samplePhotos } from '@/core/device/media/samplePhotos'
import { Button } from '@/kit/buttons/Button'
import { Section } from '@/kit/gallery/parts'
import { samplePicture } from '@/kit/gallery/people'
import { IconGroups } from '@/kit/icons/sets/IconGroups'
import { AsyncImage } from '@/kit/media/AsyncImage'
import { Attachment } from '@/kit/media/Attachment'
import { CacheImage } from '@/kit/media/CacheImage'
import { ChooseImage } from '@/kit/media/ChooseImage'
import { FileUpload } from '@/kit/media/FileUpload'
import type { MediaItem } from '@/kit/media/mediaItem'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { AddFile } from '../widgets/media/AddFile'
import { AddImages } from '../widgets/media/AddImages'
import { Camera } from '../widgets/media/CameraCustom'
import { ImageView } from '../widgets/media/ImageView'
import { type ImageViewHandle, ImageViewRef } from '../widgets/media/ImageViewRef'
import { ModalEdit } from '../widgets/sheets/ModalEdit'

/**
 * One picture and one PDF with a long name, so Attachment gets both kinds of file.
 */
const stored = [
  { name: 'Quầy thu ngân.jpg', url: samplePicture },
  { name: 'Kế hoạch trưng bày tháng 6 của cửa hàng An Phú.pdf', url: 'https://localhost:1/plan.pdf' },
]
/**
 * 'Bảng lương.xlsx' appears twice with the same name and uri, so neither can identify an entry.
 * The last two names, an image and an unusual extension, are also typed as 'document'.
 */
const documents: MediaItem[] = ['Kế hoạch.docx', 'Bảng lương.xlsx', 'Bảng lương.xlsx', 'ảnh.jpg', 'lạ.exe'].map(
  name => ({
    name,
    uri: name,
    typeFile: 'document',
  }),
)

/**
 * 'picker' and 'single' share one ChooseImage and differ only in its multiple prop.
 */
type Open = 'viewer' | 'picker' | 'single' | 'camera' | 'dialog'
/**
 * The Record type makes the compiler demand a label for every name in Open. The buttons are
 * generated from these keys, so a new entry gets its button without further work, though it still
 * needs a component that reacts to it.
 */
const openers: Record<Open, string> = {
  viewer: 'ImageView',
  picker: 'ChooseImage',
  single: 'ChooseImage, một ảnh',
  camera: 'Camera',
  dialog: 'ModalEdit',
}

export default function OldMediaPage() {
  // Undefined means nothing is open.
  const [open, setOpen] = useState<Open>()
  const close = () => setOpen(undefined)
  // The function form runs samplePhotos on the first render only; passing the result directly
  // would call it again on every render. The slice keeps at most three.
  const [photos, setPhotos] = useState<MediaItem[]>(() => samplePhotos().slice(0, 3))
  // AddFile removes by position, not by name: removing index 1 from the five files keeps index 2,
  // the other 'Bảng lương.xlsx'. Filtering by name would drop both. FileUpload writes to the same
  // list, so a removal in one shows in the other.
  const [files, setFiles] = useState(documents)
  // Null until ImageViewRef is mounted, hence the optional call in the button. That button passes
  // two pictures, the second with an address named as missing.
  const viewer = useRef<ImageViewHandle>(null)
  // Object.keys is typed as string[], so the keys are cast back to Open before they index openers
  // and reach setOpen.
  return (
    <Screen title="Ảnh và file của màn hình cũ" scrolls isWhite>
      <Section title="Attachment">
        <Attachment attachments={stored} padding={0} />
      </Section>
      <Section title="AddImages">
        <AddImages attachments={photos} editor isLocalStore resetList={setPhotos} />
      </Section>
      <Section title="AddFile">
        <AddFile
          attachments={files}
          paddingLeft={1}
          removeFile={({ index }) => setFiles(files.filter((_, place) => place !== index))}
        />
      </Section>
      <FileUpload listFile={files} handleSetListFile={setFiles} isDelete />
      <Section title="AsyncImage, CacheImage">
        <View style={{ height: 120 }}>
          <AsyncImage source={{ uri: '' }} />
        </View>
        <CacheImage source={{ uri: samplePicture }} cacheKey="sample" style={{ width: 120, height: 80 }} />
      </Section>
      <Section title="IconGroups">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {Object.entries(IconGroups).map(([name, Picture]) => (
            <View key={name} style={{ alignItems: 'center' }}>
              <Picture size={70} />
              <Text preset="App/Caption/10 - Regular" text={name} />
            </View>
          ))}
        </View>
      </Section>
      <Section title="Mở">
        {(Object.keys(openers) as Open[]).map(name => (
          <Button key={name} text={openers[name]} hierarchy="secondary-gray" onPress={() => setOpen(name)} />
        ))}
        <Button
          text="ImageViewRef"
          hierarchy="secondary-gray"
          onPress={() => viewer.current?.show([{ url: samplePicture }, { url: 'https://localhost:1/missing.png' }])}
        />
      </Section>
      <ImageView visible={open === 'viewer'} close={close} url={samplePicture} isChoice />
      <ImageViewRef ref={viewer} />
      <ChooseImage
        isVisible={open === 'picker' || open === 'single'}
        close={close}
        multiple={open === 'picker'}
        mediaType={['photo', 'video']}
        useViewShot
        listIMG={photos}
        selectFile={setPhotos}
      />
      <Camera
        openCamera={open === 'camera'}
        multiple
        spapPicture={shots => {
          // Camera is given no close handler, so this call is what turns openCamera off once the
          // shots arrive.
          close()
          // Adds to the list where the chooser replaces it: three photos and two shots make five,
          // with the new ones last. Building a new array lets React notice the change.
          setPhotos([...photos, ...shots])
        }}
      />
      <ModalEdit visible={open === 'dialog'} title="Sửa bình luận" onPress={close}>
        <Text text="Nội dung" />
      </ModalEdit>
    </Screen>
  )
}
