import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import type { Id } from '@/services/hr/employee'
import type { IconName } from '../icons/Icon'
import type { TagColor } from '../labels/Tag'

type ItemRecord = {
  id: Id
  name?: string
  icon?: IconName
  iconColor?: string
  /** Of the name, or of a tag. */
  textStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  color?: TagColor
  /** Of an employee. */
  zeniId?: Id
  fullName?: string
  mainPosition?: { jobtitleName?: string }
}

/** Something to choose: a text, or a record that is known by its `id`. */
export type SelectItem = string | ItemRecord

export const idOf = (item: SelectItem) => String(typeof item === 'string' ? item : item.id)
export const textOf = (item: SelectItem) => (typeof item === 'string' ? item : (item.name ?? ''))
export const recordOf = (item: SelectItem): Partial<ItemRecord> => (typeof item === 'string' ? {} : item)

export type GetAvatar = (zeniId: Id, size: 'small') => string
