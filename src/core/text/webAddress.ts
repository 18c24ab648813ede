const withScheme = /^https?:\/\/[^\s/?#]+\.[^\s/?#]+([/?#]\S*)?$/i
const withoutScheme = /^[\w-]+(\.[\w-]+)+(:\d+)?([/?#]\S*)?$/

/** The web page that somebody means: "anphu.example/tin-tuc" too. Nothing for every other kind of address. */
export function webAddress(text: string | null | undefined) {
  const typed = text?.trim() ?? ''
  if (withScheme.test(typed)) return typed
  return withoutScheme.test(typed) ? `https://${typed}` : undefined
}
