const none = { keyboardShown: false, floating: false, keyboardHeight: 0 }

/** A browser never reports a keyboard. */
export const useKeyboard = () => none
