/*
 * Holds the check-list templates in a compact form and answers the requests that list them, their
 * groups, their items and the employees who can be checked. Sections and criteria are written as
 * tuples, which freshItems expands into full, unscored check-list items. The lists of templates go
 * through brief, which leaves the sections out. Group ids are computed from the template's id and
 * the section's place, not stored.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import type { CheckListItem } from '../../../src/services/tasks/servicePoints/checkList.ts'
import {
  EEvidenceSetting as EEvidence,
  EItemType,
  EPointType,
  ECriterionSetting as ESetting,
  ETypeApplyTo,
  isAutoCheck,
} from '../../../src/services/tasks/servicePoints/codes.ts'
import {
  type CheckListTemplate,
  checkListTemplateOperations as operations,
} from '../../../src/services/tasks/servicePoints/template.ts'
import { pageOf } from '../../collection.ts'
import { people } from '../../company.ts'
import { answer } from '../../service.ts'
import { mayStart, stores } from './members.ts'

/** Guidance files by their path on the host of files. */
type Criterion = [name: string, point: number, more?: Partial<CheckListItem>]
/**
 * Each section is a tuple of its name followed by its criteria. Both added fields stay in this
 * module's data: brief does not copy them into an answer.
 */
type Template = CheckListTemplate & { settings: string[]; sections: [name: string, ...criteria: Criterion[]][] }

/**
 * Steps are numbered from 1, and those in the upper half count as achieved. For scale(0, 1, 2, 3)
 * the half is 2, so the points 2 and 3 achieve; for scale(0, 0.5, 1) it is 1.5, so just the last
 * step does.
 */
const scale = (...points: number[]): Partial<CheckListItem> => ({
  typePoint: EPointType.scale,
  settingPoints: points.map((point, index) => ({ stt: index + 1, point, isCheckAchieved: index >= points.length / 2 })),
})
/**
 * Wraps settings as the third element of a criterion, for one that differs from the defaults in
 * nothing else.
 */
const flags = (...settings: string[]) => ({ settings })
const { Department, Employee } = ETypeApplyTo

/**
 * The names from which template 5 is generated: 6 sections of 50 criteria, 300 in all.
 */
const bigSections = ['Mặt tiền', 'Kệ hàng', 'Quầy thu ngân', 'Kho', 'Khu vực chế biến', 'An toàn']
const bigChecks = ['Sạch sẽ, không bụi', 'Đủ ánh sáng', 'Đúng sơ đồ', 'Có bảng giá', 'Không vật cản lối đi']

const templates: Template[] = [
  {
    id: 1,
    name: 'Vệ sinh và trưng bày',
    typeApplyTo: Department,
    allowIssue: true,
    settings: [],
    sections: [
      [
        'Vệ sinh',
        ['Sàn nhà khô ráo, không rác', 2, { issues: ['Sàn ướt', 'Có rác', 'Có mùi'] }],
        ['Kệ hàng và tủ mát không bụi', 2],
        ['Nhà vệ sinh sạch, đủ giấy', 1],
      ],
      [
        'Trưng bày',
        ['Hàng xếp đúng sơ đồ', 2, { issues: ['Sai vị trí', 'Thiếu mặt hàng'] }],
        ['Bảng giá đủ và đúng', 2],
        ['Không có hàng quá hạn trên kệ', 1, flags(ESetting.isCriticalAll)],
      ],
    ],
  },
  {
    id: 2,
    name: 'Thái độ phục vụ',
    typeApplyTo: Employee,
    allowIssue: true,
    settings: [],
    sections: [
      [
        'Đón khách',
        ['Chào khách trong 10 giây đầu', 3, { issues: ['Không chào', 'Chào không nhìn khách'] }],
        ['Đồng phục gọn gàng, có bảng tên', 2],
      ],
      ['Tư vấn', ['Hỏi nhu cầu trước khi giới thiệu', 2], ['Mức độ nhiệt tình', 3, scale(0, 1, 2, 3)]],
    ],
  },
  {
    id: 3,
    name: 'Chất lượng dịch vụ cửa hàng',
    typeApplyTo: Department,
    allowIssue: true,
    settings: [],
    sections: [
      [
        'An toàn thực phẩm',
        [
          'Nhiệt độ tủ mát từ 2 đến 6 °C',
          2,
          {
            settings: [ESetting.isCritical, EEvidence.isCheckPicture],
            issues: ['Tủ không đủ lạnh', 'Không có nhiệt kế'],
            templateItemDescription:
              '<p>Đọc nhiệt kế đặt ở <b>ngăn giữa</b> của tủ, cửa tủ đã đóng ít nhất 5 phút.</p><ul><li>Từ 2 đến 6 °C: đạt</li><li>Ngoài khoảng này: không đạt</li></ul>',
            fileDescriptions: [{ name: 'Cách đọc nhiệt kế.pdf', url: 'documents/handover.pdf' }],
          },
        ],
        ['Không có hàng quá hạn trên kệ', 2, flags(ESetting.isCriticalAll)],
        ['Mức sạch của khu sơ chế', 2, scale(0, 0.5, 1, 2)],
      ],
      [
        'Phục vụ',
        [
          'Nhân viên thu ngân chào và cảm ơn khách',
          1.5,
          { settings: [ESetting.isPersonal], issues: ['Không chào khách', 'Dùng điện thoại khi có khách'] },
        ],
        ['Khách chờ thanh toán không quá 5 phút', 1.5, flags(EEvidence.isRequiredDescription)],
        ['Có ghế cho khách lớn tuổi', 1, flags(ESetting.isNotCreatedIssue)],
      ],
    ],
  },
  {
    id: 4,
    name: 'Mở cửa đầu ngày',
    typeApplyTo: Department,
    settings: [isAutoCheck],
    sections: [
      [
        'Trước khi đón khách',
        ['Đèn và biển hiệu đã bật', 2],
        ['Máy tính tiền có đủ tiền lẻ', 3],
        ['Đủ nhân viên theo lịch', 3],
        ['Điểm tác phong cả ca', 2, scale(0, 1, 2)],
      ],
    ],
  },
  {
    id: 5,
    name: 'Kiểm tra toàn diện',
    typeApplyTo: Department,
    settings: [],
    sections: bigSections.map(name => [
      name,
      ...Array.from({ length: 50 }, (_, i): Criterion => {
        // In each section the indexes 9, 19, 29, 39 and 49 become scales, and 3 and 28 become
        // critical. The two rules never meet on one index, so their order doesn't matter; the
        // other 43 keep the defaults.
        const more = i % 10 === 9 ? scale(0, 0.5, 1) : i % 25 === 3 ? flags(ESetting.isCritical) : {}
        // The five checks repeat, so the section's name and a running number keep the texts
        // distinct. Index 7 takes the third check (7 % 5 = 2) and is numbered 8.
        return [`${bigChecks[i % bigChecks.length]} (${name.toLowerCase()}, điểm ${i + 1})`, 1, more]
      }),
    ]),
  },
]

