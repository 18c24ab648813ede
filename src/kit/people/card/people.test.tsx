/*
 * Checks the status label chosen for incomplete colleague data, and that pressing a name in the
 * gallery opens that person's card.
 */
import { screen } from '@testing-library/dom'
import type { RouteName } from '@/navigation/routes'
import type { Colleague } from '@/services/hr/employee'
import { openScreen, press } from '../../../../tests/openScreen'
import { statusOf } from './CardProfile'

// Without any employment data the label is 'Đã nghỉ việc', but being out of office takes
// precedence over it.
test.each<[string, Partial<Colleague>, string | undefined]>([
  ['nothing known', {}, 'Đã nghỉ việc'],
  ['away and gone', { isOutOfOffice: true }, 'Đang nghỉ phép'],
])('the status of somebody with %s', (_, person, expected) => {
  expect(statusOf(person)?.[0]).toBe(expected)
})

test('a name opens the card of its owner', async () => {
  await openScreen('GalleryLibraryCards' as RouteName, undefined)
  await press('Trần Văn Bình')
  expect(screen.getByText('Mã nhân viên')).toBeVisible()
})
