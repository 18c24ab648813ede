/*
 * Holds the routes, their samples and the features' crawls against each other, so that a route
 * missing from one of them fails here. `crawl` is a mock, which lets the features' test files be
 * required without opening a screen; the samples they hand to it tell which routes they cover.
 */
import { execFileSync } from 'node:child_process'
import { globSync } from 'node:fs'
import { resolve } from 'node:path'
import { samples } from '@/features/allSamples'
import { screens } from '@/shell/allScreens'
import { crawl } from './crawl'

jest.mock('./crawl', () => ({ crawl: jest.fn() }))

const routes = Object.keys(screens).sort()

test('every route stands in the `samples.ts` of its feature, and nothing else does', () => {
  // Most pages of the gallery need none.
  expect(Object.keys(samples).sort()).toEqual(routes.filter(route => route in samples || !route.startsWith('Gallery')))
})

test('every route is crawled, by a `crawl.test.ts` like that of the home', () => {
  // Some are crawled as further people besides.
  jest.spyOn(describe, 'each').mockReturnValue(() => {})
  for (const file of globSync('src/**/crawl.test.ts')) require(resolve(file))
  const crawled = jest.mocked(crawl).mock.calls.flatMap(([given]) => Object.keys(given))
  expect([...new Set(crawled)].sort()).toEqual(routes)
})

test('the samples load in plain Node, where `npm run look` and the bench read them', () => {
  // It takes a process of its own, since Jest transforms what is imported here. A failing exit
  // code makes `execFileSync` throw.
  expect(() => execFileSync(process.execPath, ['src/features/allSamples.ts'], { stdio: 'pipe' })).not.toThrow()
})
