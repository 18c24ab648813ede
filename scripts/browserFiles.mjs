/** Files that a browser fetches by name, served as they are from `public`: its face detector and its PDF reader. */
import { cpSync, existsSync, readFileSync } from 'node:fs'

const packages = new URL('../node_modules/', import.meta.url)
const open = new URL('../public/', import.meta.url)

function serve(name, folder, copy) {
  const [from, to] = [new URL(`${name}/`, packages), new URL(`${folder}/`, open)]
  // Copied last, it says that all the others are there. A build that runs beside this one may be reading them.
  const stampOf = place => new URL('package.json', place)
  if (existsSync(stampOf(to)) && readFileSync(stampOf(to)).equals(readFileSync(stampOf(from)))) return
  copy(from, to)
  cpSync(stampOf(from), stampOf(to))
}

serve('@mediapipe/face_mesh', 'face', (from, to) =>
  // Every current browser has SIMD: the form without it is left out.
  cpSync(from, to, { recursive: true, filter: file => !/solution_wasm_bin|\.(md|json|ts)$/.test(file) }),
)
serve('pdfjs-dist', 'pdf', (from, to) =>
  cpSync(new URL('legacy/build/pdf.worker.min.mjs', from), new URL('worker.mjs', to)),
)
