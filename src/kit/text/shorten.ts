/** The first letters of a long text and "...", without half a letter at the cut. */
export const shorten = (text: string, longest: number) =>
  text.length > longest ? `${text.slice(0, longest).replace(/[\uD800-\uDBFF]$/, '')}...` : text
