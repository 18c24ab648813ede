/*
 * Turns the numeric codes of customer tickets into words and colours. `table` builds each lookup
 * from its rows and one fallback row, so a caller gets something to draw for an unknown code too
 * and needs no check of its own. The small helpers shape the rows: `look` for titles in a colour,
 * `badge` for status badges, `chip` for tags.
 */
import type { TagColor } from '@/kit/labels/Tag'
import { settingApp } from '@/kit/settingApp'
import { colors } from '@/kit/tokens'
import type { ExternalTicket } from '@/services/tasks/external/records'

const { orange, blueSky, greenLigth, greenBlue, redLigth, colorDisable, colorText, white } = settingApp

/**
 * Null and undefined are looked up as `NaN`, a key that no table has, and so end at the fallback
 * row like an unknown number.
 */
type Code = number | null | undefined

/** The last argument stands for every code outside the table. */
const table =
  <Row>(rows: Record<number, Row>, other: Row) =>
  (code: Code) =>
    rows[code ?? Number.NaN] ?? other

const look = (title: string, color: string) => ({ title, color })

export const check_status_list = table(
  {
    1: look('Mới', orange),
    2: look('Đang xử lý', '#00B2FF'),
    3: look('Đã xử lý với khách', blueSky),
    4: look('Đã hoàn tất', greenLigth),
  },
  look('', colorDisable),
)

const badge = (text: string, color: TagColor) => ({ text, color })

/** `<StatusBadge {...check_view_status(ticket.status)} />` */
export const check_view_status = table(
  {
    1: badge('MỚI', 'Orange'),
    2: badge('ĐANG XỬ LÝ', 'Cyan'),
    3: badge('ĐÃ XỬ LÝ VỚI KHÁCH', 'Blue'),
    4: badge('HOÀN TẤT', 'Green'),
  },
  badge('--', 'Grey'),
)

/** `<StatusBadge {...check_depart_status(handling.status)} />` */
export const check_depart_status = table(
  {
    1: badge('CHƯA XỬ LÝ', 'Grey'),
    2: badge('ĐÃ XỬ LÝ', 'Green'),
    3: badge('YÊU CẦU XỬ LÝ LẠI', 'Orange'),
    4: badge('KẾT QUẢ ĐÃ ĐƯỢC ĐỒNG Ý', 'Blue'),
  },
  badge('--', 'Grey'),
)

/** Priorities. They are written in their colour, so it is a dark shade. */
export const check_status_WQT = table(
  { 1: look('Bình thường', colors.blue), 2: look('Cao', colors.orange), 3: look('Khẩn cấp', colors.red) },
  look('', colors.text.tertiary),
)

/**
 * The row type is written out because the fallback has no title: for code 5 the caller gets
 * `title` undefined, not an empty string.
 */
export const check_status_PXD = table<{ title?: string; color: string }>(
  {
    1: look('Low', colors.blue),
    2: look('Medium', colors.blue70),
    3: look('High', colors.orange),
    4: look('Urgent', colors.red),
  },
  { color: colors.text.tertiary },
)

/** The customer's opinion. */
export const check_review = table(
  { 0: { title: 'Không có' }, 1: { title: 'Đồng ý' }, 2: { title: 'Không đồng ý' }, 3: { title: 'Khác' } },
  { title: '' },
)

/**
 * Words are white unless a second colour is given, as tags 5 and 7 do.
 */
const chip = (color_backGround: string, colerText: string = white) => ({ color_backGround, colerText })

/**
 * Code 1 has no row and gets the fallback chip, just as null does.
 */
export const checkColor_Tags = table(
  {
    2: chip(blueSky),
    3: chip(redLigth),
    4: chip(greenBlue),
    5: chip('#FDBD41', colorText),
    6: chip('#7569BB'),
    7: chip('#FF9500', colorText),
  },
  chip('#4E5A73'),
)

/** The first interaction with the customer. */
export const loop_actives = (actives: ExternalTicket['actives']) => actives?.find(({ actionType }) => actionType === 2)
