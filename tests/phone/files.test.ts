import { getDocumentAsync } from 'expo-document-picker'
import { Directory, File, Paths, type UploadOptions, type UploadTask } from 'expo-file-system'
import { StorageAccessFramework } from 'expo-file-system/legacy'
import { Album, Asset } from 'expo-media-library'
import { getAssetsAsync } from 'expo-media-library/legacy'
import { Platform } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import { downloadFile, putFile, readPiece, saveFile } from '@/core/device/media/files'
import { keptPdf } from '@/core/device/media/keptPdf'
import { forgetUsedFiles } from '@/core/device/media/ownFiles'
import { getPhotos } from '@/core/device/media/photoLibrary'
import { serviceOrigin } from '@/core/hosts'
import { dataOf } from '@/core/load/result'
import { pickedDocument } from '@/features/workspace/documents/upload/picked'
import { sendFile } from '@/features/workspace/documents/upload/sendFile'
import { forgetSignIn } from '@/navigation/signOut'
import { getAvatar, getAvatarByEmployeeId, resizeLinkImg } from '@/services/avatars'
import { VelmoraIc } from '@/services/ic'
import { store } from '@/store'
import { documents } from '../../sandbox/ic/documents/seeds'
import { settled } from '../application'
import { ask, sent } from '../requests'
import { openScreen } from './phone'

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }))
jest.mock('expo-media-library/legacy', () => ({ getAssetsAsync: jest.fn() }))

test('photos of an earlier run go soon after the start, those of this run with the person', async () => {
  const fileAt = (place: string) => {
    const file = new File(Paths.cache, place)
    file.create({ intermediates: true })
    return file
  }
  const old = ['Camera/1.jpg', 'ImageManipulator/1.jpg', '1.mp4', 'own/picked-1/a.pdf', 'own/download-1/a.pdf'].map(
    fileAt,
  )
  const kept = ['lesson.pdf.part', 'own/pictures/1', 'uploads/1'].map(fileAt)
  forgetUsedFiles()
  const taken = fileAt('Camera/2.jpg')
  await jest.advanceTimersByTimeAsync(2000)
  expect([...old, ...kept, taken].filter(({ exists }) => exists)).toEqual([...kept, taken])
  await forgetSignIn()
  expect(taken.exists).toBe(false)
})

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
  const read = async () => atob(await readPiece(await keptPdf('https://files.example/%PDF', 'lesson.pdf'), 0))
  expect([...(await Promise.all([read(), read()])), await read()]).toEqual(Array(3).fill(expect.stringMatching('%PDF')))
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

if (Platform.OS === 'android') {
  test('a photo can be opened whatever it is called', async () => {
    const assets = [{ uri: 'file:///storage/Ảnh/Giảm 50% #1 [2].jpg' }]
    jest.mocked(getAssetsAsync).mockResolvedValue({ assets } as never)
    const [photo] = (await getPhotos({})).photos
    expect(new File(photo!.uri).uri).toBe('file:///storage/%E1%BA%A2nh/Gi%E1%BA%A3m%2050%25%20%231%20%5B2%5D.jpg')
  })

  test('a document is saved as itself, in pieces, where people saved the last time as long as that is there', async () => {
    const provider = 'content://com.android.externalstorage.documents/tree'
    const chosen = `${provider}/primary%3AHR%2F2031`
    const ask = jest.spyOn(StorageAccessFramework, 'requestDirectoryPermissionsAsync')
    ask.mockResolvedValue({ granted: true, directoryUri: chosen })
    const folder = new Directory(chosen)
    folder.create({ intermediates: true })
    const create = jest.spyOn(Directory.prototype, 'createFile')
    const file = new File(Paths.cache, 'Đề_xuất.pdf')
    const content = '%PDF'.repeat(600_000)
    await file.write(content)
    jest.spyOn(File.prototype, 'bytes').mockRejectedValue(new Error('Out of memory'))
    await saveFile(file.uri, { name: '1/2.pdf' })
    // The system knows no type for this name.
    expect(create).toHaveBeenCalledWith('1_2.pdf', 'application/octet-stream')
    expect((await (folder.list()[0] as File).text()) === content).toBe(true)
    jest.spyOn(File.prototype, 'open').mockImplementationOnce(() => {
      throw new Error('No space left on device')
    })
    await expect(saveFile(file.uri, { name: '3.pdf' })).rejects.toThrow('No space')
    expect(folder.list()).toHaveLength(1)
    ask.mockResolvedValue({ granted: false })
    expect(await saveFile(file.uri, {})).toBeUndefined()
    folder.delete()
    await saveFile(file.uri, {})
    const documents = `${provider}/primary:Documents/document/primary:Documents`
    const again = `${chosen}/document/primary%3AHR%2F2031`
    expect(ask.mock.calls).toEqual([[documents], [again], [again], [documents]])
  })
}

test('uploads are given up when none of them moves any more', async () => {
  const uploads: UploadOptions[] = []
  const start = jest.spyOn(File.prototype, 'createUploadTask').mockImplementation((_, options) => {
    const { promise, reject } = Promise.withResolvers<never>()
    uploads.push(options!)
    return { uploadAsync: () => promise, cancel: reject } as unknown as UploadTask
  })
  const ended = jest.fn()
  for (const name of ['a.mp4', 'b.mp4']) putFile('https://files.example/1', `file:///${name}`).catch(ended)
  await jest.advanceTimersByTimeAsync(45_000)
  // The other one is waiting for its turn.
  uploads[0]!.onProgress!({ bytesSent: 1, totalBytes: 2 })
  await jest.advanceTimersByTimeAsync(45_000)
  expect(ended).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(20_000)
  expect(ended).toHaveBeenCalledTimes(2)
  start.mockRestore()
})

test.each([
  ['the drive', 'Dũng', 'Dự án mở rộng', /filename="B.+ \[5\]\.pdf"/],
  ['the file service', 'Trang', 'Hợp đồng', /"name":"Báo cáo \[5\]\.pdf"/],
])('%s gets a document under its own name, and the phone never holds all of it', async (_, as, folder, last) => {
  await openScreen('SupportInfo', undefined, { as })
  const file = new File(Paths.cache, 'a.pdf')
  await file.write('%PDF')
  jest.spyOn(File.prototype, 'bytes').mockRejectedValueOnce(new Error('Out of memory'))
  const name = 'Báo cáo [5].pdf'.normalize(Platform.OS === 'ios' ? 'NFD' : 'NFC')
  const assets = [{ uri: file.uri, name, lastModified: 0 }]
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets })
  const [picked] = await pickDocuments()
  const parentId = documents.all().find(one => one.name === folder)!.id
  const [row] = dataOf(await VelmoraIc.uploadFileMulti([{ status: 2, name: picked!.name, parentId }]))
  const { orgId } = store.getState().app.colleague!
  const sending = { orgId, replace: false, signal: new AbortController().signal }
  await sendFile(pickedDocument(picked!), row!, sending)
  expect(documents.find(row!.id)).toMatchObject({ name: 'Báo cáo [5].pdf', size: 4 })
  expect(sent.at(-1)!.body).toMatch(last)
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
