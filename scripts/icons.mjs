// Writes the path data of the single-colour icons, as their recipes in lines.tsv say. Runs before start, test and build.
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { pathOf, transformed } from './icons.path.mjs'

const require = createRequire(import.meta.url)
const at = path => new URL(`../${path}`, import.meta.url)
const target = at('src/kit/icons/lines.generated.ts')

const recipes = readFileSync(at('src/kit/icons/lines.tsv'), 'utf8')
const sources = [recipes, readFileSync(at('scripts/icons.mjs')), readFileSync(at('scripts/icons.path.mjs'))]
const hash = createHash('sha1').update(require('lucide/package.json').version)
for (const source of sources) hash.update(source)
const stamp = `// Written by scripts/icons.mjs: ${hash.digest('hex')}\n`

if (!existsSync(target) || !readFileSync(target, 'utf8').startsWith(stamp)) {
  const rows = recipes
    .split('\n')
    .filter(line => line && !line.startsWith('#'))
    .map(line => line.split('\t'))
  writeFileSync(target, stamp + moduleText(rows))
}

function moduleText(rows) {
  const { icons } = require('lucide')
  const parts = Object.fromEntries(rows.filter(([name]) => name.startsWith('~')))
  const seen = new Set()

  const layerPath = layer => {
    if (layer.startsWith('M')) return layer
    const [name, ...changes] = layer.split(' ')
    const inCapitals = name.replace(/(?:^|-)./g, start => start.at(-1).toUpperCase())
    const path = name.startsWith('~') ? parts[name] : icons[inCapitals]?.map(pathOf).join('')
    if (!path) throw new Error(`there is no "${name}"`)
    return changes.length ? transformed(path, Object.assign({}, ...changes.map(change))) : path
  }

  const glyphText = ([name, recipe, options = '']) => {
    if (seen.has(name)) throw new Error('the name stands there twice')
    seen.add(name)
    const glyph = { line: '', solid: '', cut: '', ...Object.assign({}, ...options.split(' ').map(option)) }
    for (const [, sign, filled, layer] of ` + ${recipe}`.matchAll(/ ([+-]) (#?)(.+?)(?= [+-] |$)/g)) {
      const path = layerPath(layer)
      glyph[sign === '-' ? 'cut' : filled ? 'solid' : 'line'] += path
    }
    const fields = Object.entries(glyph).filter(([, value]) => value)
    return `  ${name}: { ${fields.map(([key, value]) => `${key}: ${JSON.stringify(value)}`).join(', ')} },\n`
  }

  const glyphs = rows
    .filter(([name]) => !name.startsWith('~'))
    .map(row => {
      try {
        return glyphText(row)
      } catch (error) {
        throw new Error(`lines.tsv, "${row[0]}": ${error.message}`)
      }
    })
  return `export const lines = {\n${glyphs.join('')}}\n`
}

function change(word) {
  const [, kind, value] = /^(x|@|rot|flip)(.+)$/.exec(word) ?? []
  if (kind === 'x') return { scale: +value }
  if (kind === '@') return { to: value.split(',').map(Number) }
  if (kind === 'rot') return { turn: +value }
  if (kind === 'flip') return value === 'x' ? { flipX: true } : { flipY: true }
  throw new Error(`"${word}" is no change`)
}

function option(word) {
  if (!word) return {}
  if (/^w[\d.]+$/.test(word)) return { width: +word.slice(1) }
  return /^\d+$/.test(word) ? { size: +word } : { colour: word }
}
