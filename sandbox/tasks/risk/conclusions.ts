/*
 * Builds the conclusion of a risk ticket: a row of liability for each order and a closing note.
 * `conclusionOf` derives nearly all choices in a row from one number, `n`, by remainders, so a few
 * orders cover many combinations. `askedOf` uses the same number to add a request for more
 * information. The caller spreads the partial ticket it gets back over its own.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import {
  ERMArrearsConclusionType as Arrears,
  ERMPartnerType,
  ERMConclusionInternalType as Internal,
} from '../../../src/services/tasks/risk/codes.ts'
import type { RMConclusion, RMFormData, RMNote, RMTicket } from '../../../src/services/tasks/risk/records.ts'
import { isPeculiarity } from '../../../src/services/tasks/risk/rules.ts'
import { type Person, personBy, samplePeople } from '../../company.ts'
import { daysAgo, inDays } from '../../time.ts'

/** The n-th of a ticket's rows is asked for more: in time, too late, already answered, not at all. */
function askedOf(n: number, by: Person): Pick<RMConclusion, 'request' | 'responsibilityInformation'> {
  // Falls just after the conclusion: `ticketOf` dates that two days ago for tickets marked 'asks',
  // with the note at 15:30.
  const request = {
    createdBy: by.zeniId,
    createdAt: daysAgo(2, '15:40'),
    content: '<p>Nhờ bộ phận cho biết <b>ai giữ hàng</b> vào ca đó.</p>',
  }
  if (n % 4 === 0) return { request: { ...request, deadline: inDays(3, '17:00') } }
  if (n % 4 === 1) return { request: { ...request, deadline: daysAgo(1, '17:00') } }
  if (n % 4 === 3) return {}
  return {
    request: { ...request, deadline: inDays(2, '17:00') },
    responsibilityInformation: {
      content: '<p>Ca chiều do hai bạn trực quầy giao hàng phụ trách.</p>',
      attachments: [{ name: 'Lịch ca.pdf', url: `${serviceOrigin('static')}/documents/handover.pdf`, size: 42_000 }],
    },
  }
}

/** One row for each order; the last one blames a carrier, if there are more than three. */
export function conclusionOf(
  ticketId: number,
  { riskType, dataTable: orders = [] }: RMFormData,
  withRequests: boolean,
  /** Days since the incident, and since the conclusion. */
  [age, ago]: [number, number],
): Partial<RMTicket> {
  const by = samplePeople()[4]!
  // Distinct departments in the order of their first appearance, so that a position here can serve
  // as `n`.
  const departmentIds = [...new Set(orders!.map(({ department }) => department?.departmentId))]
  const rows = orders!.map((order, place): RMConclusion => {
    // Where one answer covers all orders of a department, they are concluded alike.
    const n = isPeculiarity(riskType) ? departmentIds.indexOf(order.department?.departmentId) : place
    // Where `n` is the place of the order, 14 orders give the partner n 12 and 13, 4 orders just n
    // 3, and 3 or fewer none.
    const isPartner = n > 2 && n >= orders!.length - 2
    const isPersonal = n % 2 === 0
    const isArrears = n % 3 !== 2
    // n 0 has arrears at 100 percent, NOT_HIGH; n 1 at 50 percent, HIGH; n 2 has none, so
    // percentage and cost are 0. A missing sum counts as 50,000, and the -1 of an order of unknown
    // worth is raised to 0, so a cost is never negative.
    const row = {
      conclusionId: `${ticketId}-${place + 1}`,
      orderCode: order.orderCode,
      createdBy: by.zeniId,
      updatedAt: daysAgo(ago, '15:20'),
      incidentOccurredAt: order.dateLost ?? order.timeExpired ?? daysAgo(age + 1, '18:45'),
      isArrears,
      arrearsType: isArrears ? (n % 2 ? Arrears.HIGH : Arrears.NOT_HIGH) : Arrears.NONE,
      percentageOfResponsibility: isArrears ? (n % 2 ? 50 : 100) : 0,
      arrearsCost: isArrears ? Math.max(order.money ?? 50_000, 0) : 0,
      reason: isArrears
        ? '<p>Không bàn giao bằng văn bản khi đổi ca.</p>'
        : '<p>Đã tìm thấy hàng, <b>không phát sinh thiệt hại</b>.</p>',
    }
    // Returns before the internal fields are added, so a partner row has no `departmentId` and is
    // never asked for more.
    if (isPartner) {
      return {
        ...row,
        partnerType: ERMPartnerType.SOUTHERN_TRANSPORT_SUPPLIER,
        departmentName: 'Vận tải Phương Nam',
        namePartner: n % 2 ? 'Trương Văn Lộc' : 'Hà Thế Vinh',
      }
    }
    // Even n holds the order's employees responsible, odd n the department, with an empty list of
    // persons. Under arrears, even n gets salary types 0 and 1, odd n just 1.
    return {
      ...row,
      departmentId: order.department?.departmentId,
      departmentName: order.department?.name,
      conclusionInternalType: isPersonal ? Internal.PERSONAL : Internal.DEPARTMENT,
      responsibilityPersons: isPersonal
        ? (order.employees ?? []).map(({ zeniId, name }) => ({
            type: 2,
            user_Code: personBy(zeniId)?.userId,
            user_Id: zeniId,
            user_Name: name,
          }))
        : [],
      isKeepSalary: n % 4 === 0,
      salaryType: isArrears ? [0, 1].slice(n % 2) : [],
      ...(withRequests && askedOf(n, by)),
    }
  })
  // Ten minutes after the rows and ten before the ticket's own `updatedAt`, which keeps the three
  // in sequence.
  const conclusionContent: RMNote = {
    createdBy: by.zeniId,
    createdAt: daysAgo(ago, '15:30'),
    description:
      '<p>Các bộ phận <b>bàn giao bằng biên bản</b> khi đổi ca. Tiền truy thu trừ vào kỳ lương gần nhất.</p>',
    attachments: [
      { name: 'Biên bản kết luận.pdf', url: `${serviceOrigin('static')}/documents/contract.pdf`, size: 64_000 },
    ],
  }
  return { conclusion: rows, conclusionContent }
}
