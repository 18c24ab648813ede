import { departments, personBy } from '../company.ts'

/** The sample people that flows name, by user id. */
export const [An, Bình, Hà, Dũng, Khang] = [200000000101, 200000000102, 200000000103, 200000000104, 200000000105]

export function inCharge(zeniId: number) {
  const { fullName, userId } = personBy(zeniId)!
  return { fullName, zeniId, userId }
}

export const unitInCharge = (departmentId: number) => ({
  departmentId,
  departmentName: departments.find(departmentId)?.name ?? '',
  departmentCode: `DV${departmentId}`,
})
