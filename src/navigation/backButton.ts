/** Phones hand their back button to the navigator and to open sheets by themselves. */
export const followBackButton = (_back: () => boolean) => () => {}
