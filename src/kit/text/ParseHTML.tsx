import { openTextLink } from '../html/openTextLink'
import { SafeHtml } from '../html/SafeHtml'

/** Services that quote the quotes of their markup leave these signs in its addresses. */
export const replaceEncode = (link: string) => link.replace('about:///%5C%22', '').replace('%5C%22', '')

type ParseHTMLProps = {
  content?: string | null
  /** Gets the address of a pressed link, which then opens nothing by itself. */
  onPressHandler?: (address: string) => void
  /** Links find their way without these two. */
  navigation?: unknown
  currentRouteName?: string
}

/** The stored texts of the older screens: see `SafeHtml`. */
export const ParseHTML = ({ content, onPressHandler = openTextLink }: ParseHTMLProps) => (
  <SafeHtml html={content} onPressLink={link => onPressHandler(replaceEncode(link))} />
)
