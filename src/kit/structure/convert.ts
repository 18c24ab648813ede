import { randomId } from '@/core/randomId'
import type { Id } from '@/services/hr/employee'
import {
  ESearchEntityType as EEntity,
  ECompanyStructureType as EType,
  type SearchEntity,
  type StructureNode,
} from '@/services/hr/structure'

/** The units of a company: the kind of the node, the kind of the record, and where the record has the id. */
const units = [
  [EType.DEPARTMENT, EEntity.Department, 'departmentId'],
  [EType.DEPARTMENT_UPDATE, EEntity.DepartmentUpdate, 'departmentId'],
  [EType.JOBTITLE, EEntity.Jobtitle, 'jobtitleId'],
  [EType.JOBPOSITION, EEntity.JobPosition, 'jobPositionId'],
  [EType.GROUP, EEntity.Group, 'groupId'],
  [EType.LOCATION, EEntity.WorkPosition, 'workId'],
] as const

/** A node as other records keep it. */
export function _convertCompanyToSearchEntity(node: StructureNode): SearchEntity {
  const { id, name, nodeType, subCompanyId: companyId } = node
  if (nodeType === EType.COMPANY) return { name, companyId: id, type: EEntity.SubCompany }
  if (nodeType === EType.EMPLOYEE) {
    return {
      name,
      zeniId: node.zeniId,
      userId: node.userId,
      userJobtitleName: node.jobtitleName,
      userDepartmentName: node.departmentName,
      type: EEntity.User,
      companyId,
      id: id || null,
      employeeId: id || null,
      jobtitleId: node.jobtitleId || null,
      departmentId: node.departmentId || null,
      email: node.email || null,
    }
  }
  const unit = units.find(([kind]) => kind === nodeType)
  return unit ? { name, [unit[2]]: id, type: unit[1], companyId } : {}
}

/** The way back, without what is below the node. */
export function _convertSearchEntityToCompany(entity: SearchEntity): StructureNode {
  const { name, type, companyId } = entity
  const subCompanyId = companyId ?? undefined
  if (type === EEntity.Company || type === EEntity.SubCompany) return { id: companyId, name, nodeType: EType.COMPANY }
  if (type === EEntity.User) {
    return {
      name,
      zeniId: entity.zeniId,
      userId: entity.userId,
      jobtitleName: entity.userJobtitleName,
      departmentName: entity.userDepartmentName,
      nodeType: EType.EMPLOYEE,
      subCompanyId,
      id: entity.employeeId || null,
      employeeId: entity.employeeId || null,
      jobtitleId: entity.jobtitleId || null,
      departmentId: entity.departmentId || null,
      email: entity.email || null,
    }
  }
  const unit = units.find(([, kind]) => kind === type)
  return unit ? { name, id: entity[unit[2]], nodeType: unit[0], subCompanyId } : {}
}

export type ContactItem = Omit<StructureNode, 'type'> & {
  /** 1 a person, 2 a department, 3 a job title. */
  type?: number
  fullName?: string
}
export type ContactGroup = {
  id: Id
  name: string
  subCompanyId?: Id
  subCompanyName?: string
  contactItemGroup?: ContactItem[]
}

const inGroup = (level: number) => ({ itemId: randomId(), level, parentId: null, parentIds: [] })

export const _convertGroupToStruct = ({ contactItemGroup, ...group }: ContactGroup): StructureNode => ({
  ...inGroup(2),
  id: group.id,
  name: group.name,
  subCompanyId: group.subCompanyId,
  subCompanyName: group.subCompanyName,
  nodeType: EType.GROUP,
  isShowChilds: false,
  count: contactItemGroup?.length,
})

export function _convertGroupChildToStruct(item: ContactItem): StructureNode {
  const { type, id, userId, zeniId, fullName, departmentId, departmentName, jobtitleId, jobtitleName } = item
  if (type === 1) return { ...inGroup(3), id, zeniId, userId, name: fullName, nodeType: EType.EMPLOYEE }
  if (type === 2) return { ...inGroup(3), id: departmentId, userId, name: departmentName, nodeType: EType.DEPARTMENT }
  if (type === 3) {
    return { ...inGroup(3), id: jobtitleId, name: jobtitleName, jobtitleName, nodeType: EType.JOBPOSITION }
  }
  return {}
}
