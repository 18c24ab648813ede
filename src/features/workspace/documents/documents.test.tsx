/*
 * Walks through the library's screens as a person would, pressing and typing the texts that show,
 * while the seeded `documents` stand in for the drive behind them. A test opens a screen with
 * `openScreen`, may move on with `goOn`, and plays a colleague by changing `documents` directly,
 * without the app knowing. Results are read in four places: the screen, the messages collected in
 * `said`, the records in `documents`, and the calls to `window.open`. `failNext`, `loseNext` and
 * `refuseNext` have to be set just before the press whose request they are meant for.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack, navigation, open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { documents } from '../../../../sandbox/ic/documents/seeds'
import {
  failNext,
  goOn,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  type,
} from '../../../../tests/openScreen'
import { shareAddress } from './library/opening'
import { splitName } from './modes'

/**
 * One spy serves all the tests, so its calls would add up from test to test. `mockClear` empties
 * them but keeps the `null` answer, which `mockReset` would drop.
 */
const browser = jest.spyOn(window, 'open').mockReturnValue(null)
beforeEach(() => browser.mockClear())

const { changeNameDocument, moveToNewFolder, deleteFileFolder } = VelmoraIc
const menuOf = (name: string) => press(`Tuỳ chọn cho ${name}`)
/**
 * Looks the records up anew at each call, so it sees what the app has changed meanwhile. Tests
 * that write to a record rely on getting the drive's own one here and not a copy.
 */
const named = (name: string) => documents.all().filter(one => one.name === name)
/** The folders in which something of that name lies. */
const placesOf = (name: string) => named(name).map(one => documents.find(one.parentId)?.name)
/**
 * Route params for a seeded folder. A name that does not exist throws here, and of several with
 * the same name the first counts.
 */
const folder = (name: string) => ({ dataId: named(name)[0]!.id, namePage: name })

