/** The browser keeps no files for us. */
export function forgetOwnFiles() {}
export function forgetUsedFiles() {}
