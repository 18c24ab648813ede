import { askCamera } from '@/core/device/media/camera'
import type { PhotoKind } from '@/core/device/media/photoLibrary'
import { InAppCamera } from '@/kit/camera/InAppCamera'
import type { Shot } from '@/kit/camera/shot'

type CameraCustomProps = {
  visible?: boolean
  /** Gets what was taken, which may be nothing; the owner closes the camera then. */
  takePicture: (list: Shot[]) => void
  multiple?: boolean
  base64?: boolean
  mediaType?: PhotoKind[]
}

/** The application's own camera. */
export const CameraCustom = ({ visible, takePicture, multiple, base64, mediaType }: CameraCustomProps) =>
  visible && <InAppCamera onDone={takePicture} isMultiple={multiple} withBase64={base64} kinds={mediaType} />

type CameraProps = { openCamera?: boolean; spapPicture: (list: Shot[]) => void; multiple?: boolean }

/** The same under the names of the screens that take no pictures from the library. */
export const Camera = Object.assign(
  ({ openCamera, spapPicture, multiple }: CameraProps) => (
    <CameraCustom visible={openCamera} takePicture={spapPicture} multiple={multiple} />
  ),
  {
    getPermissionsAsync: async () => ({ granted: await askCamera() }),
    requestPermissionsAsync: async () => ({ status: (await askCamera()) ? 'granted' : 'denied' }),
  },
)
