import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { open } from '@/navigation/navigate'
import { uploadOperations } from '@/services/ic/upload'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import {
  choosePhotos,
  failNext,
  openScreen,
  press,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { type Evidence, evidenceAtFirst, isComplete } from './evidence'
import type { CriterionEvidenceDraft, EarlierEvidence } from './feature'

const criterion = (more?: Partial<CheckListItem>): CheckListItem => ({ type: 2, typePoint: 0, code: 'c1', ...more })
const file = { name: 'sàn.jpg', url: 'https://static/san.jpg' }
const classes = { issues: ['Sàn ướt'] }
const named = { settings: ['is_personal'], ...classes }
const chosen = { files: [file], errorClassifications: ['Sàn ướt'] }
const nobody = { isChangeEmployeeViolator: false }

test.each<[string, Partial<Evidence>, object, boolean]>([
  ['a failure with a photo and a class', chosen, { data: criterion(classes) }, true],
  ['a class without a photo', { errorClassifications: ['Sàn ướt'] }, { data: criterion(classes) }, false],
  ['a photo without a class', { files: [file] }, { data: criterion(classes) }, false],
  ['a note where there are no classes', { files: [file], note: 'Sàn ướt' }, { data: criterion() }, true],
  ['a note of blanks', { files: [file], note: ' \n' }, { data: criterion() }, false],
  ['a note alone', { note: 'Sàn ướt' }, { data: criterion() }, false],
  ['the handler may name somebody', chosen, { data: criterion(named), typeApplyTo: 1 }, true],
  [
    'nobody may, and nobody is named',
    { ...chosen, violation: nobody },
    { data: criterion(named), typeApplyTo: 1 },
    false,
  ],
  [
    'somebody from outside is named',
    { ...chosen, violation: { ...nobody, nameEmployeeViolate: 'Hùng' } },
    { data: criterion(named), typeApplyTo: 1 },
    true,
  ],
  [
    "an employee's check-list asks for nobody",
    { ...chosen, violation: nobody },
    { data: criterion(named), typeApplyTo: 2 },
    true,
  ],
  ['a pass with nothing', {}, { status: 1 }, false],
  ['a pass that takes pictures', {}, { status: 1, isPicture: true }, true],
  ['a pass that needs a picture', { note: 'Sạch' }, { status: 1, isPicture: true, isRequiredPicture: true }, false],
  ['a pass that needs both', { files: [file] }, { status: 1, isRequiredPicture: true, isCheckNote: true }, false],
  ['a pass that needs a note', { note: 'Sạch' }, { status: 1, isCheckNote: true }, true],
])('%s: can be confirmed or not', (_, given, more, expected) => {
  const asked = { data: criterion(), status: 2, ...more }
  expect(isComplete({ ...evidenceAtFirst(asked), ...given }, asked)).toBe(expected)
})

const step = { stt: 2, point: 1, isCheckAchieved: false }
const scale = criterion({ typePoint: 2, actualPointSetting: step })
const earlier: EarlierEvidence = {
  statusDefaul: 2,
  linearScale: 2,
  valueReadson: 'Cũ',
  timeLine: '8 tiếng',
  typeTime: 4,
}
const due = '2031-04-01T05:00:00'
const dueHere = '2031-04-01T12:00:00+07:00'

test.each<[string, object, string, string]>([
  ['the same result', {}, 'Cũ', '8 tiếng'],
  ['the other result', { status: 1 }, '', '2 tiếng'],
  ['the other result, with a day from the schedule', { status: 1, scheduleDurationDateExpired: due }, '', dueHere],
  ['one that has passed', { status: 1, scheduleDurationDateExpired: '2020-04-01T05:00:00' }, '', '2 tiếng'],
  ['a day that the schedule only proposes', { scheduleDurationDateExpired: due }, 'Cũ', '8 tiếng'],
  ['one that it fixes', { scheduleDurationDateExpired: due, scheduleIsAutoTimeHandleViolate: true }, 'Cũ', dueHere],
  ['the same step', { data: scale, linearScale: 2 }, 'Cũ', '8 tiếng'],
  ['the same achieved step', { data: scale, linearScale: 2, status: 1 }, 'Cũ', '8 tiếng'],
  ['another step', { data: scale, linearScale: 1 }, '', '2 tiếng'],
])('%s begins with what belongs to it', (_, more, note, deadline) => {
  const first = evidenceAtFirst({ data: criterion(), status: 2, dataDefaul: earlier, ...more })
  expect([first.note, first.deadline.value]).toEqual([note, deadline])
})

test('a photo that does not go up keeps the sheet open, and goes again alone', async () => {
  const drafts: CriterionEvidenceDraft[] = []
  const clearVote = jest.fn()
  const data = criterion({ name: 'Sàn sạch' })
  await openScreen('DetailMarkTarget', {
    data,
    status: 2,
    valueCheck: 2,
    getMarkData: one => drafts.push(one),
    clearVote,
  })
  await press('Thêm hình ảnh, video không đạt')
  await press('Chọn từ thư viện')
  await choosePhotos(['một.jpg', 'hai.jpg'])
  await type('Nội dung', 'Sàn ướt')
  await press('Chọn thời hạn xử lý')
  await press('Hết ngày mai')
  failNext(uploadOperations.postImage)
  await press('Đồng ý')
  expect(said).toEqual([failureTexts.offline])
  expect(screen.getByLabelText('Nội dung')).toHaveValue('Sàn ướt')

  await press('Đồng ý')
  expect(drafts).toMatchObject([
    { node: 'Sàn ướt', valueCheck: 2, timeLine: 'Hết ngày mai', typeTime: 7, isChangeTime: true },
  ])
  expect(drafts[0]!.attachments).toHaveLength(2)
  expect(timesAsked(uploadOperations.postImage)).toBe(3)
  expect(clearVote).not.toHaveBeenCalled()
})

test('proof from the camera alone never comes from the gallery, and a cross gives the earlier result back', async () => {
  const clearVote = jest.fn()
  await openScreen('ServicePointTimeLine', {})
  open('DetailMarkTarget', { data: criterion(), status: 2, isRatingOnlyMobile: true, dataDefaul: earlier, clearVote })
  await settled()
  await press('Thêm hình ảnh, video không đạt')
  expect(screen.queryByText('Chọn từ thư viện')).toBeNull()
  await press('Đóng')
  await press('Kết thúc')
  await press('Đóng')
  expect(clearVote).toHaveBeenCalledWith(earlier)
})
