import type { ContactItem } from '@/kit/structure/convert'
import type { Id } from '@/services/hr/employee'
import { ESearchEntityType, type SearchEntity } from '@/services/hr/structure'
import { type MailParty, MailRecipientType as Type } from '@/services/ic/mail'
import type { MailOrgSetting } from '@/services/ic/mailSending'
import { extractInfo, isMailAddress } from '../shared/Utils_mail'

/** One entry of To or Cc: what it is called on the screen, and what goes out for it. */
export type PickedRecipient = { key: string; label: string; parties: MailParty[]; isOutside?: boolean }

/** A colleague, or a saved group of contacts, which has no user id. */
export type MailContact = { zeniId?: Id; fullName?: string; email?: string | null; contactItemGroup?: ContactItem[] }

/** Whoever has no account has no mailbox either. A saved group has none of its own. */
export const canGetMail = ({ zeniId, contactItemGroup }: MailContact) => !!(zeniId || contactItemGroup?.length)

const named = (type: number, id: Id, name = '', email?: string | null): MailParty => ({
  type,
  id,
  name,
  content: name,
  email: email ?? '',
})

/** The service fills in how many have read it. */
const unit = (type: number, id: Id, name = ''): MailParty => ({
  type,
  id,
  name,
  countReaded: null,
  countTotalReceiver: null,
  parentId: null,
  percentRead: null,
})

const keyOf = ({ type, id, name }: MailParty) => `${type} ${type === Type.outside ? name : id}`
export const keyOfAll = (parties: MailParty[] | null | undefined) => (parties ?? []).map(keyOf).join()

const entryOf = (parties: MailParty[], label?: string): PickedRecipient => ({
  key: keyOfAll(parties),
  label: label || ' ',
  parties,
})

function partiesOfItem(item: ContactItem) {
  if (item.type === 1) return [named(Type.user, item.zeniId!, item.fullName, item.email)]
  if (item.type === 2) return [unit(Type.department, item.departmentId!, item.departmentName)]
  return item.type === 3 ? [unit(Type.jobtitle, item.jobtitleId!, item.jobtitleName)] : []
}

export function fromContact({ zeniId = 0, fullName, email, contactItemGroup }: MailContact) {
  const isGroup = !zeniId && contactItemGroup
  return entryOf(
    isGroup ? contactItemGroup.flatMap(partiesOfItem) : [named(Type.user, zeniId, fullName, email)],
    fullName,
  )
}

export const fromAddress = (address: string, label = address): PickedRecipient => ({
  ...entryOf([{ type: Type.outside, id: Type.outside, name: address }], label),
  isOutside: true,
})

/** A party of another message keeps its kind. An outside one may be written as `Name <address>`. */
export function fromParty({ type, id, name = '', email }: MailParty, splits = false) {
  const split = splits ? extractInfo(name) : null
  if (type === Type.outside) return fromAddress(split?.email ?? name, split?.fullName ?? name)
  const fullName = split?.fullName ?? name
  return entryOf([named(type, id, fullName, email)], fullName)
}

/** Nothing for what a mail can't be addressed to: a company, somebody without an account. */
export function fromTree({ type, name, zeniId, email, departmentId, jobtitleId }: SearchEntity): PickedRecipient[] {
  if (type === ESearchEntityType.User) return zeniId ? [fromContact({ zeniId, fullName: name, email })] : []
  if (type === ESearchEntityType.Jobtitle) return [entryOf([unit(Type.jobtitle, jobtitleId!, name)], name)]
  const isDepartment = type === ESearchEntityType.Department || type === ESearchEntityType.DepartmentUpdate
  return isDepartment ? [entryOf([unit(Type.department, departmentId!, name)], name)] : []
}

/** Whoever was chosen alone and within a group stands there once. */
export function checkListUser(list: PickedRecipient[]) {
  const parties = list.flatMap(entry => entry.parties)
  const keys = parties.map(keyOf)
  return parties.filter((_, place) => keys.indexOf(keys[place]!) === place)
}

export const isSameRecipient = (one: PickedRecipient, other: PickedRecipient) => one.key === other.key

export const withAdded = (list: PickedRecipient[], entries: PickedRecipient[]) => [
  ...list,
  ...entries.filter(entry => !list.some(one => isSameRecipient(one, entry))),
]

type Lines = Record<'tos' | 'cCs', PickedRecipient[]>

/** The recipients of another kind of answer, with those whom the user has added to the one before. Each stands once. */
export function withOwn(prefill: Lines, written: Lines, start: Lines): Lines {
  const added = (line: keyof Lines) => written[line].filter(entry => !start[line].includes(entry))
  if (!added('tos').length && !added('cCs').length) return prefill
  const without = (list: PickedRecipient[], others: PickedRecipient[]) =>
    list.filter(entry => !others.some(one => isSameRecipient(one, entry)))
  const tos = withAdded(prefill.tos, added('tos'))
  const cCs = withAdded(without(prefill.cCs, added('tos')), without(added('cCs'), tos))
  return { tos, cCs }
}

/** A typed address, completed with each allowed domain that begins as its own does. */
export function offeredAddresses(text: string, setting?: MailOrgSetting) {
  if (!setting?.outgoingDNS || !isMailAddress(text)) return []
  const [name, domain = ''] = text.split('@')
  return (setting.whiteListDNS ?? [])
    .filter(({ isActive, domainName }) => isActive && domainName?.trim().toLowerCase().startsWith(domain.toLowerCase()))
    .map(({ domainName }) => `${name}@${domainName}`)
}
