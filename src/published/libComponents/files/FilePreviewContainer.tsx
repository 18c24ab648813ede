/*
 * Connects `FilePreview` to the store and passes neither `canDownload` nor `canDelete`, so those
 * two actions are not offered here.
 */
import { useAppState } from '@/store'
import { FilePreview } from './FilePreview'

/** Shows what `setPreviewFiles` and `setIsShowFilePreview` name. */
export function FilePreviewContainer() {
  const files = useAppState(state => state.app.files)
  const isShown = useAppState(state => state.app.isShowFilePreview)
  const index = useAppState(state => state.app.filePreviewIndex)
  return <FilePreview files={files} show={isShown} index={index} />
}
