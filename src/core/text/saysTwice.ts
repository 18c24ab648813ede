/** Whether two of these texts are the same but for capitals. Empty ones don't count. */
export function saysTwice(texts: string[]) {
  const said = texts.map(text => text.trim().normalize('NFC').toLowerCase()).filter(Boolean)
  return new Set(said).size < said.length
}
