/** A browser's `fetch` reads files as it sends them. */
export const sendForm = (_url: string, _init: RequestInit): Promise<Response> | undefined => undefined
