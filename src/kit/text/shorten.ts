/** The first letters of a long text and "...", without half a letter at the cut. A record may come without its text. */
export function shorten(text: string | null | undefined, longest: number) {
  if (!text || text.length <= longest) return text ?? ''
  return `${text.slice(0, longest).replace(/[\uD800-\uDBFF]$/, '')}...`
}
