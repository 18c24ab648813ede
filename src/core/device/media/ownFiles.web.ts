/** The browser keeps no files for us. */
export function forgetOwnFiles() {}
