import { useState } from 'react'
import { addressOf } from '../media/mediaItem'
import { PhotoPicker } from '../media/PhotoPicker'

/** An iPhone's chooser of files doesn't show the photo library. */
export function usePicture() {
  const [answer, setAnswer] = useState<(uri?: string) => void>()
  const choosePicture = () => new Promise<string | undefined>(resolve => setAnswer(() => resolve))
  const picker = answer && (
    <PhotoPicker
      isLibraryOnly
      onChoose={([photo]) => answer(photo && addressOf(photo))}
      onClose={() => {
        answer()
        setAnswer(undefined)
      }}
    />
  )
  return { choosePicture, picker }
}
