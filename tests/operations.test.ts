import { globSync, readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import '../sandbox'
import { VelmoraIc } from '@/services/ic'
import { VelmoraTask } from '@/services/tasks'
import { answerGraphql } from '../sandbox/graphql'
import { answer } from '../sandbox/service'

/** The names in every group that a service's index spreads into its family, where the last of one name would win. */
function namesIn(index: string) {
  const text = readFileSync(index, 'utf8')
  return [...text.matchAll(/^ +\.\.\.(\w+),$/gm)].flatMap(([, group]) => {
    const [, file] = new RegExp(`import {[^}]*\\b${group}\\b[^}]*} from '(.*)'`).exec(text)!
    return Object.keys(require(resolve(dirname(index), file!))[group!])
  })
}

test.each(globSync('src/services/*/index.ts'))('no two operations of %s have one name', index => {
  expect(namesIn(index).filter((name, at, all) => all.indexOf(name) < at)).toEqual([])
})

test('the sandbox takes no second answer for an operation', () => {
  const never = () => undefined as never
  expect(() => answer(VelmoraIc.getUrlUploadFile)(never)).toThrow('twice')
  expect(() => answerGraphql(VelmoraTask.getTaskById)(never)).toThrow('twice')
})
