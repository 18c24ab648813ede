/*
 * Tests the preview through an owner that keeps its files in state, and the addresses that
 * `viewerOf` builds. The first test deletes three files one after another, so each press works on
 * what the one before it left behind. The second is a table of extensions, each with the viewer
 * address it must give, or none.
 */
import { screen } from '@testing-library/dom'
import { useState } from 'react'
import { draw, user } from '../../../../tests/draw'
import { FilePreview } from './FilePreview'
import { type PreviewFile, viewerOf } from './fileKinds'

const note = (name: string, url: string): PreviewFile => ({ name, ext: '.txt', url })
/**
 * Two files share a name and differ only in `url`, so a deletion that went by name would take out
 * both.
 */
const stored = [note('1.txt', 'https://a/1'), note('Ghi chú.txt', 'https://a/2'), note('Ghi chú.txt', 'https://a/3')]

test('deleting takes out one file, and the viewer stays where it was', async () => {
  const [onClose, onChangeIndex] = [jest.fn(), jest.fn()]
  function Owner() {
    const [files, setFiles] = useState(stored)
    const keep = (_: PreviewFile, __: number, left: PreviewFile[]) => setFiles(left)
    // `index` stays 1 throughout, so the later pages come from the viewer's own state.
    return <FilePreview show canDelete index={1} {...{ files, onClose, onChangeIndex }} onDeleteFile={keep} />
  }
  await draw(<Owner />)
  await user.click(screen.getByLabelText('Xóa'))
  expect(screen.getByText('2 / 2')).toBeVisible()
  expect(screen.getAllByText('Ghi chú.txt')).toHaveLength(1)
  await user.click(screen.getByLabelText('Xóa'))
  // The first deletion left page 1 in place and reported nothing; the second leaves one file, so
  // the page falls to 0.
  expect(onChangeIndex.mock.calls).toEqual([[0]])
  await user.click(screen.getByLabelText('Xóa'))
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(screen.queryByRole('dialog')).toBeNull()
})

test.each([
  [
    '.docx',
    'https://view.officeapps.live.com/op/view.aspx?src=https%3A%2F%2Fa%2Fb%3Fid%3D1%26v%3D2&wdOrigin=BROWSELINK',
  ],
  ['.pptx', 'https://docs.google.com/viewerng/viewer?url=https%3A%2F%2Fa%2Fb%3Fid%3D1%26v%3D2'],
  ['.mp3', undefined],
])('an online viewer for %s', (ext, address) => {
  expect(viewerOf({ name: `Tệp${ext}`, ext, url: 'https://a/b?id=1&v=2' })).toBe(address)
})
