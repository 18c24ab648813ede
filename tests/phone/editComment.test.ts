import { Platform } from 'react-native'
import { samples } from '@/features/news/comments/samples'
import { buttons, nameOf, renderer, touch, type View, views } from './display'
import { openScreen, press } from './phone'

test('a comment that is to be changed has the keyboard once the sheet has gone', async () => {
  let hasKeyboard = false
  // Android brings it for no field beneath the window of a sheet.
  const act = (_: View, what: string) => {
    const isBeneath = Platform.OS === 'android' && views().some(({ name }) => name.includes('Modal'))
    if (what === 'focus' || what === 'blur') hasKeyboard = what === 'focus' && !isBeneath
  }
  jest.spyOn(renderer, 'dispatchCommand').mockImplementation(act as () => void)
  await openScreen('CommentModal', samples.CommentModal!.params as object)
  await press('Tùy chọn bình luận')
  touch(buttons().find(view => nameOf(view) === 'Chỉnh sửa bình luận')!)
  for (let time = 0; time < 800; time += 20) {
    jest.advanceTimersByTime(20)
    await nextTurn()
  }
  expect(hasKeyboard).toBe(true)
})
