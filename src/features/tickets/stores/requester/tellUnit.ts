import { dataIfAny } from '@/core/load/result'
import { sendNotice } from '@/record/comments/core/notices'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { linkOf, type TicketTypeProfile } from '../shared/profiles/profile'

/** Tells those of a ticket's unit who hold one of these job titles of a comment. Handler and creator know already. */
export async function tellUnit(
  profile: TicketTypeProfile,
  { id, code, ref_To_Entity, assignTo, created_By }: CampaignTicket,
  jobtitleIds: number[],
  writerId: number,
) {
  const departmentId = ref_To_Entity?.department_Id
  if (!departmentId) return
  const holders = await Promise.all(
    jobtitleIds.map(jobtitleId =>
      dataIfAny(departmentStaffOperations.getListJotitleDepart({ departmentId, jobtitleId })),
    ),
  )
  const told = [assignTo?.id, created_By?.id, writerId].map(Number)
  const others = holders.flatMap(people => people?.map(one => one.zeniId) ?? []).filter(one => !told.includes(one))
  await sendNotice({
    sendToUser: others,
    content: profile.commentNotice(code),
    link: linkOf(profile, 'create', id),
    module: profile.module,
  })
}
