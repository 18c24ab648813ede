/*
 * Builds a generated large company on request and hands it out in place of the ordinary one. A
 * post to the route stores it in `large`; `staff` returns that while it is set and falls back to
 * the ordinary collections otherwise. The `onFresh` callback clears it again.
 */
import { onFresh } from '../collection.ts'
import { departments, type Person, people, type SandboxDepartment } from '../company.ts'
import { service } from '../service.ts'

export type Staff = { people: Person[]; departments: SandboxDepartment[] }

/** 500 departments under one root, ten people in each, the first of them its manager. */
function makeLarge(): Staff {
  const models = people.all()
  // Everybody has up to eight children: 1 to 8 hang under the root, 9 to 72 under those, and from
  // 73 on they are stores. Index 73 gets the parent 1000 + floor(72 / 8) = 1009.
  const large = Array.from({ length: 500 }, (_, index) => ({
    id: 1000 + index,
    name: index ? `${index < 9 ? 'Vùng' : index < 73 ? 'Chi nhánh' : 'Cửa hàng'} ${index}` : 'Toàn hệ thống',
    parentId: index ? 1000 + Math.floor((index - 1) / 8) : undefined,
    companyId: 11,
    isStore: index >= 73,
  }))
  const person = (_: unknown, index: number): Person => {
    // Reuses the ordinary people in turn; the ids below must differ, since one model serves many.
    const model = models[index % models.length]!
    const { id: departmentId, name: departmentName } = large[Math.floor(index / 10)]!
    const [jobtitleId, jobtitleName] = index % 10 ? [1, 'Nhân viên bán hàng'] : [9, 'Quản lý vùng']
    return {
      ...model,
      id: 10_000 + index,
      zeniId: 200000010000 + index,
      userId: `AP${10_000 + index}`,
      subCompanyId: 11,
      mainPosition: { ...model.mainPosition, departmentId, departmentName, jobtitleId, jobtitleName },
    }
  }
  return { departments: large, people: Array.from({ length: 5000 }, person) }
}

let large: Staff | undefined
onFresh(() => {
  large = undefined
})

/** Whom the structure shows. Only the structure knows the large company. */
export const staff = (): Staff => large ?? { people: people.all(), departments: departments.all() }

service.post('/sandbox/largeCompany', c => {
  large = makeLarge()
  return c.redirect('/', 303)
})
