import { useState } from 'react'
import { View } from 'react-native'
import { samplePhotos } from '@/core/device/media/samplePhotos'
import { serviceOrigin } from '@/core/hosts'
import { useAction } from '@/core/load/useAction'
import { ViewPreview } from '@/published/kit/camera/ViewPreview'
import { uploadOrFail } from '@/services/files/upload'
import { Button } from '../buttons/Button'
import { CountTimeVideo } from '../camera/CountTimeVideo'
import { InAppCamera } from '../camera/InAppCamera'
import { MediaField } from '../media/MediaField'
import { MediaStrip } from '../media/MediaStrip'
import type { MediaItem } from '../media/mediaItem'
import { PdfView } from '../media/PdfView'
import { PhotoCrop } from '../media/PhotoCrop'
import { Picture } from '../media/Picture'
import { QrCode } from '../media/QrCode'
import { VideoPlayer } from '../media/VideoPlayer'
import { Screen } from '../page/Screen'
import { Section } from './parts'
import { samplePicture } from './people'

const files: MediaItem[] = [
  { name: 'Quầy thu ngân.jpg', url: samplePicture },
  { name: 'Quầy thu ngân.jpg', url: 'https://localhost:1/missing.jpg' },
  { name: 'Video hướng dẫn.mp4', url: 'https://localhost:1/missing.mp4' },
  { name: 'Kế hoạch trưng bày tháng 6 của cửa hàng An Phú.pdf', url: 'https://localhost:1/plan.pdf' },
  { name: 'Bảng lương.xlsx', url: 'https://localhost:1/pay.xlsx' },
  { name: 'không có đuôi', url: '' },
]

const video = samplePhotos().find(({ mediaType }) => mediaType === 'video')?.uri ?? ''

export default function MediaPage() {
  const [photos, setPhotos] = useState<MediaItem[]>([])
  const [all, setAll] = useState(files)
  const send = useAction(
    async () => ({ stored: await uploadOrFail(all) }),
    ({ stored }) => setAll(stored),
  )
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  const [isCropping, setIsCropping] = useState(false)
  return (
    <Screen title="Ảnh, video và file" scrolls>
      <Section title="MediaField">
        <MediaField label="Hình ảnh, video" isRequired value={photos} onChange={setPhotos} isStamped />
        <MediaField label="File đính kèm" withFiles value={all} onChange={setAll} />
        <Button text="Gửi" isLoading={send.isBusy} onPress={() => send()} />
      </Section>
      <Section title="MediaStrip">
        <MediaStrip items={files} />
      </Section>
      <Section title="Picture">
        <Picture from={['https://localhost:1/missing.png', samplePicture]} style={{ width: 120, height: 80 }} />
        <Picture from={['https://localhost:1/missing.png']} style={{ width: 120, height: 80 }} />
      </Section>
      <Section title="PhotoCrop">
        <Button text="Cắt ảnh" hierarchy="secondary-gray" onPress={() => setIsCropping(true)} />
        {isCropping && (
          <PhotoCrop
            photo={samplePhotos()[2]!}
            aspect={4 / 3}
            onClose={() => setIsCropping(false)}
            onChoose={() => {}}
          />
        )}
      </Section>
      <Section title="QrCode">
        <QrCode text="https://quorvane.example/qvns/an-phu" />
      </Section>
      <Section title="VideoPlayer, ViewPreview">
        <VideoPlayer uri={video} isPlaying={false} style={{ height: 160 }} />
        <View style={{ height: 160 }}>
          <ViewPreview uri={video} isLooping />
        </View>
      </Section>
      <Section title="PdfView">
        <View style={{ height: 420 }}>
          <PdfView url={`${serviceOrigin('static')}/documents/contract.pdf`} />
        </View>
      </Section>
      <Section title="InAppCamera">
        <CountTimeVideo />
        <Button text="Mở máy ảnh" hierarchy="secondary-gray" onPress={() => setIsCameraOpen(true)} />
        {isCameraOpen && <InAppCamera isMultiple onDone={() => setIsCameraOpen(false)} />}
      </Section>
    </Screen>
  )
}
