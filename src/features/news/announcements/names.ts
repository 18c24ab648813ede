import type { Id } from '@/services/hr/employee'
import type { ApprovalStage, AudienceEntry } from '@/services/ic/announcement'
import { checkType_User } from '@/services/ic/sender'

/** An announcement numbers these as a mail does. */
const [department, jobTitle, employee] = [1, 2, 4]
const hidden = 3

const nameOf = async (type: number, id?: Id | null) => (id ? (await checkType_User(type, id))?.fullName : undefined)

async function audienceName({ type, numberId, approvedBy, departmentId }: AudienceEntry) {
  if (type === hidden) return
  const id = numberId || approvedBy
  if (type === department || type === employee) return nameOf(type, id)
  if (type !== jobTitle) return 'Tất cả nhân viên'
  const [title, place] = await Promise.all([nameOf(jobTitle, id), nameOf(department, departmentId)])
  return title && (place ? `${title} tại ${place}` : `${title} tất cả ${title}`)
}

/** The names of the audiences, in their order. What can't be found is left out. */
export const getDataFromList = async (list?: AudienceEntry[] | null) =>
  (await Promise.all(list?.map(audienceName) ?? [])).filter(name => !!name)

export type NamedStage = ApprovalStage & { fullName?: string }

async function withName(stage: ApprovalStage): Promise<NamedStage> {
  if (stage.approvedByUser) return { ...stage, fullName: await nameOf(employee, stage.approvedByUser) }
  const title = await nameOf(jobTitle, stage.approvedBy)
  return { ...stage, fullName: title && `Tất cả ${title}` }
}

/** A stage whose approver can't be found keeps its place; one that names nobody has none. */
export const loadApproved = (stages?: ApprovalStage[] | null) =>
  Promise.all(stages?.filter(stage => stage.approvedByUser || stage.approvedBy).map(withName) ?? [])
