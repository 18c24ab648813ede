import { accountOperations } from './account.ts'
import { workApprovalOperations } from './attendance/approval.ts'
import { checkInOperations } from './attendance/checkIn.ts'
import { faceOperations } from './attendance/face.ts'
import { ownTimeOperations } from './attendance/ownTime.ts'
import { checkInReasonOperations } from './attendance/reason.ts'
import { shiftOperations } from './attendance/shift.ts'
import { birthdayOperations } from './birthday.ts'
import { colleagueOperations } from './colleague.ts'
import { bizcardOperations } from './contacts/bizcard.ts'
import { directoryOperations } from './contacts/directory.ts'
import { departmentOperations } from './department.ts'
import { employeeOperations } from './employee.ts'
import { employeeItemOperations } from './employeeItem.ts'
import { employeeRequestOperations } from './employeeRequest.ts'
import { employeeSearchOperations } from './employeeSearch.ts'
import { launchOperations } from './launch.ts'
import { leaveOperations } from './leave/leave.ts'
import { leaveTermOperations } from './leave/terms.ts'
import { permissionOperations } from './permission.ts'
import { profileOperations } from './profile.ts'
import { profileListOperations } from './profileLists.ts'
import { profileRequestOperations } from './profileRequest.ts'
import { profileViewOperations } from './profileView.ts'
import { salaryOperations } from './salary.ts'
import { serverTimeOperations } from './serverTime.ts'
import { settingOperations } from './setting.ts'
import { shiftRegistrationOperations } from './shifts/registration.ts'
import { scheduleOperations } from './shifts/schedule.ts'
import { shiftTicketOperations } from './shifts/shiftTicket.ts'
import { signatureOperations } from './signature.ts'
import { signatureDocumentOperations } from './signatureDocument.ts'
import { structureOperations } from './structure.ts'

/** The HR service: one line for each kind of record. */
export const VelmoraHr = {
  ...launchOperations,
  ...accountOperations,
  ...employeeOperations,
  ...employeeItemOperations,
  ...employeeRequestOperations,
  ...employeeSearchOperations,
  ...colleagueOperations,
  ...departmentOperations,
  ...faceOperations,
  ...checkInReasonOperations,
  ...birthdayOperations,
  ...directoryOperations,
  ...bizcardOperations,
  ...permissionOperations,
  ...profileOperations,
  ...profileListOperations,
  ...profileRequestOperations,
  ...profileViewOperations,
  ...salaryOperations,
  ...serverTimeOperations,
  ...settingOperations,
  ...signatureOperations,
  ...signatureDocumentOperations,
  ...structureOperations,
  ...leaveOperations,
  ...leaveTermOperations,
  ...shiftOperations,
  ...scheduleOperations,
  ...shiftRegistrationOperations,
  ...shiftTicketOperations,
  ...checkInOperations,
  ...ownTimeOperations,
  ...workApprovalOperations,
}
