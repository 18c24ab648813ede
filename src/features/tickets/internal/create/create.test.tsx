import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack, navigation, open } from '@/navigation/navigate'
import type { Colleague } from '@/services/hr/employee'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { internalRequests } from '../../../../../sandbox/tasks/internalRequestSeeds'
import {
  chooseFiles,
  failNext,
  loseNext,
  openScreen,
  press,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { personNamed } from '../../../../../tests/people'
import { sent } from '../../../../../tests/requests'
import { hasContent, versionOf } from './draft'
import { nearestManagers } from './getManager'

const unit = (...ids: number[]) => ({
  id: 1,
  name: '',
  departmentLevel: 1,
  managers: ids.map(zeniId => ({ zeniId }) as Colleague),
})

test.each([
  ['her own managers', { ...unit(2, 3), paths: [unit(4)] }, [2, 3]],
  ['the first above her who are others', { ...unit(1, 2), paths: [unit(), unit(1), unit(5), unit(6)] }, [5]],
  ['the first above her with an account', { ...unit(0), paths: [unit(4)] }, [4]],
  ['nobody, at the top', { ...unit(1), paths: [unit(1)] }, []],
  ["the service's choice, without a path", unit(1), undefined],
])('a request of person 1 goes to %s', (_, department, expected) => {
  expect(nearestManagers(department, 1)?.map(person => person.user_Id)).toEqual(expected)
})

test.each([
  ['<p>&NBSP; </p>\n<p><br></p>', false],
  ['<p>a</p>', true],
  ['<p><img src="https://a.test/a.png"></p>', true],
])('%s is content: %s', (html, expected) => {
  expect(hasContent(html)).toBe(expected)
})

test.each([
  ['the service has tidied it', { content: '<p>Đèn <br/>tối</p>\n' }, true],
  ['its file has another address', { attachments: [{ name: 'a.pdf', url: 'https://b.test/2' }] }, true],
  ['it has another word', { content: '<p>Đèn rất tối</p>' }, false],
  ['it has a picture', { content: '<p>Đèn tối<img src="a.png"></p>' }, false],
  ['it has no file', { attachments: null }, false],
])('a draft is still the same when %s: %s', (_, change, expected) => {
  const draft = { content: '<p>Đèn <br>tối</p>', attachments: [{ name: 'a.pdf', url: 'https://a.test/1' }] }
  expect(versionOf({ ...draft, ...change }) === versionOf(draft)).toBe(expected)
})

const inFront = () => navigation.getCurrentRoute()?.name
const drafts = () => internalRequests.all().filter(({ status }) => status === 1)
const names = () => drafts()[0]?.originalContent?.attachments?.map(({ name }) => name)

/** Stands in for the editor's page, which only a browser can run. */
async function write(html: string) {
  const source = screen.getByTitle<HTMLIFrameElement>('Nội dung').contentWindow
  window.dispatchEvent(new MessageEvent('message', { source, data: JSON.stringify({ html }) }))
  await settled()
}
async function openForm() {
  open('CreateTicketInternal')
  await settled()
  await screen.findByTitle('Nội dung')
  await settled()
}
async function begin(topic?: string) {
  await openScreen('Page404', { module: 0 }, { as: 'An' })
  await openForm()
  if (topic) await choose(topic)
}
async function choose(topic: string) {
  await press('Chủ đề')
  await press(topic)
}
async function attach(name: string) {
  await press('Thêm ảnh hoặc file đính kèm')
  await press('Đính kèm file')
  await chooseFiles([name])
}
async function leave() {
  goBack()
  await settled()
}

test('a draft comes back, is never stored with fewer files, and goes to her manager', async () => {
  await begin('Góp ý về môi trường làm việc')
  await write('<p>Đèn <b>tối</b></p>')
  await attach('Sơ đồ.pdf')
  await leave()
  expect([inFront(), names()]).toEqual(['Page404', ['Sơ đồ.pdf']])

  await openForm()
  await leave()
  expect(timesAsked(VelmoraTask.updateTicketFeedbackForm)).toBe(0)

  await openForm()
  expect(screen.getByText('Góp ý về môi trường làm việc')).toBeVisible()
  await attach('Báo giá.pdf')
  failNext(uploadOperations.getUrlUploadFile)
  await leave()
  expect(screen.getByText('Chưa lưu được bản nháp')).toBeVisible()
  await press('Ở lại')
  expect([inFront(), names()]).toEqual(['CreateTicketInternal', ['Sơ đồ.pdf']])

  const [request] = drafts()
  await press('Gửi')
  expect(request).toMatchObject({
    status: 2,
    personInChargeIds: [{ user_Id: personNamed('Bình').zeniId }],
    originalContent: { content: '<p>Đèn <b>tối</b></p>', attachments: [{ ext: 'pdf' }, { name: 'Báo giá.pdf' }] },
  })
  await press('Đóng')
  expect([inFront(), drafts()]).toEqual(['Page404', []])
})

async function hide() {
  const hidden = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  hidden.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
}

test('a draft that was stored, though the answer got lost, goes with the request', async () => {
  await begin('Chế độ và chính sách')
  loseNext(VelmoraTask.updateTicketFeedbackForm)
  await hide()
  const id = drafts()[0]!.id
  await write('<p>Thêm chỗ để xe</p>')
  await press('Gửi')
  const { body } = sent.findLast(one => one.body.includes('submitTFTicket'))!
  expect(JSON.parse(body).variables.tfTicket.id).toBe(id)
})

test('an empty form leaves without a word to the service', async () => {
  await begin()
  await write('<p>&nbsp;</p>')
  await leave()
  expect([inFront(), timesAsked(VelmoraTask.addTFTicket)]).toEqual(['Page404', 0])
})

test('a topic of which nobody is in charge is refused, and what was written stays', async () => {
  await begin('Ý kiến khác')
  await write('<p>Thêm chỗ để xe</p>')
  await press('Gửi')
  expect(screen.getByText(/^Chủ đề này không có người phụ trách/)).toBeVisible()
  await press('Đóng')
  await choose('Chế độ và chính sách')
  failNext(VelmoraTask.submitTFTicket)
  await press('Gửi')
  expect(said).toEqual([failureTexts.unsure])
  await press('Gửi')
  expect(screen.getByText('Cảm ơn bạn đã gửi góp ý')).toBeVisible()
})

test('a draft that was sent, though the answer got lost, is neither stored nor sent again', async () => {
  await begin('Chế độ và chính sách')
  await hide()
  await write('<p>Thêm chỗ để xe</p>')
  await attach('Sơ đồ.pdf')
  loseNext(VelmoraTask.submitTFTicket)
  await press('Gửi')
  await hide()
  expect([said, drafts()]).toEqual([[failureTexts.unsure], []])
  await press('Gửi')
  expect(screen.getByText('Cảm ơn bạn đã gửi góp ý')).toBeVisible()
  expect(timesAsked(VelmoraTask.submitTFTicket)).toBe(1)
})

test.each([
  ['had been stored before', true],
  ['was new', false],
])('a request that %s, and was sent though the answer got lost, is not stored on leaving', async (_, isStored) => {
  await begin('Chế độ và chính sách')
  if (isStored) await hide()
  await write('<p>Thêm chỗ gửi ô tô</p>')
  loseNext(VelmoraTask.submitTFTicket)
  await press('Gửi')
  await leave()
  expect([inFront(), said, drafts()]).toEqual(['Page404', [failureTexts.unsure], []])
})

test('a request that was sent, though the answer got lost, is not deleted with its form', async () => {
  await begin('Chế độ và chính sách')
  await hide()
  await write('<p>Thêm chỗ gửi xe đạp</p>')
  loseNext(VelmoraTask.submitTFTicket)
  await press('Gửi')
  await press('Xoá bản nháp')
  await press('Xác nhận')
  expect(screen.getByText('Vui lòng chọn')).toBeVisible()
  expect(timesAsked(VelmoraTask.deleteTFTicket)).toBe(0)
})

test('going out of sight stores the draft, which can then be deleted', async () => {
  await begin('Sáng kiến cải tiến')
  await hide()
  expect(drafts()).toMatchObject([{ ticketCategoryId: 'category-2' }])
  // What the service has by now counts, not what it had when the form opened.
  await write('<p>Đèn</p>')
  await hide()
  await write('')
  await leave()
  expect(drafts()).toMatchObject([{ originalContent: { content: '' } }])
  await openForm()

  failNext(VelmoraTask.deleteTFTicket)
  for (const left of [1, 0]) {
    await press('Xoá bản nháp')
    await press('Xác nhận')
    expect(drafts()).toHaveLength(left)
  }
  expect(said.at(-1)).toEqual(failureTexts.offline)
  expect(screen.getByText('Vui lòng chọn')).toBeVisible()
  await choose('Sáng kiến cải tiến')
  await leave()
  expect(drafts()).toHaveLength(1)
})

test('the search for a topic minds accents but not case', async () => {
  await begin()
  await press('Chủ đề')
  await type('Tìm chủ đề', 'sang')
  await screen.findByText('Không tìm thấy chủ đề nào')
  await type('Tìm chủ đề', 'SÁNG')
  await screen.findByText('Sáng kiến cải tiến')
  expect(screen.queryByText('Ý kiến khác')).toBeNull()
})

test('a draft that went on elsewhere is neither overwritten nor deleted unasked', async () => {
  await begin('Chế độ và chính sách')
  await write('<p>Một</p>')
  await hide()
  const elsewhere = (content: string) => Object.assign(drafts()[0]!.originalContent!, { content })
  const kept = () => drafts()[0]?.originalContent?.content
  elsewhere('<p>Một hai ba</p>')
  await write('<p>Một hai</p>')
  await hide()
  await leave()
  await press('Để sau')
  await press('Gửi')
  await press('Để sau')
  await press('Xoá bản nháp')
  await press('Xác nhận')
  expect([said, kept()]).toEqual([[], '<p>Một hai ba</p>'])
  await press('Mở nội dung đó')
  await leave()
  expect([inFront(), said, kept()]).toEqual(['Page404', [], '<p>Một hai ba</p>'])

  await openForm()
  await write('<p>Bốn</p>')
  elsewhere('<p>Năm</p>')
  await leave()
  await press('Lưu nội dung đang mở')
  expect([inFront(), said, kept()]).toEqual(['Page404', ['Đã lưu bản nháp'], '<p>Bốn</p>'])
})
