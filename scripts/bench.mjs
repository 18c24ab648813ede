/**
 * `npm run bench -- screens sheet`: what a person waits for, in the production web build on a slow processor.
 * Every file in `bench/` is a scenario; without a name all of them run. It fails when a figure passes its limit.
 *
 *   --reuse              measures the last build again
 *   --only home,Report   for `screens`: only these features or routes
 */
import { readdirSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { passedLimits } from '../bench/steps/report.mjs'
import { closePages, openStage, stage, startAfresh } from '../bench/steps/stage.mjs'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { reuse: { type: 'boolean' }, only: { type: 'string', multiple: true, default: [] } },
})
const all = readdirSync('bench')
  .filter(file => file.endsWith('.mjs'))
  .map(file => file.slice(0, -4))
const unknown = positionals.find(name => !all.includes(name))
if (unknown) {
  console.error(`There is no scenario "${unknown}". There are: ${all.join(', ')}`)
  process.exit(1)
}

await openStage(values)
const failed = []
for (const name of positionals.length ? positionals : all) {
  console.log(`\n${name}`)
  const before = passedLimits.length
  try {
    const { default: scenario } = await import(`../bench/${name}.mjs`)
    await scenario({ only: values.only.flatMap(names => names.split(',')) })
    if (passedLimits.length > before) failed.push(name)
  } catch (failure) {
    console.error(failure)
    failed.push(name)
  }
  await closePages()
  await startAfresh()
}
await stage.browser.close()
console.log(failed.length ? `\nFailed: ${failed.join(', ')}` : '\nEvery figure is within its limit.')
process.exit(failed.length ? 1 : 0)
