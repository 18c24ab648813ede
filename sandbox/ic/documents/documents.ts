/*
 * Answers the library's requests to list, search, create, rename, delete, duplicate and move
 * items. Each change first passes through the shared rules, which refuse by throwing, and only
 * then touches the collection, so a refused request leaves it as it was. Folders hold no list of
 * their children: the tree exists only in each item's parentId, which is why deleting and copying
 * search the whole collection at every level. The two bare imports are there for the routes they
 * register.
 */
import { removeAccents } from '../../../src/core/text/foldText.ts'
import { documentOperations, ETypeDoc } from '../../../src/services/ic/documents.ts'
import { newId } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { copyContent } from './content.ts'
import { changeable, contentOf, existing, freeName, shown, targetFolder } from './rules.ts'
import { documents, extOf, type StoredDocument } from './seeds.ts'
import './largeFolder.ts'
import './upload.ts'

answer(documentOperations.getListDocument)((_, me) => ({ data: contentOf(null, me).map(shown) }))

answer(documentOperations.getListDocChild)(({ id }, me) => ({
  data: contentOf(existing(id, me).id, me).map(shown),
}))

answer(documentOperations.searchDocument)(({ query }, me) => {
  // Query and names are folded in the same way before they are compared. A blank query matches
  // every name, and the answer stops at 100 items.
  const wanted = removeAccents(query.trim())
  const found = documents
    .all()
    .filter(one => one.orgId === Number(me.orgId) && !one.isComing && removeAccents(one.name).includes(wanted))
  return { data: found.slice(0, 100).map(one => ({ ...shown(one), parentName: documents.find(one.parentId)?.name })) }
})

const add = (item: Omit<StoredDocument, 'id' | 'orgId' | 'updatedAt'>, me: Person) =>
  documents.add({ ...item, id: `d${newId()}`, orgId: Number(me.orgId), updatedAt: now() })

answer(documentOperations.createFolder)(({ name, parentId }, me) => {
  const folder = targetFolder(parentId, me)
  const type = ETypeDoc.folder
  return { data: add({ type, parentId: folder, name: freeName(name, type, folder, me) }, me).id }
})

answer(documentOperations.createLink)(({ name, parentId, path }, me) => {
  const folder = targetFolder(parentId, me)
  const type = ETypeDoc.link
  return { data: add({ type, parentId: folder, name: freeName(name, type, folder, me), path }, me).id }
})

answer(documentOperations.changeNameDocument)(({ id, name }, me) => {
  const { type, parentId } = changeable(id, me)
  // The item's own id is passed along so that its present name doesn't count as taken.
  const own = freeName(name, type, parentId ?? null, me, id)
  documents.change(id, { name: own, updatedAt: now(), ...(type === ETypeDoc.file && { ext: extOf(own) }) })
  return { data: true }
})

const removeAll = (id: string) => {
  // The filter gives a new array, so removing items during the walk skips none. Children go before
  // their folder.
  for (const inner of documents.all().filter(one => one.parentId === id)) removeAll(inner.id)
  documents.remove(id)
}
answer(documentOperations.deleteFileFolder)(({ id }, me) => {
  removeAll(changeable(id, me).id)
  return { data: true }
})

/** "Logo.png" becomes "Logo (2).png", or whatever number is free. */
function copyName({ name, type, parentId }: StoredDocument, me: Person) {
  // Only a file's ending is kept apart. In a folder named “Bản 1.5”, the “.5” stays in the stem
  // and the copy is “Bản 1.5 (2)”.
  const ext = type === ETypeDoc.file ? extOf(name) : ''
  const stem = name.slice(0, name.length - ext.length)
  // Names of all kinds count here, so a folder called “Logo (2).png” also pushes the copy on to
  // “Logo (3).png”.
  const taken = contentOf(parentId ?? null, me).map(one => one.name)
  let number = 2
  while (taken.includes(`${stem} (${number})${ext}`)) number++
  return `${stem} (${number})${ext}`
}

function copyInto(item: StoredDocument, parentId: string | null, name: string, me: Person) {
  const inner = documents.all().filter(one => one.parentId === item.id)
  // The copy gets a new id and the caller's organisation from add, and it doesn't inherit the
  // lock.
  const { id: _, orgId: __, isLocked: ___, ...rest } = item
  const copy = add({ ...rest, parentId, name }, me)
  copyContent(item.id, copy.id)
  // What lies inside keeps its names, since the new folder starts empty and nothing there can
  // clash.
  for (const one of inner) copyInto(one, copy.id, one.name, me)
}
answer(documentOperations.duplicateFileFolder)(({ id }, me) => {
  const item = changeable(id, me)
  copyInto(item, item.parentId ?? null, copyName(item, me), me)
  return { data: true }
})

const isWithin = (id: string | null | undefined, folder: string): boolean =>
  !!id && (id === folder || isWithin(documents.find(id)?.parentId, folder))

answer(documentOperations.moveToNewFolder)(({ target, id }, me) => {
  const { name, type } = changeable(id, me)
  const folder = targetFolder(target, me)
  // Must come before the change: a folder placed below itself would form a ring, and the walks up
  // and down the tree would never end.
  if (isWithin(folder, id)) throw new Refusal('Không thể chuyển thư mục vào chính nó')
  if (!folder && type !== ETypeDoc.folder) throw new Refusal('Trang đầu của thư viện chỉ nhận thư mục')
  // Called only for its refusal when the name is taken in the new folder; the returned name isn't
  // needed.
  freeName(name, type, folder, me, id)
  documents.change(id, { parentId: folder })
  return { data: true }
})
