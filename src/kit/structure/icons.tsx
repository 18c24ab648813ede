import type { Id } from '@/services/hr/employee'
import {
  type DepartmentType,
  ESearchEntityType as EEntity,
  type EntityType,
  ECompanyStructureType as EType,
  ETypeDepartment,
  type NodeType,
} from '@/services/hr/structure'
import { Icon, type IconName } from '../icons/Icon'
import { colors, commonStyle } from '../tokens'

const departmentIcons = new Map<unknown, IconName>([
  [ETypeDepartment.Department, 'git_branch_01'],
  [ETypeDepartment.Area, 'map'],
  [ETypeDepartment.WareHouse, 'warehouse'],
  [ETypeDepartment.Factory, 'factory'],
  [ETypeDepartment.Store, 'store'],
])
const nodeIcons = new Map<unknown, IconName>([
  [EType.JOBTITLE, 'briefcase'],
  [EType.JOBPOSITION, 'award'],
  [EType.COMPANY, 'building_03'],
])
const entityIcons = new Map<unknown, IconName>([
  [EEntity.Department, 'git_branch_01'],
  [EEntity.DepartmentUpdate, 'git_branch_01'],
  [EEntity.Jobtitle, 'briefcase'],
  [EEntity.JobPosition, 'award'],
  [EEntity.Company, 'building_03'],
])

const draw = (name: IconName | undefined, color: string, size: number) =>
  name && <Icon name={name} color={color} size={size} />

/** People have their picture instead of an icon. */
export const getIconNode = (
  nodeType: NodeType | undefined,
  type: DepartmentType | null = ETypeDepartment.Department,
  color = '#101828',
  size = 24,
) => {
  const isDepartment = nodeType === EType.DEPARTMENT || nodeType === EType.DEPARTMENT_UPDATE
  return draw(isDepartment ? departmentIcons.get(type) : nodeIcons.get(nodeType), color, size)
}

export const getIconSearchItem = (type: EntityType | undefined, _department?: unknown, color = '#101828', size = 24) =>
  draw(entityIcons.get(type), color, size)

const unitColors = [
  colors.blue60,
  colors.green70,
  colors.orange70,
  colors.purple60,
  colors.magneta60,
  colors.cyan60,
  colors.red60,
] as const

/** The same unit has the same colour everywhere. */
export const getColorIcon = (id: Id | null | undefined): string =>
  unitColors[[...String(id)].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % unitColors.length]!

/** Rows of a sheet that look like one card. */
export const getExtendStyle = (index: number, count: number) => {
  const isIndexEnd = index === count - 1
  return { extendsStyle: commonStyle.getExtendRadiusStyle(index === 0, isIndexEnd), isIndexEnd }
}
