/*
 * Checks which entries `config_menu` leaves on which card for a set of rights, using the
 * registry's own entries and cards made up here. The first import brings in no names and is there
 * for its effect alone.
 */
import '@/features/all'
import type { MenuRight } from '@/navigation/menu'
import { noRights } from '@/navigation/menuRights'
import { registry } from '@/navigation/registry'
import { config_menu } from './menuGroups'

const card = (keyObj: string, keys: string) => ({
  keyObj,
  title: keyObj,
  data: keys.split(' ').map(keyApp => ({ keyApp })),
})
/**
 * The key on `scm` belongs to no entry, so that card stays away even for somebody with
 * `hasPermissionSCM`.
 */
const cards = [
  card('hr', 'approveLeaves'),
  card('RPZK', ''),
  card('maintent', 'maintenance'),
  card('scm', 'nobodyKnowsThis'),
  card('folders', 'documents createFolder'),
]

/**
 * Starts from `noRights` and switches on only those held. Each group shrinks to its key followed
 * by the keys of its entries, so the comparison covers their order too.
 */
const shownWith = (...held: MenuRight[]) => {
  const rights = { ...noRights, ...Object.fromEntries(held.map(right => [right, true])) }
  return config_menu(cards, registry.menu(), rights).map(({ keyObj, data }) => [keyObj, ...data.map(({ key }) => key)])
}

/**
 * This card and the next need no right, so they stand in every row below.
 */
const maintent = ['maintent', 'maintenance']
const folders = ['folders', 'documents']

test.each<[string, MenuRight[], string[][]]>([
  ['nobody in particular', [], [maintent, folders]],
  ['a supervisor', ['supervisorHasPermission'], [['hr', 'approveLeaves'], maintent, folders]],
  ['who handles maintenance', ['hasPermissionMaintent'], [[...maintent, 'receiver_maintent'], folders]],
  ['who handles what the company has not', ['hasPermissionSCM'], [maintent, folders]],
  ['who looks after documents', ['hasPermissionLibrary'], [maintent, [...folders, 'createFolder']]],
  [
    'who plans shifts, on a card without entries',
    ['hasPermissionChangeShiftRPZK', 'hasPermissionRegisterShiftRPZK'],
    [['RPZK', 'rpzkShiftRequest', 'shiftRegister'], maintent, folders],
  ],
])('the menu of %s', (_, held, expected) => {
  expect(shownWith(...held)).toEqual(expected)
})
