/* What codes in the records of chat, sign-in, goods and task flows stand for. */

export const ERoomType = { user: 0, group: 1, groupCustom: 2 } as const
export const EMessageActionType = { public: 'public', private: 'private' } as const
/**
 * Counts from 1, so no action is falsy, unlike text in EMessageType.
 */
export const EMessageActionValue = { edit: 1, reply: 2, copy: 3, pin: 4, forward: 5, delete: 6 } as const
export const ECreationType = { newMessage: 1, newGroup: 2 } as const
/**
 * text is 0 and therefore falsy: compare with ===, since a plain truth test would take a text
 * message for one without a type.
 */
export const EMessageType = { text: 0, attachment: 1, sticker: 2 } as const

export const EVerifyCodeAuth = { verified: 2, reject: 3 } as const
/**
 * LAST_SIGNIN is 0, so here too a missing value has to be told apart with === or ??, not with ||.
 */
export const ETypeLogAuth = { LAST_SIGNIN: 0, LAST_SIGNIN_PASSWORD: 1, LAST_SIGNIN_QRCODE: 2 } as const
export const EStepLogin = {
  loginInfo: 1,
  userName: 2,
  chooseCompany: 3,
  password: 4,
  verifyCode: 5,
  notAnotherDevice: 6,
  verifyReject: 7,
  sendRequest: 8,
  sendRequestSuccess: 9,
  changePassword: 10,
  oldAccount: 11,
  inValidInfo: 12,
  wrongTkv: 13,
} as const

/**
 * Here the key is the code and the value is the Vietnamese text: EProductType.service gives 'Dịch
 * vụ', not 'service'. The next two tables are built the same way.
 */
export const EProductType = {
  consu: 'Tiêu dùng',
  service: 'Dịch vụ',
  product: 'Sản phẩm lưu kho',
  combo: 'Combo',
} as const
export const EInvoicePolicy = { order: 'Số lượng đã đặt', delivery: 'Số lượng đã giao' } as const
export const EWholeSaleRequestType = { store_receipt: 'Nhận hàng' } as const

export const ETaskFlowStatus = {
  None: 0,
  New: 1,
  Processing: 2,
  PendingApproval: 3,
  RequestForRework: 4,
  Paused: 5,
  Completed: 6,
  Closed: 7,
} as const
/**
 * None is 1 here but 0 in the other task flow tables that have it, so a truth test cannot stand
 * for "no priority".
 */
export const ETaskFlowPriority = { None: 1, Urgent: 10 } as const
export const ETaskFlowRepeatType = { None: 0, Daily: 1, Weekly: 2, Monthly: 3, Yearly: 4, Custom: 5 } as const
export const ETaskFlowNotifyTypeTime = { None: 0, Minute: 1, Hours: 2 } as const
export const ETaskFlowApproverType = { None: 0, Management: 1, DirectManagement: 2, Custom: 3 } as const
export const ETaskCreationCondition = { None: 0, CheckedIn: 1, WorkShift: 2 } as const
export const EMonthlyOption = { None: 0, MonthlyWeekDay: 1, FixedDay: 2 } as const
export const ECustomRecurrenceType = { Day: 'day', Week: 'week', Month: 'month' } as const
