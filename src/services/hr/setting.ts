import { get, gives } from '../transport/operation.ts'

/** How stores arrange their shifts. Each kind of setting has some of these. */
export type StoreSetting = {
  /** Kind 6. */
  isApprovedBySM?: boolean
  /** Kind 7. */
  isRegisterShift?: boolean
  /** Kind 8. */
  isFixedShift?: boolean
  isFlexibleShift?: boolean
}
/** Kind 9. */
export type GeneralStoreSetting = {
  isChangeShift?: boolean
  isActiveRequestNewShift?: boolean
  isActiveRequestArrangedShift?: boolean
}

const ofKind = (kind: number) => ({ kind })

export const settingOperations = {
  get_store_setting: get('hr', '/setting/get_store_setting', ofKind, gives<{ data: StoreSetting }>),
  get_store_general_settings: get(
    'hr',
    '/setting/get_store_general_settings',
    ofKind,
    gives<{ data: GeneralStoreSetting }>,
  ),
  /** Whether the company plans its shifts in the application. */
  getIsRPZK: get('hr', '/setting/getIsRPZK', () => ({}), gives<{ data: { data: boolean } }>),
}
