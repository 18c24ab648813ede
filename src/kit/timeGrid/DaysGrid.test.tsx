import { fireEvent, screen } from '@testing-library/dom'
import { draw } from '../../../tests/draw'
import { DaysGrid } from './DaysGrid'

/** The toolkit follows a mouse as it does a finger. */
function drag(dx: number, dy: number) {
  const target = screen.getByText('08:00')
  const send = (type: string, part: number) => {
    const event = new MouseEvent(type, {
      bubbles: true,
      clientX: 200 + dx * part,
      clientY: 300 + dy * part,
      buttons: 1,
    })
    // Moves within one millisecond would count as one.
    jest.advanceTimersByTime(20)
    fireEvent(target, Object.defineProperty(event, 'timeStamp', { value: Date.now() }))
  }
  send('mousedown', 0)
  for (const part of [0.2, 0.6, 1]) send('mousemove', part)
  send('mouseup', 1)
}

test.each([
  ['to the left', -120, 0, {}, ['2031-03-13']],
  ['to the right', 120, 0, {}, ['2031-03-07']],
  ['that is too short', -30, 0, {}, []],
  ['that mostly goes down', -120, 100, {}, []],
  ['beyond the last page', -120, 0, { maxDate: '2031-03-12' }, []],
  [
    'to the left, with the latest page first',
    -120,
    0,
    { prependMostRecent: true, maxDate: '2031-03-12' },
    ['2031-03-07'],
  ],
])('a swipe %s', async (_, dx, dy, settings, expected) => {
  const days: string[] = []
  await draw(
    <DaysGrid events={[]} numberOfDays={3} date="2031-03-10" onDateChange={day => days.push(day)} {...settings} />,
  )
  drag(dx, dy)
  expect(days).toEqual(expected)
})
