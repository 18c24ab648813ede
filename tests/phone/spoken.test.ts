import { AccessibilityInfo } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { settled } from '../application'
import { buttons, heard } from './display'
import { openScreen } from './phone'

test('a screen reader says the status of a task, and what appears', async () => {
  await openScreen('TaskAssignToMe', undefined)
  expect(buttons().map(heard)).toContainEqual(expect.stringMatching(/^Đang làm, \[CV-399\]/))
  ToastShow('error', 'Không có kết nối')
  await settled()
  const { calls } = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock
  expect(calls.map(([text]) => text)).toEqual(['Không có kết nối'])
})
