/** Browsers keep the field in sight in which somebody types. */
export const keepFieldInSight = () => {}
export const useGrowth = () => undefined
