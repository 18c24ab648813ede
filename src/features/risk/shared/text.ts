import { toParagraph } from '../../tickets/common/answer'

/** What somebody has typed, as the services take it. Signs stay signs: nothing typed becomes markup. */
export const convertToHtmlStringRM = toParagraph
