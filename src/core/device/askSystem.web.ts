/** A browser's questions leave its page in sight. */
export const onQuestion = <Answer>(ask: () => Promise<Answer>) => ask()
