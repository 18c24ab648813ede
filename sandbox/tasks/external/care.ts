/*
 * Builds the customer relations side of a sample ticket in three layers: opened, taken up and
 * answered. Each layer spreads the one before and lengthens its `actives`, and the status decides
 * where to stop. The times follow from the ticket's age, and remainders of `n` vary the details,
 * so the same arguments on the same day give the same ticket.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { ETicketStatus, type ExternalTicket } from '../../../src/services/tasks/external/records.ts'
import type { Person } from '../../company.ts'
import { daysAgo } from '../../time.ts'

const group = 'Chăm sóc khách hàng'
const system = 999

/** What customer relations has done about the n-th sample ticket, up to its status. */
export function careOf(care: Person, status: number, age: number, n: number): Partial<ExternalTicket> {
  const { zeniId, fullName, mainPosition } = care
  const createdAt = daysAgo(age, '09:00')
  // Tickets 1, 4, 7 and so on are created by `system`, the others by the person in charge.
  const opened = {
    createdAt,
    createdBy: n % 3 === 1 ? system : zeniId,
    group: [{ name: group }],
    actives: [{ actionType: 1, createdAt, status: ETicketStatus.new, user_Name: group }],
  }
  if (status === ETicketStatus.new) return opened

  // `status` and `createdAt` here hide the outer ones, so each step carries its own state and
  // time.
  const step = (actionType: number, status: number, createdAt: string) => ({
    actionType,
    status,
    createdAt,
    user_Name: fullName,
  })
  const called = {
    content: '<p>Đã gọi cho khách để <b>xác nhận sự việc</b> và hẹn trả lời trong ba ngày.</p>',
    createdAt: daysAgo(age, '10:15'),
    createdBy: zeniId,
  }
  const wroteAgain = {
    content: '<p>Khách gửi thêm ảnh, đã chuyển cho bộ phận xử lý.</p>',
    createdAt: daysAgo(age, '15:40'),
    createdBy: zeniId,
    attachments: [
      { name: 'Ảnh khách gửi thêm.png', url: `${serviceOrigin('static')}/pictures/food.png`, size: 52_000, ext: 'png' },
    ],
  }
  // `n % 3` sets how many responses there are: both for 0, just the call for 1, none for 2.
  const taken = {
    ...opened,
    actives: [...opened.actives, step(2, ETicketStatus.beingHandled, daysAgo(age, '09:30'))],
    packageReceiving: { info_user: { zeniId, fullName, mainPosition } },
    responseContents: [called, wroteAgain].slice(0, 2 - (n % 3)),
  }
  if (status === ETicketStatus.beingHandled) return taken

  // The answer comes a day after opening, so a finished ticket needs an age of at least 1 to keep
  // it from lying in the future.
  const toldAt = daysAgo(age - 1, '17:10')
  // Reached by every status beyond `beingHandled`; the last step records which one. `review` is 0
  // for multiples of 8, and `channel` runs from 0 to 3.
  return {
    ...taken,
    actives: [...taken.actives, step(3, status, toldAt)],
    review: n % 8 ? 1 : 0,
    packageResult: {
      isHaveResponseToCustomer: true,
      content:
        '<p>Cảm ơn quý khách đã phản ánh. Cửa hàng đã xử lý xong và gửi tặng <b>phiếu mua hàng 100.000 đ</b>.</p>',
      createdAt: toldAt,
      createdBy: zeniId,
      startedAt: toldAt,
      user_Name: fullName,
      channel: n % 4,
      attachments: [],
    },
  }
}
