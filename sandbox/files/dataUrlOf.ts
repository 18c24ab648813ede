import { readFileSync } from 'node:fs'

/** A picture of png/ that travels inside an answer: one with an address would stay in the device's picture cache. */
export const dataUrlOf = (name: string) => `data:image/png;base64,${readFileSync(`sandbox/png/${name}.png`, 'base64')}`
