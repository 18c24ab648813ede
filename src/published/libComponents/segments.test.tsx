/*
 * Checks where `Segment` draws its separators and what a press on `TabBarCustom` sets off. Both go
 * through the drawn page, with a `navigation` made of plain functions.
 */
import { screen } from '@testing-library/dom'
import { draw, user } from '../../../tests/draw'
import { Segment, TabBarCustom } from './segments'

/**
 * The keys are the texts "1" to "3", while the cases below choose by number.
 */
const tabArray = ['Ngày', 'Tuần', 'Tháng'].map((name, index) => ({ key: String(index + 1), name }))

// A line is missing on both sides of the chosen segment: with 2 chosen, neither gap has one. 4
// matches no key, so both lines stay.
test.each([
  [1, ['Tuần']],
  [2, []],
  [3, ['Ngày']],
  [4, ['Ngày', 'Tuần']],
])('with segment %s chosen a line follows %j', async (tabActive, names) => {
  await draw(<Segment tabArray={tabArray} tabActive={tabActive} onChangeTab={() => {}} />)
  expect(screen.queryAllByRole('separator').map(line => line.parentElement?.textContent)).toEqual(names)
})

test.each([
  ['another tab is opened', 'Nháp', false, [['drafts']]],
  ['the focused tab is not opened again', 'all', false, []],
  ['a listener may keep a tab from opening', 'Nháp', true, []],
])('%s, and the press is reported', async (_, label, defaultPrevented, opened) => {
  // Only "drafts" has a title; "all" has no descriptor and shows its route name.
  const routes = ['all', 'drafts'].map(name => ({ key: `${name}-1`, name }))
  const [navigate, onTabPress] = [jest.fn(), jest.fn()]
  await draw(
    <TabBarCustom
      state={{ routes, index: 0 }}
      descriptors={{ 'drafts-1': { options: { title: 'Nháp' } } }}
      navigation={{ emit: () => ({ defaultPrevented }), navigate }}
      onTabPress={onTabPress}
    />,
  )
  await user.click(screen.getByText(label))
  // The route's name is expected, not the title that was pressed.
  expect(navigate.mock.calls).toEqual(opened)
  expect(onTabPress).toHaveBeenCalledTimes(1)
})
