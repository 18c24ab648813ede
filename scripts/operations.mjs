/** `npm run operations -- leave`: what the application asks of the services, with the name and file in which it says so. */
import { globSync, readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'

const wanted = process.argv[2]?.toLowerCase() ?? ''
const declares = file =>
  !file.includes('.test.') && /\/transport\/(operation|graphql)\.ts'/.test(readFileSync(file, 'utf8'))

const addressOf = ({ method, service, path, root }) => {
  if (root) return `POST tasks /api/graphql ${root}`
  return path && `${method} ${service} ${path.startsWith('/call/') ? '' : '/api'}${path}`
}

const lines = new Set()
for (const file of globSync('src/services/**/*.ts').filter(declares).toSorted()) {
  const groups = Object.values(await import(pathToFileURL(resolve(file))))
  for (const [name, operation] of groups.flatMap(group => Object.entries(group ?? {}))) {
    const address = addressOf(operation ?? {})
    if (address) lines.add(`${address}\t${name}\t${file}`)
  }
}
console.log([...lines].filter(line => line.toLowerCase().includes(wanted)).join('\n'))
