/** The browser's face detector fetches its own files by name, so they are served as they are, from `public/face`. */
import { cpSync, existsSync, readFileSync } from 'node:fs'

const from = new URL('../node_modules/@mediapipe/face_mesh/', import.meta.url)
const to = new URL('../public/face/', import.meta.url)
// Copied last, it says that all the others are there. A build that runs beside this one may be reading them.
const stampOf = folder => new URL('package.json', folder)

if (!existsSync(stampOf(to)) || !readFileSync(stampOf(to)).equals(readFileSync(stampOf(from)))) {
  // Every current browser has SIMD: the form without it is left out.
  cpSync(from, to, { recursive: true, filter: file => !/solution_wasm_bin|\.(md|json|ts)$/.test(file) })
  cpSync(stampOf(from), stampOf(to))
}
