import { screen } from '@testing-library/dom'
import { lock, unlock } from '@/navigation/locked'
import { goBack, navigation, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { boundActions, store } from '@/store'
import { type Mood, setMood } from '../../sandbox'
import { holdNext, loseNext, openScreen, press, settled } from '../../tests/openScreen'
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
