/*
 * Checks small helpers for avatars, maps, codes, organisations and permissions in a single table.
 * Each row holds a title, a result and the value expected. The helpers already run while the table
 * is being built, before the first test starts, so one that throws stops the whole file instead of
 * failing its own row.
 */
import { getAvatar, getNameHomePage, getNameImage, resizeLinkImg } from '@/services/avatars'
import { getUriMap } from '@/services/checkInMap'
import { checkSettingItem, checkStatusDeploymentNew, configReaction, configReactionCommentV2 } from '@/services/codes'
import { isMainCompany, isProductTeam } from '@/services/orgs'
import { filterMenuByUserPermission } from '@/services/permissions'

const picture = 'is_check_picture'
/**
 * The order matters: slice(1) below leaves out the picture setting and keeps the two required
 * ones.
 */
const all = [picture, 'is_required_picture', 'is_required_desscription']
/**
 * Ends in the question mark, so that the two map rows spell out just their query.
 */
const map = 'http://hr.localhost:4000/views/maps?'
/**
 * Read once, so that the three deployment rows measure their times from the same moment.
 */
const now = Date.now()
/**
 * Gives an ISO time in UTC without its closing Z: inHours(2) lies 7,200,000 ms after now. As the
 * zone is gone from the text, the rows hold if the helper reads it as UTC or the machine runs in
 * UTC.
 */
const inHours = (hours: number) => new Date(now + hours * 3_600_000).toISOString().replace('Z', '')
/**
 * The fields both product team rows have in common; their own values play no part in what the rows
 * compare.
 */
const colleague = { zeniId: 5, id: 1, userId: '', fullName: '' }
/**
 * Varies the department alone. The two product team rows share one orgId, so 1284 against 1 is
 * what turns the answer from true to false.
 */
const at = (departmentId: number) => ({ departmentId, departmentName: '', jobtitleId: 1, jobtitleName: '' })

// Both value columns are unknown because the rows mix texts, numbers, booleans and objects.
test.each<[string, unknown, unknown]>([
  ['a small avatar', getAvatar(5, 'small'), 'http://hr.localhost:4000/avatar/5?size=small'],
  ['nobody', getAvatar(undefined), ''],
  ['the given name', getNameHomePage({ fullName: 'Nguyễn Thị An ' }), { shortName: 'An', photo: null }],
  [
    'a thumbnail',
    resizeLinkImg('http://static.localhost:4000/a.b/c.png?v=1'),
    'http://static.localhost:4000/a.b/c_small.png?v=1',
  ],
  [
    'of a large copy',
    resizeLinkImg('http://static.localhost:4000/c_large.png'),
    'http://static.localhost:4000/c_small.png',
  ],
  [
    'of a picture without a kind',
    resizeLinkImg('http://static.localhost:4000/c?from=a.b'),
    'http://static.localhost:4000/c?from=a.b',
  ],
  ['of a stranger', resizeLinkImg('https://example.com/c.png'), 'https://example.com/c.png'],
  ['a file name', getNameImage('https://x/a/T%E1%BB%95.png?v=1'), 'Tổ.png'],
  ['a broken file name', getNameImage('https://x/a/100%.png'), '100%.png'],

  ['no reaction', configReaction(' '), { type: null, isRemoveAction: true }],
  ['an older reaction taken back', configReactionCommentV2('clap', 't', 'c').isRemoveAction, true],
  [
    'a reaction',
    configReactionCommentV2('love', 't', 'c'),
    { token: 't', commentId: 'c', type: 1, isRemoveAction: false },
  ],
  ['a clap', configReaction('clap'), { type: 3, isRemoveAction: false }],
  [
    'the template decides',
    checkSettingItem(all, [picture]),
    { newPicture: true, newIsReqPicture: false, newIsNote: false },
  ],
  [
    'item and template',
    checkSettingItem([], all.slice(1)),
    { newPicture: false, newIsReqPicture: true, newIsNote: true },
  ],
  ['before its start', checkStatusDeploymentNew(inHours(1), inHours(2)), 3],
  ['while it runs', checkStatusDeploymentNew(inHours(-1), inHours(1)), 1],
  ['after its end', checkStatusDeploymentNew(inHours(-2), inHours(-1)), 4],

  [
    'the map page',
    getUriMap('10.77;106.7;', '10.5;106.6', 200, true, true),
    `${map}empLat=10.5&empLong=106.6&depLat=10.77&depLong=106.7&tolerate=200&isOnlyMap=True&mobileOS=android`,
  ],
  ['no places', getUriMap(';', '', 0), `${map}empLat=&empLong=&depLat=&depLong=&tolerate=0&mobileOS=android`],

  ['the own company', isMainCompany({ id: 11 }, { subCompanyId: '11' }), true],
  ['another company', isMainCompany({ id: 12 }, { subCompanyId: 11 }), false],
  ['the only company', isMainCompany(undefined, {}), true],
  ['the product team', isProductTeam({ ...colleague, orgId: 200000007016, mainPosition: at(1284) }), true],
  ['another department', isProductTeam({ ...colleague, orgId: 200000007016, mainPosition: at(1) }), false],
  [
    'a menu',
    filterMenuByUserPermission(
      [{ key: 'a' }, { key: 'b', permissions: ['x'] }, { key: 'c', permissions: ['y'] }],
      ['y'],
    ),
    [{ key: 'a' }, { key: 'c', permissions: ['y'] }],
  ],
])('%s', (_, result, expected) => {
  // toEqual compares by content, which the rows with object results need, as toBe would ask for
  // the very same object.
  expect(result).toEqual(expected)
})
