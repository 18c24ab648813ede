const forgetters = new Set<() => void>()

/** For everything that a module remembers about a person or a company: `forget` runs when either changes. */
export const onPersonChange = (forget: () => void) => {
  forgetters.add(forget)
}

export const forgetPerson = () => {
  for (const forget of forgetters) forget()
}
