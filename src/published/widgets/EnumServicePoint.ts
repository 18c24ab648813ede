/** Who broke the rule that a failed service-point check found. */
const EViolatorType = {
  None: 0,
  InStore: 1,
  InCompany: 2,
  /** Somebody who is not in the system, entered by name. */
  OutCompany: 3,
} as const

export const EnumServicePoint = { EViolatorType }
