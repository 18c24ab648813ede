let isOpen = false

/** While people are asked to sign in again, that question answers for everything that fails because the session ended. */
export const signInQuestion = {
  isOpen: () => isOpen,
  set: (open: boolean) => {
    isOpen = open
  },
}
