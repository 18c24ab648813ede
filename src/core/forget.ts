const forgetters = new Set<() => void>()

/** For everything that a module remembers about a person or a company: `forget` runs when either changes. */
export const onPersonChange = (forget: () => void) => {
  forgetters.add(forget)
  return () => {
    forgetters.delete(forget)
  }
}

/** Renewed whenever somebody else signs in, or the same person goes to another company. */
let stay = {}
export const endStay = () => {
  stay = {}
}

/**
 * For each step of what takes several, such as an upload and then the mail that names it. When the person or company
 * changes meanwhile, its answer never comes: the next step would go out in another's name.
 */
export function inOneStay<Answer>(step: Promise<Answer>) {
  const own = stay
  return new Promise<Answer>((done, failed) => {
    step.then(
      answer => own === stay && done(answer),
      caught => own === stay && failed(caught),
    )
  })
}

export const forgetPerson = () => {
  endStay()
  for (const forget of forgetters) {
    try {
      forget()
    } catch (failure) {
      // The others still have to forget theirs, and whoever signs out has to get out.
      console.error(failure)
    }
  }
}
