/*
 * Gives each filter route and its picker a sample entry, with `params` for the pickers.
 */
import type { Samples } from '../../../../navigation/routes'

/**
 * A picker's `type` is the `code` of its line: 4 is `listUserCheck` and 2 is `listTypeCheck`.
 */
export const samples: Samples = {
  Fillter_TFExternal_Assign: { as: 'Bình' },
  Fillter_TFExternal_Ass_Content: { as: 'Bình', params: { title: 'Người chịu trách nhiệm', type: 4 } },
  Fillter_TFExternal_Assign_PXD: { as: 'Phong' },
  Fillter_TFExternal_Ass_Content_PXD: { as: 'Phong', params: { title: 'Bộ phận tiếp nhận', type: 14 } },
  Fillter_TFExternal_Follow: { as: 'Hà' },
  Fillter_TFExternal_Follow_Content: { as: 'Hà', params: { title: 'Người tạo', type: 7 } },
  Fillter_TFExternal_Follow_PXD: { as: 'Phong' },
  Fillter_TFExternal_Follow_Content_PXD: { as: 'Phong', params: { title: 'Loại yêu cầu', type: 2 } },
}
