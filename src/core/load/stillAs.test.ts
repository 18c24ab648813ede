import { stillAs } from './stillAs'

const file = 'https://static.example/a/Quay.png'
const video = 'https://video.example/watch'

test.each<[string, unknown, unknown, boolean]>([
  ['nothing in other words', { note: null, files: [], followers: '' }, {}, true],
  ['people in another order', [12, 7], ['7', '12'], true],
  ['a file with another signature', `${file}?sig=1`, `${file}?sig=2&until=9`, true],
  ['files in another order', [`${file}?sig=2`, `${video}.mp4`], [`${video}.mp4`, `${file}?sig=1`], true],
  [
    'one in a text, with another signature',
    `<img src="${file}?sig=1&amp;a=1"> Quầy`,
    `<img src="${file}?sig=2"> Quầy`,
    true,
  ],
  ['another file', `${file}?sig=1`, `${file.replace('Quay', 'Kho')}?sig=1`, false],
  ['an address that leads elsewhere', `${video}?v=1`, `${video}?v=2`, false],
  ['a page that leads elsewhere', `${video}.php?v=1`, `${video}.php?v=2`, false],
  ['a text after an address', `${file}?sig=1 cũ`, `${file}?sig=1 mới`, false],
  ['answers in another order', ['Có', 'Không'], ['Không', 'Có'], false],
  ['0 and nothing', 0, null, false],
])('%s', async (_, shown, now, isSame) => {
  const read = stillAs({ value: shown }, Promise.resolve({ data: { value: now } }), ({ value }) => [value])
  await (isSame ? expect(read).resolves : expect(read).rejects).toBeDefined()
})
