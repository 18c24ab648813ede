/*
 * Builds the ticket forms for types 6, 7 and 8 as chains of dependent selects. Each form has a
 * list of questions and a tree of answers, where one level of the tree belongs to one question.
 * `formOf` adapts the ids to the company, then has `level` collect the options for each question,
 * tagged with the answers that lead to them.
 */
import { settings } from '../../../src/core/settings.ts'
import type { TicketFormField } from '../../../src/services/tasks/ticketSetting.ts'

/**
 * The last question's options are the arrays; every question before it is a level of keys.
 */
type Tree = { [option: string]: Tree | string[] } | string[]

/** The options at one depth of the tree; each names the answers above it. */
function level(tree: Tree, ids: string[], depend: { id: string; value: string }[] = []): object[] {
  // `ids` are the questions above the wanted one. For 'Tình trạng' that is one id, so each key of
  // the tree is entered once, and 'Chảy nước' comes out with a `depend` of that id and 'Điện
  // lạnh'.
  const [id, ...below] = ids
  // No ids left means that this is the wanted depth. The first question's options have no `depend`
  // at all, since a length of 0 spreads nothing.
  if (!id)
    return (Array.isArray(tree) ? tree : Object.keys(tree)).map(value => ({
      value,
      label: value,
      ...(depend.length && { depend }),
    }))
  // A branch that ends before the wanted depth adds no options.
  return Array.isArray(tree)
    ? []
    : Object.entries(tree).flatMap(([value, inner]) => level(inner, below, [...depend, { id, value }]))
}

const guide =
  '<p>Chọn mục <b>gần nhất</b> với sự việc.</p><ul><li>Mỗi phiếu chỉ báo một việc.</li><li>Nếu có nguy cơ cháy nổ, hãy ngắt điện và gọi quản lý trước.</li></ul>'

/**
 * The fields must be as many as the tree's levels, and in the same order, because `formOf` pairs
 * them by position.
 */
const forms: Record<number, { fields: [id: string, title: string][]; tree: Tree }> = {
  6: {
    fields: [
      [settings.ticketParentField, 'Hạng mục'],
      ['detail-6', 'Tình trạng'],
    ],
    tree: {
      'Điện lạnh': ['Không lạnh', 'Chảy nước', 'Kêu to'],
      'Điện nước': ['Mất điện một phần', 'Rò rỉ nước', 'Bóng đèn hỏng'],
      'Nội thất': ['Gãy, vỡ', 'Bong tróc'],
    },
  },
  7: {
    fields: [
      ['kind-7', 'Loại yêu cầu'],
      ['detail-7', 'Chi tiết'],
    ],
    tree: { 'Giao hàng': ['Giao thiếu', 'Giao trễ'], 'Đổi trả': ['Hàng lỗi', 'Cận hạn dùng'] },
  },
  8: {
    fields: [
      ['kind-8', 'Nhóm thiết bị'],
      ['device-8', 'Thiết bị'],
      ['detail-8', 'Hiện tượng'],
      ['cause-8', 'Nguyên nhân'],
    ],
    tree: {
      'Quầy thu ngân': {
        'Máy bán hàng': { 'Treo máy': ['Đầy bộ nhớ', 'Lỗi phần mềm'], 'Không lên nguồn': ['Hỏng bộ nguồn'] },
        'Máy in': { 'Kẹt giấy': ['Mòn trục cuốn'], 'In mờ': ['Bẩn đầu in'] },
      },
      'Đường truyền': {
        Wifi: { 'Mạng chậm': ['Nhiễu sóng', 'Quá nhiều thiết bị'] },
        'Cáp quang': { 'Mất mạng': ['Đứt cáp', 'Hỏng modem'] },
      },
    },
  },
}

/** Each company makes its own forms, so the same field has another id at the food company. */
export function formOf(type: number, companyId = 11): TicketFormField[] {
  // An unknown type gets the questions of type 6, but its fields still carry the type that was
  // asked for.
  const { fields: own, tree } = forms[type] ?? forms[6]!
  // For company 12, 'detail-6' becomes 'detail-6-12'. This comes before `level` runs, so that each
  // `depend` names the ids of the same company. The suffix goes last, which keeps the test for
  // 'cause' below working.
  const fields = own.map(([id, title]) => [companyId === 11 ? id : `${id}-${companyId}`, title] as const)
  // A question at depth 2 passes the two ids above it to `level`; the first passes none and gets
  // the top keys. The options travel as a JSON string.
  const choices = fields.map(
    ([id, title], depth): TicketFormField => ({
      id,
      title,
      type,
      formType: depth ? 'select-depend' : 'select',
      // The cause is for the handler to tell.
      is_Required: !id.startsWith('cause'),
      is_Show_On_Form: !id.startsWith('cause'),
      description: guide,
      defaultData: JSON.stringify(
        level(
          tree,
          fields.slice(0, depth).map(([above]) => above),
        ),
      ),
    }),
  )
  const note: TicketFormField = {
    id: `note-${type}`,
    title: 'Mô tả thêm',
    type,
    formType: 'text',
    is_Required: false,
    is_Show_On_Form: true,
  }
  // Rule groups accept no free text, so a goods ticket has none.
  return type === 7 ? choices : [...choices, note]
}
