import { serviceOrigin } from '@/core/hosts'
import {
  type Draft,
  draftToHtml,
  htmlToDraft,
  insertMention,
  keywordAt,
  mentionKey,
  shownText,
  typeInto,
} from './mentions'
import { mergePage, newestOf } from './order'
import { getObjReaction, type Reacted, recheckReactionCommentItem } from './reactions'

const tag = (fullName: string, zeniId = 123) => ({ fullName, zeniId, key: mentionKey(fullName, zeniId) })
const anchor = (name: string) =>
  `<a data-id="123" target="_blank" href="${serviceOrigin('hr')}/colleague/profile/123">${name}</a>`

test.each([
  ['Trần Văn Bình', 'Trần Văn Bình'],
  ['R&D <img src=x>', 'R&amp;D &lt;img src=x&gt;'],
  ["$& $1 $' (kho) [A]", "$&amp; $1 $' (kho) [A]"],
])('%s is mentioned, stored and read back', (name, written) => {
  const draft = { value: `1 < 2 ${tag(name).key}\n\nvà ${tag(name).key}`, tags: [tag(name)] }
  const inner = `<span>1 &lt; 2 ${anchor(written)}<br/><br/>và ${anchor(written)}</span>`
  expect(draftToHtml(draft)).toBe(`<div><div>${inner}</div></div>`)
  expect(draftToHtml(draft, 'p')).toBe(`<div><p>${inner}</p></div>`)
  expect(htmlToDraft(draftToHtml(draft))).toEqual(draft)
})

test('what was written on the web is edited as lines, and links keep their address', () => {
  expect(htmlToDraft('<p>Một</p>\n<p><b>Hai</b> <a href="https://a.vn">đây</a></p>').value).toBe(
    'Một\nHai đây (https://a.vn)',
  )
})

const binh = tag('Văn Bình')
const mentioning: Draft = { value: `Chào ${binh.key} `, tags: [binh] }

test.each([
  ['Chào @Văn Bình nhé', `Chào ${binh.key} nhé`, undefined],
  ['Chào @Văn Bìn ', 'Chào @Văn Bìn ', 'Văn Bìn'],
  ['Chào @@Văn Bình ', `Chào @${binh.key} `, ''],
  ['Chào @Văn Bình @le  thu\nha', `Chào ${binh.key} @le  thu\nha`, 'le thu ha'],
  ['Chào @Văn Bình @a b c d', `Chào ${binh.key} @a b c d`, undefined],
  ['Chào @Văn Bình an@phu', `Chào ${binh.key} an@phu`, undefined],
])('typing %j', (text, value, keyword) => {
  const { draft, caret } = typeInto(mentioning, text)
  expect(draft).toEqual({ value, tags: value.includes(binh.key) ? [binh] : [] })
  expect(keywordAt(draft, caret)).toBe(keyword)
})

test('a colleague is put in where the caret is', () => {
  const { draft, caret } = typeInto(mentioning, 'Nhờ @ha Chào @Văn Bình ')
  const picked = insertMention(draft, caret - 1, tag('Thu Hà', 7))
  expect(shownText(picked)).toBe('Nhờ @Thu Hà Chào @Văn Bình ')
  expect(picked.tags.map(({ zeniId }) => zeniId)).toEqual([7, 123])
})

test('an accent that is typed at the end of a name changes a letter within it', () => {
  const { draft, caret } = typeInto({ value: 'Nhờ @binh xem', tags: [] }, 'Nhờ @bình xem')
  expect(keywordAt(draft, caret)).toBe('bình')
  expect(shownText(insertMention(draft, caret, binh))).toBe('Nhờ @Văn Bình xem')
})

const reacted = (types: string[]): Reacted => ({
  action_count: types.length,
  action_users: types.map((type, id) => ({ id: id + 1, name: '', avartar: '', type })),
})

test.each([
  [[], []],
  [
    ['wow', 'love', 'like', 'sad', 'like', 'love'],
    ['like', 'love', 'sad'],
  ],
  [
    ['wow', 'clap', 'angry'],
    ['angry', 'wow'],
  ],
])('the summary of %j', (types, reactionArray) => {
  expect(getObjReaction(reacted(types))).toEqual({ totalCount: types.length, reactionArray })
})

test.each([
  [1, 'love', ['love']],
  [1, undefined, []],
  [2, 'sad', ['like', 'sad']],
  [2, undefined, ['like']],
])('user %d reacts with %s', (id, type, types) => {
  expect(recheckReactionCommentItem({ id, name: '', avartar: '' }, reacted(['like']), type)).toEqual(reacted(types))
})

test('pages join in the order of time, each comment once', () => {
  const rows = (ids: string) => [...ids].map(id => ({ id, created_At: `2031-03-0${id}T08:00:00` }))
  expect(mergePage(rows('45'), rows('432'))).toEqual(rows('2345'))
  expect(mergePage(rows('12'), rows('234'), false)).toEqual(rows('1234'))
  expect(newestOf(rows('283'))?.id).toBe('8')
})
