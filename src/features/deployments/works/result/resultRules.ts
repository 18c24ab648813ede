import { isSameId } from '@/core/isSameId'
import { isPhotoOrVideo, type MediaItem } from '@/kit/media/mediaItem'
import { placeOf, placesOf } from '@/services/files/attachment'
import { isNew } from '@/services/files/upload'
import { type DeploymentTask, SETTINGS, USER } from '@/services/tasks/deployments/records'
import { newestLogs } from '../../shared/CompletionSentence'
import type { ShownWork } from '../loadWork'

/** What the first requirement of a work says to those who only look on. */
const viewerTexts: Record<number, string> = {
  [SETTINGS.photos]:
    'Công việc này yêu cầu cửa hàng chụp hình ảnh triển khai thực tế giống với hình mẫu hướng dẫn để hoàn tất công việc',
  [SETTINGS.files]: 'Công việc này yêu cầu cửa hàng đính kèm kết quả và đánh dấu hoàn thành',
  [SETTINGS.markOnly]: 'Công việc này yêu cầu cửa hàng đánh dấu hoàn thành',
  [SETTINGS.childWorks]: 'Công việc này sẽ được hoàn thành nếu tất cả các công việc con được hoàn thành',
}
export const renderValueSettingsUnStore = (kind: number | undefined) => viewerTexts[kind ?? -1] ?? ''

const performerTexts: Record<number, string> = {
  [SETTINGS.photos]: 'Chụp hình ảnh triển khai thực tế giống với hình mẫu hướng dẫn, rồi đánh dấu hoàn thành.',
  [SETTINGS.files]: 'Đính kèm kết quả, rồi đánh dấu hoàn thành.',
  [SETTINGS.markOnly]: 'Đánh dấu hoàn thành khi bạn đã làm xong.',
  [SETTINGS.childWorks]: viewerTexts[SETTINGS.childWorks]!,
}
/** To whoever performs the work, or to others about the one person who does. */
export const performerText = (kind: number | undefined, isOutside = false) =>
  isOutside
    ? renderValueSettingsUnStore(kind).replace('yêu cầu cửa hàng', 'yêu cầu người thực hiện')
    : (performerTexts[kind ?? -1] ?? '')

export function needsOf(record: Pick<DeploymentTask, 'settings'>) {
  const settings = record.settings ?? []
  const needsPhotos = settings.includes(SETTINGS.photos)
  const needsFiles = settings.includes(SETTINGS.files)
  return {
    first: settings[0],
    needsPhotos,
    needsFiles,
    needsUpload: needsPhotos || needsFiles,
    isDoneByChilds: settings.includes(SETTINGS.childWorks),
  }
}
export type Needs = ReturnType<typeof needsOf>

/** Whether a result has what the work asks for. */
export const isComplete = ({ needsPhotos, needsFiles }: Needs, files: MediaItem[]) =>
  (!needsPhotos || files.some(isPhotoOrVideo)) && (!needsFiles || files.length > 0)

/** Whether an edit has anything to send. A result without any file can't be. */
export function isChanged(files: MediaItem[], stored: DeploymentTask['attachments']) {
  const places = placesOf(stored)
  return (
    files.length > 0 &&
    (files.length !== places.length || files.some(file => isNew(file) || !places.includes(placeOf(file))))
  )
}

/** The newest entries of the store or person that is shown. */
export const getLogsByStatus = ({ logs }: Pick<DeploymentTask, 'logs'>, rule: ShownWork) =>
  newestLogs(
    (logs ?? []).filter(
      ({ departmentId }) => rule.assignType === USER || isSameId(departmentId, rule.currentDepartmentId),
    ),
  )
