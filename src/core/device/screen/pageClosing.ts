/** A phone closes an application without asking it. */
export const askBeforeClosing = () => () => {}
