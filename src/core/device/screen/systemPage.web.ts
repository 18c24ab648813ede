/** A browser's own pages lie over ours. */
export const onSystemPage = <Result>(show: () => Promise<Result>) => show()
