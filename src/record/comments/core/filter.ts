/** The two views of a thread: the full list also shows deleted comments, as deleted. */
export const EFilterComment = { shortList: 'shortList', fullList: 'fullList' } as const
export type EFilterComment = keyof typeof EFilterComment
