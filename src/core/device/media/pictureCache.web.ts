/** A browser keeps pictures by itself. */
export const keptPicture = (_key: string): string | undefined => undefined
export const keepPicture = async (_key: string, _url: string, _signal?: AbortSignal) => {}
