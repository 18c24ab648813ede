/** Keys of a real keyboard, wherever the focus is. Phones don't tell of them. */
export const onKey = (_listener: (key: string) => void) => () => {}
