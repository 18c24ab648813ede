/*
 * Fills the library on request with one very full folder, for the organisation of the main staff.
 * A repeated request adds nothing as long as that folder is there, and either way the browser is
 * sent back to the start page.
 */
import { ETypeDoc } from '../../../src/services/ic/documents.ts'
import { organisation } from '../../company.ts'
import { service } from '../../service.ts'
import { daysAgo } from '../../time.ts'
import { documents } from './seeds.ts'

export const largeFolderId = 'large'
const subjects = ['Hoá đơn', 'Phiếu nhập kho', 'Biên bản giao hàng', 'Đối soát', 'Ảnh kệ hàng', 'Bảng kê']
const endings = ['.pdf', '.xlsx', '.jpg', '.docx', '.zip']

/** One folder with 5,000 files. */
service.post('/sandbox/largeFolder', c => {
  if (!documents.find(largeFolderId)) {
    const orgId = organisation.id
    const files = Array.from({ length: 5000 }, (_, index) => {
      // In no order of name, time or size.
      const number = (index * 1777) % 5000
      // 1777 and 5000 share no factor, so each number from 0 to 4999 comes up once and the ids
      // stay unique. Index 3 gives 5331 % 5000 = 331, hence “Phiếu nhập kho 332.xlsx”.
      const ext = endings[number % endings.length]!
      const name = `${subjects[number % subjects.length]} ${number + 1}${ext}`
      const updatedAt = daysAgo((index * 31) % 900)
      const size = 1000 + ((index * 7919) % 5_000_000)
      return { id: `large${number}`, orgId, parentId: largeFolderId, type: ETypeDoc.file, name, ext, size, updatedAt }
    })
    documents.all().push({ id: largeFolderId, orgId, type: ETypeDoc.folder, name: 'Lưu trữ', updatedAt: daysAgo(0) })
    documents.all().push(...files)
  }
  return c.redirect('/', 303)
})
