import { useState } from 'react'
import { cropPhoto, measurePhoto, type PhotoPart } from '@/core/device/media/media'
import type { PhotoKind } from '@/core/device/media/photoLibrary'
import { useAction } from '@/core/load/useAction'
import { InAppCamera } from '@/kit/camera/InAppCamera'
import type { Shot } from '@/kit/camera/shot'
import { PhotoCrop } from '@/kit/media/PhotoCrop'

type TakePictureProps = { kind: PhotoKind; onClose: () => void; onTaken: (shot: Shot) => void }

/** Papers and shelves are read on a screen: that needs no more. */
const quality = 0.4

/** Takes one video, or one photo that can be cut to the camera's own proportions. */
export function TakePicture({ kind, onClose, onTaken }: TakePictureProps) {
  const [photo, setPhoto] = useState<{ shot: Shot; width: number; height: number }>()
  const measure = useAction(async (shot: Shot) => ({ shot, ...(await measurePhoto(shot.uri)) }), setPhoto)
  const cut = useAction(
    async (shot: Shot, part: PhotoPart) => ({ ...shot, uri: await cropPhoto(shot.uri, part, quality) }),
    // The page for cutting closes as soon as the part is chosen.
    { onSaved: onTaken },
  )
  if (photo) {
    const { shot, width, height } = photo
    return (
      <PhotoCrop
        photo={{ uri: shot.uri, width, height }}
        aspect={width < height ? 3 / 4 : 4 / 3}
        onClose={onClose}
        onChoose={part => cut(shot, part)}
      />
    )
  }
  return (
    <InAppCamera
      kinds={[kind]}
      onDone={([shot]) => (!shot ? onClose() : kind === 'photo' ? measure(shot) : onTaken(shot))}
    />
  )
}