/**
 * Compares as text, so 3 and '3' find the same template. An unknown id gives undefined, which
 * callers have to handle.
 */
export const templateBy = (id: unknown) => templates.find(one => String(one.id) === String(id))

/** Its sections and criteria, as nobody has scored them yet. */
export function freshItems(id: unknown): CheckListItem[] {
  const template = templateBy(id)
  // An unknown template gives an empty list. The group id is the template's id times 10 plus the
  // section's place from 1, so the second section of template 3 is 32. Ids stay distinct while a
  // template has at most 10 sections; an eleventh would take the first id of the next template.
  return (template?.sections ?? []).flatMap(([name, ...criteria], place) => {
    const groupId = template!.id * 10 + place + 1
    // The section's own row comes first, then its criteria, tied to it by groupId. The defaults
    // describe an unscored pass-or-fail criterion, and the spread of the tuple's extras must
    // follow them so that a scale or settings can replace them. File descriptions come after that
    // spread, because their relative paths still need the host in front.
    return [
      { type: EItemType.section, code: `S${groupId}`, name, groupId },
      ...criteria.map(
        ([text, point, more], index): CheckListItem => ({
          type: EItemType.criterion,
          code: `C${groupId}-${index + 1}`,
          name: text,
          groupId,
          typePoint: EPointType.passOrFail,
          point,
          isCheck: null,
          actualPoint: 0,
          settings: [],
          attachments: [],
          typeApplyTo: template!.typeApplyTo,
          ...more,
          fileDescriptions: more?.fileDescriptions?.map(({ name: title, url }) => ({
            name: title,
            url: `${serviceOrigin('static')}/${url}`,
          })),
        }),
      ),
    ]
  })
}

/**
 * Copies four named fields, so whatever is added to Template stays out of the answers until it is
 * named here too.
 */
const brief = ({ id, name, typeApplyTo, allowIssue }: Template): CheckListTemplate => ({
  id,
  name,
  typeApplyTo,
  allowIssue,
})

// Someone who may not start a check-list gets an empty list, not a refusal.
answer(operations.getTemplateCreate)((_, me) => ({ data: mayStart(me) ? templates.map(brief) : [] }))
// Offers the templates that allow issues, 1 to 3 here; 4 and 5 leave allowIssue out and are
// dropped.
answer(operations.getTemplateBy)((_, me) => ({
  data: mayStart(me) ? templates.filter(({ allowIssue }) => allowIssue).map(brief) : [],
}))
answer(operations.getTemplates)(() => ({ data: templates.map(brief) }))
// Repeats the numbering of freshItems. The two formulas must change together, or the groups would
// no longer match the groupId of the items.
answer(operations.getTemplateGroups)(() => ({
  data: templates.flatMap(({ id, sections }) => sections.map(([name], place) => ({ id: id * 10 + place + 1, name }))),
}))
answer(operations.getTemplateItems)(({ templateId }) => ({ data: freshItems(templateId) }))
answer(operations.getEmployeesByTemplate)(({ page, query }) => {
  const places = new Set(stores().map(({ id }) => id))
  // Keeps people whose main position is in a store and who are not marked as refused. Someone
  // without a main position is looked up as department 0.
  const found = people.all().filter(({ mainPosition: at, refused }) => !refused && places.has(at?.departmentId ?? 0))
  // Rows are reduced to these six fields before paging, so pageOf applies the query to them and
  // not to the whole person.
  return pageOf(
    found.map(({ zeniId, fullName, userId, mainPosition: at }) => ({
      zeniId,
      fullName,
      userId,
      departmentId: at?.departmentId,
      departmentName: at?.departmentName,
      jobtitleName: at?.jobtitleName,
    })),
    { page, query },
  )
})
