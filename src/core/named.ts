/** `named('sign', 'reject')` gives `{ sign: 'sign', reject: 'reject' }`. */
export const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as { [N in Name]: N }
