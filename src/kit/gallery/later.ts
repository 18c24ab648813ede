/** Answers as a service does, a moment later. */
export const later = <Data>(data: Data) => new Promise<{ data: Data }>(done => setTimeout(() => done({ data }), 300))
