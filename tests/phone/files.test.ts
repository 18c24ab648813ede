import { Directory, File } from 'expo-file-system'
import { Album, Asset } from 'expo-media-library'
import { Platform } from 'react-native'
import { downloadFile, saveFile } from '@/core/device/media/files'
import { readKeptPdf } from '@/core/device/media/keptPdf'
import { serviceOrigin } from '@/core/hosts'
import { forgetSignIn } from '@/navigation/signOut'
import { getAvatar, getAvatarByEmployeeId, resizeLinkImg } from '@/services/avatars'
import { settled } from '../application'
import { ask } from '../requests'
import { openScreen } from './phone'

test('a download leaves with the person, and the next one can download again', async () => {
  await openScreen('SupportInfo', undefined)
  const download = async () => new File(await downloadFile('https://files.example/1', 'phieu_luong.pdf'))
  const [paySlip, another] = await Promise.all([download(), download()])
  expect([paySlip.exists, another.uri === paySlip.uri]).toEqual([true, false])
  // As on Android while a picture arrives.
  jest.spyOn(Directory.prototype, 'delete').mockImplementationOnce(() => {
    throw new Error('failed to delete')
  })
  await forgetSignIn()
  await settled()
  expect(paySlip.exists).toBe(false)
  expect((await download()).exists).toBe(true)
})

test('a document that is opened again while it arrives can be read both times, and later', async () => {
  const read = () => readKeptPdf('https://files.example/%PDF', 'lesson.pdf')
  const [first, second] = await Promise.all([read(), read()])
  expect([second, await read()]).toEqual([first, first])
})

test('a picture joins an album "Download" that is there, but never the folder of that name on Android', async () => {
  const found = {} as Album
  Album.get = async () => found
  Album.create = jest.fn()
  Asset.create = jest.fn()
  expect(await saveFile('file:///a.jpg', {})).toEqual(['success', 'Lưu ảnh thành công.'])
  if (Platform.OS === 'ios') expect(Asset.create).toHaveBeenCalledWith('file:///a.jpg', found)
  else expect(Album.create).toHaveBeenCalledWith('Download', ['file:///a.jpg'])
})

test.each([
  getAvatar(200000000101, 'small'),
  getAvatar('stranger'),
  getAvatarByEmployeeId(5102),
  resizeLinkImg(`${serviceOrigin('static')}/pictures/boat.png`),
])('a phone can decode %s', async address => {
  const bytes = await (await ask(new Request(address))).arrayBuffer()
  expect(Buffer.from(bytes).toString('latin1', 1, 4)).toBe('PNG')
})