test('an administrator puts the library in order, and a colleague finds what is there', async () => {
  await openScreen('DocumentLibrary', undefined, { as: 'Dũng' })
  await press('Thêm vào thư mục')
  await press('Tạo thư mục')
  // Pressed with the name still empty, which gives the first of the messages expected below. The
  // form stays open for the second attempt.
  await press('Tạo')
  await type('Tên thư mục', 'Hợp đồng mẫu')
  await press('Tạo')
  await press('Hợp đồng mẫu')
  expect(screen.getByText('Không có tài liệu nào')).toBeVisible()

  await press('Thêm vào thư mục')
  await press('Tạo liên kết')
  await type('Tên liên kết', 'Công báo')
  await type('Đường dẫn', 'công báo')
  await press('Tạo')
  await type('Đường dẫn', 'congbao.example/luat')
  await press('Tạo')
  expect(named('Công báo')[0]?.path).toBe('https://congbao.example/luat')
  await menuOf('Công báo')
  await press('Đổi tên')
  await type('Tên liên kết', 'Công báo Chính phủ')
  await press('Đổi tên')
  expect(screen.getByText('Công báo Chính phủ')).toBeVisible()
  expect(said).toEqual([
    'Vui lòng nhập tên thư mục.',
    'Tạo thư mục thành công',
    'Đường dẫn không đúng định dạng url. Vui lòng nhập lại.',
    'Tạo link thành công',
    'Đổi tên thành công',
  ])

  // Two files go to where one of their names is taken.
  documents.add({ ...named('Logo An Phú.png')[0]!, id: 'old', parentId: named('Biểu mẫu')[0]!.id })
  // The list in `said` starts afresh here: the next expectation on it holds none of the five
  // messages above.
  await goOn('DocumentLibrary', folder('Truyền thông'), { as: 'Dũng' })
  await press('Chọn nhiều mục')
  await press('Logo An Phú.png')
  await press('Giới thiệu An Phú.pptx')
  expect(screen.getByText('2 mục')).toBeVisible()
  await press('Di chuyển')
  // The move begins at the drive's own folder, which takes folders but no files. This press
  // therefore only gives the first message, and the second one, inside "Biểu mẫu", does the
  // moving.
  await press('Di chuyển đến đây')
  await press('Biểu mẫu')
  await press('Di chuyển đến đây')
  expect(screen.getByText(/^Tập tin “Logo An Phú.png" đã tồn tại/)).toBeVisible()
  await press('Thay thế')
  expect(said).toEqual(['Chỉ có thể di chuyển thư mục vào trang này', 'Đã di chuyển 2 mục tới "Biểu mẫu"'])
  expect(screen.getByText('Truyền thông')).toBeVisible()
  expect(screen.queryByText('Logo An Phú.png')).toBeNull()
  // Together these two lines show which file won: one of that name is left, it lies in the target,
  // and it is not the one that lay there before.
  expect(named('Logo An Phú.png').map(({ id }) => id)).not.toContain('old')
  expect(placesOf('Logo An Phú.png')).toEqual(['Biểu mẫu'])

  // "An" is no administrator, so the button for adding must be missing, while searching and
  // opening work as before.
  await goOn('DocumentLibrary', undefined, { as: 'An' })
  expect(screen.queryByText('Thêm vào thư mục')).toBeNull()
  await press('Tìm kiếm theo tên file, thư mục')
  await type('Tìm kiếm theo tên file, thư mục', 'logo')
  expect(screen.getByText('2 kết quả')).toBeVisible()
  await press('Logo An Phú.png')
  expect(screen.getByLabelText('Logo An Phú.png').querySelector('img')?.src).toMatch(
    /^http:\/\/ic\.localhost:4000\/call\/im_api\/file\/d\d+\?access_token=./,
  )
  await press('Đóng')
  await type('Tìm kiếm theo tên file, thư mục', 'nội quy')
  await press('Nội quy lao động.pdf')
  // Exactly one call: the picture was shown inside the app, and only the PDF went to the browser.
  expect(browser.mock.calls).toEqual([
    [expect.stringMatching(/\/call\/im_api\/file\/d\d+\?access_token=./), '_blank', 'noopener'],
  ])
  await press('Huỷ')
  await press('Gần đây')
  // The last one opened stands first. `getAllByText` gives the rows in the order of the page, so
  // this checks the order too.
  expect(screen.getAllByText(/\.(png|pdf)$/).map(({ textContent }) => textContent)).toEqual([
    'Nội quy lao động.pdf',
    'Logo An Phú.png',
  ])
})

test('"Gần đây" forgets what was deleted: by somebody else when it is opened, with its folder at once', async () => {
  const other = 'Giới thiệu An Phú.pptx'
  await openScreen('DocumentLibrary', folder('Truyền thông'), { as: 'Dũng' })
  await press(other)
  await press('Logo An Phú.png')
  await press('Đóng')
  // Removed behind the app's back, so "Gần đây" still lists the file. Only the attempt to open it
  // brings the message and takes the row away.
  documents.remove(named(other)[0]!.id)
  await press('Gần đây')
  await press(other)
  expect(said).toEqual([`“${other}” không còn trong thư viện.`])
  expect(screen.queryByText(other)).toBeNull()
  expect(screen.getByText('Logo An Phú.png')).toBeVisible()

  await goOn('DocumentLibrary', undefined, { as: 'Dũng' })
  // This time the app itself deletes the folder. The picture that was left in "Gần đây" lay in it
  // and must go without being pressed first. The first "Xóa" is the menu's, the second confirms.
  await menuOf('Truyền thông')
  await press('Xóa')
  await press('Xóa')
  await press('Gần đây')
  expect(screen.getByText('Chưa mở tài liệu nào')).toBeVisible()
})

test('"Gần đây" opens what a colleague has renamed, also outside of all folders', async () => {
  const name = 'Bộ nhận diện.zip'
  const change = (changes: object) => documents.change(named(name)[0]!.id, changes)
  // A file with `parentId: null` lies in no folder and shows on the drive's first page. That has
  // to be set before the screen loads its list.
  await openScreen('DocumentLibrary', undefined, { as: 'Dũng', before: () => change({ parentId: null }) })
  await press(name)
  // The recent list still shows the old name, which is why the same `name` is pressed again. Both
  // openings must reach the browser, with no message about a missing file.
  change({ name: 'Nhận diện.zip' })
  await press('Gần đây')
  await press(name)
  expect(said).toEqual([])
  expect(browser).toHaveBeenCalledTimes(2)
})

test('"Gần đây" opens the file that has replaced another', async () => {
  const name = 'Lịch giao hàng tuần này.xlsx'
  await openScreen('DocumentLibrary', folder('Cửa hàng'), { as: 'An' })
  await press(name)
  const [old] = named(name)
  documents.remove(old!.id)
  // The new record has the same name and folder but another id, so the remembered id leads
  // nowhere. The second address has to carry the id of the new file.
  documents.add({ ...old!, id: 'newer' })
  await press('Gần đây')
  await press(name)
  expect(said).toEqual([])
  expect(browser.mock.calls[1]![0]).toMatch(/file\/newer/)
})

test("an ending that is typed along stands once, and a colleague's new name is shown before it is replaced", async () => {
  await openScreen('DocumentLibrary', folder('Biểu mẫu'), { as: 'Dũng' })
  const [file] = named('Mẫu cũ.rar')
  await menuOf('Mẫu cũ.rar')
  await press('Đổi tên')
  await type('Tên file', 'Mẫu 2031.rar')
  // Renamed while the form is open. The first press must therefore change nothing and only report
  // it; the next one may go ahead, as the person has now been told.
  file!.name = 'Mẫu của Hà.rar'
  await press('Đổi tên')
  expect(said).toEqual([failureTexts.quicker])
  expect(file!.name).toBe('Mẫu của Hà.rar')
  // The new name does reach the drive, only the answer is lost. The app cannot know that and says
  // it is unsure; pressing again with the name already in place has to end in success.
  loseNext(changeNameDocument)
  await press('Đổi tên')
  expect(file!.name).toBe('Mẫu 2031.rar')
  await press('Đổi tên')
  expect(said.slice(1)).toEqual([failureTexts.unsure, 'Đổi tên thành công'])
})

// Each row gives a title, the request that fails, the folders where the name is found afterwards,
// and those where the spare name "(bản cũ)" is found. The rows follow the steps of replacing:
// rename the old file, move the new one in, delete the old one. If only the deletion fails, both
// files lie in "Biểu mẫu", the old one under its spare name.
test.each([
  ['the old one stays in place', changeNameDocument, ['Biểu mẫu', 'Vận hành'], []],
  ['the old one gets its name back', moveToNewFolder, ['Biểu mẫu', 'Vận hành'], []],
  ['the old one keeps its spare name', deleteFileFolder, ['Biểu mẫu'], ['Biểu mẫu']],
])('a move that breaks off loses nothing: %s', async (_, operation, places, spare) => {
  const name = 'Quy trình mở cửa.pdf'
  await openScreen('DocumentLibrary', folder('Vận hành'), { as: 'Dũng' })
  documents.add({ ...named(name)[0]!, id: 'old', parentId: named('Biểu mẫu')[0]!.id })
  await menuOf(name)
  await press('Di chuyển')
  await press('Biểu mẫu')
  await press('Di chuyển đến đây')
  // Set only after the question about the taken name has appeared, so that it strikes the
  // replacing itself.
  failNext(operation)
  await press('Thay thế')
  expect(placesOf(name)).toEqual(places)
  expect(placesOf('Quy trình mở cửa (bản cũ).pdf')).toEqual(spare)
  expect(said).toHaveLength(1)
})

test('a move whose answer got lost is not tried again, and the folder it left knows', async () => {
  await openScreen('DocumentLibrary', folder('Trưng bày'), { as: 'Dũng' })
  await menuOf('Kệ hàng Tết.png')
  await press('Di chuyển')
  await press('Biểu mẫu')
  // The file does arrive, though the app hears nothing of it. The second press must find it
  // already there and report success, not take it for a stranger with the same name.
  loseNext(moveToNewFolder)
  await press('Di chuyển đến đây')
  await press('Di chuyển đến đây')
  expect(said).toEqual([failureTexts.offline, 'Đã di chuyển "Kệ hàng Tết.png" tới "Biểu mẫu"'])
  expect(screen.queryByText('Kệ hàng Tết.png')).toBeNull()
})

test('a file that a colleague has taken elsewhere meanwhile is not replaced there', async () => {
  const name = 'Kệ hàng Tết.png'
  await openScreen('DocumentLibrary', folder('Trưng bày'), { as: 'Dũng' })
  const old = documents.add({ ...named(name)[0]!, id: 'old', parentId: named('Biểu mẫu')[0]!.id })
  await menuOf(name)
  await press('Di chuyển')
  await press('Biểu mẫu')
  await press('Di chuyển đến đây')
  // The question on the screen was about a file that has now left the folder. Replacing must stop,
  // or the colleague's file would be deleted in its new place. With the name free, the plain move
  // afterwards succeeds and both files remain.
  old.parentId = named('Vận hành')[0]!.id
  await press('Thay thế')
  expect(said).toEqual([failureTexts.quicker])
  await press('Di chuyển đến đây')
  expect(placesOf(name).sort()).toEqual(['Biểu mẫu', 'Vận hành'])
})

test('a folder goes neither into itself nor in place of the one that holds it', async () => {
  await openScreen('DocumentLibrary', folder('Vận hành'), { as: 'Dũng' })
  // This "Cửa hàng" lies in "Vận hành", which itself lies within the outer "Cửa hàng". Moved to
  // the top it meets the outer one, and replacing that would delete the very folder being moved.
  const inner = documents.add({ ...named('Cửa hàng')[0]!, id: 'inner', parentId: named('Vận hành')[0]!.id })
  await goOn('ModalMoveFile', { listMove: [inner], originRoute: inner.parentId! }, { as: 'Dũng' })
  await press('Di chuyển đến đây')
  expect(screen.getByText(/Mọi tài liệu trong thư mục cũ sẽ bị xóa\.$/)).toBeVisible()
  await press('Thay thế')
  expect(said).toEqual(['Không thể thay thế "Cửa hàng" vì mục cần di chuyển nằm trong đó.'])
  expect(named('Cửa hàng')).toHaveLength(2)

  await press('Hủy')
  await goOn('ModalMoveFile', { listMove: named('Biểu mẫu'), originRoute: 'main' }, { as: 'Dũng' })
  // Pressing the folder that is on the move must not lead into it: its row, with the remark, still
  // shows.
  await press('Biểu mẫu')
  expect(screen.getByText('Đang được di chuyển')).toBeVisible()
})

test('what can be deleted goes, and the rest is counted', async () => {
  await openScreen('DocumentLibrary', folder('Trưng bày'), { as: 'Dũng' })
  await press('Chọn nhiều mục')
  await press('Chọn tất cả')
  // After choosing all, these two presses take two files out again. Three remain, of which one is
  // refused, hence "2" and "1" in the message.
  await press('Kệ hàng Tết.png')
  await press('Sơ đồ quầy kệ.pdf')
  await press('Xóa')
  refuseNext(deleteFileFolder, 'Tệp đang được mở')
  await press('Xóa')
  expect(said).toEqual(['Đã xóa 2 mục, 1 mục không xóa được'])

  await menuOf('Kệ hàng Tết.png')
  await press('Xóa')
  // With a single item the refusal is shown in the server's own words, and the question stays
  // open, so the next "Xóa" is a second attempt.
  refuseNext(deleteFileFolder, 'Tệp đang được mở')
  await press('Xóa')
  await press('Xóa')
  expect(said.slice(1)).toEqual(['Tệp đang được mở', 'Đã xóa file "Kệ hàng Tết.png"'])
})

test('after a copy that failed for one item nothing stays chosen, so that the others are not copied twice', async () => {
  await openScreen('DocumentLibrary', undefined, { as: 'Dũng' })
  // Opened on top of the first page, so that going back at the end would have somewhere to go.
  open('DocumentLibrary', folder('Trưng bày'))
  await settled()
  await press('Chọn nhiều mục')
  await press('Kệ hàng Tết.png')
  await press('Sơ đồ quầy kệ.pdf')
  // Strikes the first of the two copies. The second still succeeds and shows as "(2)", so keeping
  // the choice would invite a second copy of it.
  refuseNext(VelmoraIc.duplicateFileFolder, 'Tệp đang được mở')
  await press('Sao chép')
  expect(said).toEqual(['Không sao chép được 1 mục.'])
  expect(screen.getByText('Sơ đồ quầy kệ (2).pdf')).toBeVisible()
  expect(screen.queryByText('2 mục')).toBeNull()

  await press('Chọn nhiều mục')
  await press('Kệ hàng Tết.png')
  loseNext(VelmoraIc.duplicateFileFolder)
  await press('Sao chép')
  expect(said.at(-1)).toBe(failureTexts.unsure)
  expect(screen.queryByText('1 mục')).toBeNull()

  // Back ends a choice before it leaves the folder.
  await press('Chọn nhiều mục')
  goBack()
  await settled()
  expect(screen.getByText('Trưng bày')).toBeVisible()
})

test('a copied link leads to its file, and a file keeps its ending however that is written', async () => {
  const [logo] = named('Logo An Phú.png')
  // No `namePage` is given, as with a link from outside, so the title falls back to "Thư mục".
  await openScreen('DocumentLibrary', { dataId: logo!.parentId!, fileId: logo!.id })
  expect(screen.getByText(/^Từ liên kết · /)).toBeVisible()
  expect(screen.getByText('Thư mục', { selector: 'h1' })).toBeVisible()
  await goOn('DocumentLibrary', { dataId: logo!.parentId!, fileId: 'gone' })
  expect(said).toEqual(['File trong liên kết không còn ở thư mục này.'])
  // A link has no page of its own either.
  const [map] = named('Bản đồ cửa hàng')
  expect(shareAddress(map!)).toMatch(new RegExp(`/folder/${map!.parentId}\\?fileId=${map!.id}$`))
  // The ending is recognised in spite of its capitals and comes back as it was written, not as
  // `ext` has it.
  expect(splitName({ ...logo!, name: 'Ảnh.JPG', ext: '.jpg' })).toEqual(['Ảnh', '.JPG'])
})

test('links open as pages, and only our own know their reader', async () => {
  // Presses an item and tells which page is now on top, with the address it was given.
  const opened = async (name: string) => {
    await press(name)
    const { name: route, params } = navigation.getRootState()!.routes.at(-1)!
    return [route, (params as { link?: string }).link]
  }
  await openScreen('DocumentLibrary', undefined)
  expect(await opened('Cổng thông tin An Phú')).toEqual(['WebviewNotifi', 'https://anphu.example'])
  await goOn('DocumentLibrary', folder('Đào tạo'))
  expect(await opened('Bài học trên ứng dụng')).toEqual([
    'WebviewNotifi',
    expect.stringMatching(/^http:\/\/ic\.localhost:4000\/hoc-tap\?access_token=./),
  ])
  // An address that is no web page opens nothing: the library stays on top, and its params hold no
  // `link`.
  documents.add({ ...named('Bài học trên ứng dụng')[0]!, id: 'bad', name: 'Quà tặng', path: 'javascript:alert(1)' })
  await goOn('DocumentLibrary', folder('Đào tạo'))
  expect(await opened('Quà tặng')).toEqual(['DocumentLibrary', undefined])
  expect(said).toEqual(['Đường dẫn này không phải là một trang web.'])
})
