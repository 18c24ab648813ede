/*
 * Builds sample e-form sections: a flat list of general fields, and tables of costs, of a trip and
 * of completion papers. A builder lists its fields and values, fieldList or table turns them into
 * keyed data, and section encodes the result as the JSON strings that an EformSection carries. No
 * section is stored here; a call builds a new one from its arguments.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import {
  type EformProperty,
  type EformSection,
  lineNumberKey,
  EformControlType as Type,
} from '../../src/services/eform/section.ts'
import type { Person } from '../company.ts'
import { inDays } from '../time.ts'

/**
 * The last place holds extras that are spread over the finished property, so they win over the
 * values derived from the first three.
 */
type Field = [key: string, title: string, type: number, more?: Partial<EformProperty>]

/** The service writes a chosen record with single quotes. */
const quoted = (value: unknown) => JSON.stringify(value).replaceAll('"', "'")
const named = (name: string) => quoted({ name })

/**
 * Data is encoded twice: the outer JSON maps the section's id to a string that is JSON again, so a
 * reader has to parse both layers. Properties carry the prefixed key, such as 'chi_phi.so_tien',
 * while the data keeps the short 'so_tien'. With no data the form JSON is '{}'.
 */
const section = (id: string, name: string, fields: Field[], ui: object, data?: object): EformSection => ({
  id,
  name,
  uiJsonSchema: JSON.stringify({ [id]: ui }),
  formDataJsonSchema: JSON.stringify(data ? { [id]: JSON.stringify(data) } : {}),
  properties: fields.map(([key, name, type, more]) => ({
    key: `${id}.${key}`,
    name,
    controlType: type,
    controlSubType: type,
    ...more,
  })),
})

/**
 * An entry's fourth place is the value, where a Field has its extras. The entries are cut to three
 * places before section sees them; otherwise the value would be spread into the property.
 */
const fieldList = (id: string, name: string, entries: [...Field: [string, string, number], value: unknown][]) =>
  section(
    id,
    name,
    entries.map(([key, title, type]) => [key, title, type]),
    {},
    Object.fromEntries(entries.map(([key, , , value]) => [key, value])),
  )

function table(id: string, name: string, fields: Field[], bodyDatas: object[], totalData = {}) {
  const all: Field[] = [[lineNumberKey, 'STT', Type.None], ...fields]
  const columns = Object.fromEntries(all.map(([key, title]) => [key, { title }]))
  const ui = { 'ui:widget': 'ef_table', 'ui:options': { columns } }
  // No rows means no data at all: totalData is dropped as well.
  return section(id, name, all, ui, bodyDatas.length ? { bodyDatas, totalData } : undefined)
}

/**
 * The name is just a label; whatever it says, the link leads to the same PDF.
 */
const paper = (name: string) => [{ name, url: `${serviceOrigin('static')}/documents/handover.pdf` }]

export type Cost = { text: string; account: string; amount: number }

export function generalSection(creator: Person, purpose: string) {
  return fieldList('chung', 'Thông tin chung', [
    ['nguoi', 'Người đề nghị', Type.InputEmployee, quoted({ fullName: creator.fullName })],
    ['don_vi', 'Đơn vị', Type.InputDepartment, named(creator.mainPosition?.departmentName ?? '')],
    ['noi_dung', 'Nội dung', Type.TextArea, purpose],
    ['can_truoc', 'Cần trước ngày', Type.DatetimePicker, inDays(10, '17:00')],
    ['uu_tien', 'Mức ưu tiên', Type.GroupRadio, named('Bình thường')],
    ['dinh_kem', 'Tài liệu đính kèm', Type.UploadFile, paper('Tờ trình.pdf')],
  ])
}

export function costSection(creator: Person, costs: Cost[]): EformSection {
  const apiPath = `/department/getInfoDepart?id=${creator.mainPosition?.departmentId}`
  const fields: Field[] = [
    ['dien_giai', 'Diễn giải', Type.TextLine],
    ['so_tien', 'Số tiền', Type.Currency],
    ['khoan_muc', 'Khoản mục', Type.Budget],
    [
      'don_vi',
      'Đơn vị chịu phí',
      Type.RemoteData,
      { apiInfo: { apiId: 'hr_api', apiPath, xPath: '$.data', fieldLabel: 'name' } },
    ],
    ['ncc', 'Nhà cung cấp', Type.RemoteData, { remoteDataHandleType: 2, apiInfo: { fieldLabel: 'name' } }],
    ['chung_tu', 'Chứng từ', Type.UploadFile, { hideCellOfRows: [1] }],
    ['ma_noi_bo', 'Mã nội bộ', Type.TextLine, { isHideColum: true }],
  ]
  // The index brings the variety: row 0 gets 'Công ty Hồng Phát', 'Báo giá 1.pdf' and NB-0, row 1
  // the other supplier, row 2 the first again. The don_vi cell is left unset.
  const lines = costs.map(({ text, account, amount }, i) => ({
    dien_giai: text,
    so_tien: amount,
    khoan_muc: quoted({ subAccountName: account }),
    ncc: named(['Công ty Hồng Phát', 'Thương mại Sao Mai'][i % 2]!),
    chung_tu: paper(`Báo giá ${i + 1}.pdf`),
    ma_noi_bo: `NB-${i}`,
  }))
  // Keyed by the column it adds up: amounts 200 and 350 give { so_tien: 550 }.
  const total = { so_tien: costs.reduce((sum, { amount }) => sum + amount, 0) }
  return { ...table('chi_phi', 'Chi tiết chi phí', fields, lines, total), description: 'Số tiền đã gồm thuế GTGT.' }
}

export const tripSection = () =>
  table(
    'lich_trinh',
    'Lịch trình',
    [
      ['noi_den', 'Nơi đến', Type.LookupData],
      ['ngay', 'Khởi hành', Type.DatePicker],
      ['di_lai', 'Phương tiện', Type.MultiSelectBox],
      ['ghi_chu', 'Ghi chú', Type.TextArea],
    ],
    [
      {
        noi_den: named('Cần Thơ'),
        ngay: inDays(12, '06:30'),
        di_lai: quoted([{ name: 'Xe khách' }, { name: 'Taxi' }]),
        ghi_chu: `Bản đồ ${serviceOrigin('static')}/pictures/shop.png gửi kèm`,
      },
      { noi_den: named('Kho 2024'), ngay: inDays(14, '13:00'), di_lai: quoted([{ name: 'Xe công ty' }]) },
    ],
  )

/**
 * Until it is done the table has its columns but no row data.
 */
export const completionSection = (isDone: boolean): EformSection => ({
  ...table(
    'hoan_tat',
    'Hồ sơ hoàn tất',
    [
      ['so', 'Số chứng từ', Type.TextLine],
      ['ngay', 'Ngày ghi sổ', Type.DatePicker],
    ],
    isDone ? [{ so: 'CT-0418', ngay: inDays(-1, '15:20') }] : [],
  ),
  isCompletion: true,
})
