import { screen } from '@testing-library/dom'
import { lock, unlock } from '@/navigation/locked'
import { goBack, navigation, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { boundActions, store } from '@/store'
import { type Mood, setMood } from '../../sandbox'
import { holdNext, loseNext, openScreen, press, said, settled, timesAsked, type } from '../../tests/openScreen'
import { personNamed } from '../../tests/people'
import { saveCode } from './lock/record'

const [retail, food] = ['Công ty Cổ phần Bán lẻ An Phú', 'Công ty TNHH Thực phẩm Sông Xanh']
const rolesOf = () => store.getState().app.authVelmora?.userInfo?.role
const routes = () => navigation.getRootState()?.routes.map(({ name }) => name)

test('the prompt changes the company with its rights and goes on where the user wanted to', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  boundActions.setUserPermission(['old'])
  boundActions.setModalGoBack({ content: 'Sang công ty kia?', subCompanyId: 12, routerSub: 'SupportInfo' })
  await settled()
  await press('Chuyển')
  expect(screen.getByText(food)).toBeVisible()
  expect(routes()).toEqual(['TabStack', 'SupportInfo'])
  expect(rolesOf()).toEqual(['employee', 'hr_api.admin', 'ta_ticket_admin'])
  expect(store.getState().app.userPermission).not.toEqual(['old'])
})

test.each<Mood>(['refused', 'server error', 'not JSON', 'connection lost'])(
  'when the service answers "%s", the company stays and the user is back where they were',
  async mood => {
    await openScreen('SupportInfo', undefined, { as: 'Khang' })
    setMood(mood, 'hr/company/getTransferCompany')
    open('TransferCompany', { newCompanyId: 12 })
    await settled()
    expect(routes()).toEqual(['SupportInfo'])
    expect(screen.getByText(retail)).toBeVisible()
  },
)

test('when only the answer gets lost, the application follows the service into the new company', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  loseNext(VelmoraHr.getTransferCompany)
  open('TransferCompany', { newCompanyId: 12 })
  await settled()
  expect(routes()).toEqual(['TabStack'])
  expect(store.getState().app.companyInfo?.name).toBe(food)
})

test('who goes back from a slow change and chooses another company ends there, in the service too', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  const arrive = holdNext(VelmoraHr.getTransferCompany)
  open('TransferCompany', { newCompanyId: 12 })
  await settled()
  goBack()
  await settled()
  open('TransferCompany', { newCompanyId: 11 })
  await arrive()
  expect(store.getState().app.companyInfo?.name).toBe(retail)
  expect(await VelmoraHr.getCompanyInfo()).toMatchObject({ selectingCompanyId: 11 })
})

test('a lock in between does not make the prompt ask twice', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  boundActions.setModalGoBack({ content: 'Sang công ty kia?', subCompanyId: 12 })
  await settled()
  await saveCode('2580')
  lock(store.getState().app.lockScreen!.passCode)
  await settled()
  unlock()
  await settled()
  await press('Để sau')
  expect(screen.queryByText('Sang công ty kia?')).toBeNull()
})

test('a request without a company leads to the main one; rights that do not come are not kept from the other', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  open('TransferCompany', { newCompanyId: 12 })
  await settled()
  setMood('connection lost', 'hr/company/getCompanyInfo')
  boundActions.setModalGoBack({ content: 'Về công ty chính?', routerSub: 'SupportInfo' })
  await settled()
  await press('Chuyển')
  expect(screen.getByText(retail)).toBeVisible()
  expect(rolesOf()).toEqual(['employee'])
})

const askToChange = async () => {
  boundActions.setModalGoBack({ content: 'Sang công ty kia?', subCompanyId: 12 })
  await settled()
  await press('Chuyển')
}

test('what is half written beneath other pages asks before the company changes', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  open('VotedScreenModal')
  await settled()
  await type('Câu hỏi', 'Ăn gì?')
  open('SupportInfo')
  await settled()
  await askToChange()
  await press('Hủy')
  expect(screen.getByDisplayValue('Ăn gì?')).toBeVisible()
  expect(timesAsked(VelmoraHr.getTransferCompany)).toBe(0)
  await askToChange()
  await press('Thoát')
  expect(store.getState().app.companyInfo?.name).toBe(food)
  expect(routes()).toEqual(['TabStack'])
})

test('a mail that has been begun is a draft before the company changes', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  open('EditorMail')
  await settled()
  await type('Tiêu đề thư', 'Đổi ca')
  await askToChange()
  expect(said).toEqual(['Đã lưu thư nháp'])
  expect(routes()).toEqual(['TabStack'])
})

test('who has changed the company on a second device hears of it on the first, which follows', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  const comeBack = async () => {
    document.dispatchEvent(new Event('visibilitychange'))
    await settled()
  }
  await comeBack()
  expect(screen.queryByRole('dialog')).toBeNull()
  personNamed('Khang').selectedCompany = 12
  await comeBack()
  await comeBack()
  expect(screen.getAllByText(`Bạn đã chuyển sang ${food} trên một thiết bị khác.`)).toHaveLength(1)
  await press('Đồng ý')
  expect(store.getState().app.companyInfo?.name).toBe(food)
  expect(rolesOf()).toEqual(['employee', 'hr_api.admin', 'ta_ticket_admin'])
  expect(routes()).toEqual(['TabStack'])
})
