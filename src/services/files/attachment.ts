/** An uploaded file, as every feature stores and sends it. */
export type AttachmentItem = { name: string; url: string; size?: number; ext?: string | null }

/** By these one tells files apart. What an address has after its "?" may be another with every answer. */
export const placeOf = ({ url }: Pick<AttachmentItem, 'url'>) => url?.split('?')[0]
export const placesOf = (files: AttachmentItem[] | null | undefined) => (files ?? []).map(placeOf)
