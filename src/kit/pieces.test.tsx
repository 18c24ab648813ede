/*
 * Tests three kit pieces on their own, outside any screen: the employee row, the swipeable row and
 * the note dialog. Each is drawn with plain props and mock callbacks, then checked by its text and
 * by the calls it makes.
 */
import { screen } from '@testing-library/dom'
import { useState } from 'react'
import { ModalInput } from '@/published/kit/sheets/ModalInput'
import type { Colleague } from '@/services/hr/employee'
import { draw, drawn, user } from '../../tests/draw'
import { SwipeableCustom } from './lists/SwipeableCustom'
import { ProfileEmployee, type ProfileEmployeeProps } from './people/ProfileEmployee'
import { Text } from './text/Text'

// The expected text is that of the whole row, and the pattern is anchored at both ends, so a stray
// separator or an extra field fails the case. A job title appears only when `arrayKeySub` asks for
// it.
test.each<[what: string, props: ProfileEmployeeProps, text: string]>([
  ['code and department', { fullName: 'An', userId: 'AP1', departmentName: 'Kho' }, 'AnAP1 · Kho'],
  ['no separator after the code alone', { fullName: 'An', userId: 'AP1', jobtitleName: 'Thủ kho' }, 'AnAP1'],
  ['what was asked for', { fullName: 'An', jobtitleName: 'Thủ kho', arrayKeySub: ['jobtitleName'] }, 'AnThủ kho'],
])('an employee row shows %s', async (_, props, text) => {
  await draw(<ProfileEmployee {...props} />)
  expect(screen.getByText('An').parentElement).toHaveTextContent(new RegExp(`^${text}$`))
})

test('an employee row asks only for a missing name, and never shows the answer for somebody else', async () => {
  // Collects the resolvers, so the test decides when and in which order the requests finish.
  const answers: ((fullName: string) => void)[] = []
  const load = jest.fn(
    () =>
      new Promise<{ data: Colleague }>(done => {
        answers.push(fullName => done({ data: { fullName, userId: 'AP1' } as Colleague }))
      }),
  )
  await draw(<ProfileEmployee zeniId={1} fullName="An" getColleagueApi={load} />)
  expect(load).not.toHaveBeenCalled()

  function Two() {
    const [zeniId, setZeniId] = useState(1)
    return (
      <>
        <ProfileEmployee zeniId={zeniId} getColleagueApi={load} />
        <Text onPress={() => setZeniId(2)}>Tiếp</Text>
      </>
    )
  }
  await draw(<Two />)
  await user.click(screen.getByText('Tiếp'))
  // The second person's answer arrives first and the first person's last. A row that simply kept
  // the latest answer would end up showing 'An'. Index 0 belongs to `Two`, as the row drawn before
  // it had a name and made no request.
  answers[1]!('Bình')
  answers[0]!('An')
  await drawn()
  expect(screen.queryByText('An')).toBeNull()
  expect(screen.getByText('Bình')).toBeVisible()
})

test('the actions of a row can be pressed without a swipe, unless it is disabled', async () => {
  const remove = jest.fn()
  const actions = [{ content: 'Xoá', onAction: remove }]
  await draw(<SwipeableCustom rightActions={actions} />)
  await user.click(screen.getByText('Xoá'))
  expect(remove).toHaveBeenCalledTimes(1)
  // A disabled row must leave its actions out altogether, not just ignore presses on them.
  await draw(<SwipeableCustom disabled rightActions={actions} />)
  expect(screen.queryByText('Xoá')).toBeNull()
})

// Confirming without typing must hand back the initial `value`, so the dialog can't rely on a
// change event to know its text.
test('a note that nobody changed is confirmed as it was', async () => {
  const confirm = jest.fn()
  await draw(<ModalInput visible value="Mang theo thẻ" handleClose={() => {}} handleConfirm={confirm} />)
  await user.click(screen.getByText('Xong'))
  expect(confirm).toHaveBeenCalledWith('Mang theo thẻ')
})
