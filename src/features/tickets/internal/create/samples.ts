/*
 * Example parameters for the three screens of creating a request, keyed by route name. The type
 * screen gets the whole category list and, as itemCheck, its second entry.
 */
import type { Samples } from '../../../../navigation/routes'

/**
 * The last category has no description, so the list covers that case too.
 */
const listTFCate = [
  { id: 'category-1', code: 'GY', name: 'Góp ý về môi trường làm việc', description: 'Chỗ ngồi, ánh sáng, vệ sinh' },
  { id: 'category-2', code: 'SK', name: 'Sáng kiến cải tiến', description: 'Cách làm nhanh hơn hoặc an toàn hơn' },
  { id: 'category-5', code: 'YK', name: 'Ý kiến khác' },
].map(category => ({ ...category, assignees: [] }))

export const samples: Samples = {
  CreateTicketInternal: {},
  TypeRequestInternal: { params: { listTFCate, itemCheck: listTFCate[1] } },
  SuccessSubmitInternal: {},
}
