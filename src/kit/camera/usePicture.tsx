import type { ReactNode } from 'react'
import { pickDocuments } from '@/core/device/media/documents'

const choosePicture = async () => (await pickDocuments({ type: 'image/*', multiple: false }))[0]?.uri

/**
 * In place of the camera: `choosePicture` gives the address of a picture from this device, unless the user changes their
 * mind. `picker` has to be drawn.
 */
export const usePicture = () => ({ choosePicture, picker: undefined as ReactNode })
