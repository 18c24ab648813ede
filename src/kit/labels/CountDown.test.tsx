import { act, createRef } from 'react'
import { createRoot } from 'react-dom/client'
import { CountDown, type CountDownHandle } from './CountDown'

test('counts with one timer also after a reset, and is over one tick after zero', () => {
  jest.useFakeTimers()
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })
  const [page, clock, onTimeOut] = [document.createElement('div'), createRef<CountDownHandle>(), jest.fn()]
  const after = (seconds: number) => {
    act(() => jest.advanceTimersByTime(seconds * 1000))
    return [page.textContent, onTimeOut.mock.calls.length]
  }
  act(() => createRoot(page).render(<CountDown ref={clock} defaultTime={3660} onTimeOut={onTimeOut} />))
  expect(after(60)).toEqual(['1:00:00', 0])
  act(() => clock.current!.onReset())
  expect(after(0)).toEqual(['1:01:00', 0])
  expect(after(3480)).toEqual(['03:00', 0])
  // The phone slept for a minute.
  jest.setSystemTime(Date.now() + 60_000)
  expect(after(1)).toEqual(['01:59', 0])
  expect(after(119)).toEqual(['00:00', 0])
  expect(after(1)).toEqual(['00:00', 1])
  expect(after(5)).toEqual(['00:00', 1])
  jest.useRealTimers()
})
