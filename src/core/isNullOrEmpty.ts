export const isNullOrEmpty = (value: unknown): value is '' | null | undefined =>
  value === undefined || value === null || value === ''

/** Under its other name. */
export const isNulOrEmpty = isNullOrEmpty
