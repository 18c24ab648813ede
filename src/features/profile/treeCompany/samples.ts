/*
 * Gives example params for the chooser's routes; the two that take a `value` share one department
 * and one person, so both kinds of answer are there from the start.
 */
import type { Samples } from '../../../navigation/routes'
import { ESearchEntityType } from '../../../services/hr/structure.ts'

const value = [
  { type: ESearchEntityType.Department, name: 'Phòng Nhân sự', departmentId: 110, companyId: 11 },
  { type: ESearchEntityType.User, name: 'Trần Văn Bình', zeniId: 200000000102, userId: 'AP00102', companyId: 11 },
]

export const samples: Samples = {
  TreeCompany: { params: { label: 'Người nhận', isMultiple: true, value } },
  TreeCompanyTreeView: { params: { isMultiple: true, value } },
  TreeCompanySearch: {},
  GalleryStructure: {},
}
