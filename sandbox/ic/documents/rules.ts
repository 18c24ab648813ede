/*
 * Holds the checks that the library's operations share: who may see an item, who may change it,
 * and which folder and name it may take. Each check either returns what the caller goes on with or
 * throws a Refusal, so callers run them before they write. Seeing needs the same organisation;
 * changing also needs a library role and an item that isn't locked.
 */
import { ETypeDoc, mainFolder } from '../../../src/services/ic/documents.ts'
import { LIBRARY_ROLES } from '../../../src/services/permissions.ts'
import type { Person } from '../../company.ts'
import { rolesOf } from '../../hr/permission.ts'
import { Refusal } from '../../service.ts'
import { documents, type StoredDocument } from './seeds.ts'

export const shown = ({ orgId: _, isLocked: __, isComing: ___, ...item }: StoredDocument) => item

/** What lies in a folder, for its own organisation. */
export const contentOf = (parentId: string | null, me: Person) =>
  documents.all().filter(one => one.orgId === Number(me.orgId) && !one.isComing && (one.parentId ?? null) === parentId)

export function existing(id: string, me: Person) {
  const item = documents.find(id)
  // An item of another organisation gets the same answer as one that doesn't exist.
  if (!item || item.orgId !== Number(me.orgId)) throw new Refusal('Mục này không còn trong thư viện')
  return item
}

const mustBeAdmin = (me: Person) => {
  if (!rolesOf(me).some(role => LIBRARY_ROLES.includes(role))) throw new Refusal('Bạn chỉ có quyền xem thư viện')
}

export function changeable(id: string, me: Person) {
  mustBeAdmin(me)
  const item = existing(id, me)
  if (item.isLocked) throw new Refusal(`“${item.name}” do Ban Giám đốc quản lý, bạn không thể thay đổi`)
  return item
}

/** The folder in which something may be put; nothing for the drive's own. */
export function targetFolder(id: string | null, me: Person) {
  mustBeAdmin(me)
  if (id === null || id === mainFolder) return null
  // The kind is checked before the lock, so a locked file is reported as not being a folder.
  if (existing(id, me).type !== ETypeDoc.folder) throw new Refusal('Mục này không phải là thư mục')
  return changeable(id, me).id
}

/** Names of a kind are unique within a folder. */
export function freeName(
  text: string,
  type: StoredDocument['type'],
  parentId: string | null,
  me: Person,
  own?: string,
) {
  const name = text.trim()
  if (!name) throw new Refusal('Tên không được để trống')
  // The comparison is exact, capitals included. A folder and a file may share a name, and files
  // still waiting for their content don't count, as contentOf leaves them out.
  if (contentOf(parentId, me).some(one => one.id !== own && one.name === name && one.type === type)) {
    throw new Refusal(`Thư mục này đã có “${name}”`)
  }
  return name
}
