/** An uploaded file, as every feature stores and sends it. */
export type AttachmentItem = { name: string; url: string; size?: number; ext?: string | null }
