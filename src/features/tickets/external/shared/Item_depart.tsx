import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { DepartmentHandling } from '@/services/tasks/external/records'
import { check_depart_status } from './codes'
import { openHandling } from './handling'

type DepartmentRowProps = {
  item: DepartmentHandling
  /** The page beneath shows this department. */
  isCurrent?: boolean
  /** Within a department's detail: shows this department in place of that one. */
  reloadData_detail?: (item: DepartmentHandling) => void
  /** Within a whole ticket: the department's detail, which the row opens, has changed something. */
  reloadData?: () => void
}

/** One of the departments that handle a ticket. */
export function Item_depart({ item, isCurrent, reloadData_detail, reloadData }: DepartmentRowProps) {
  const show = () =>
    reloadData_detail
      ? reloadData_detail(item)
      : openHandling({
          data_props: item,
          is_type_item: 'is_follow',
          reset_list: reloadData,
          reloadData_params: reloadData,
        })
  return (
    <Pressable onPress={show} style={styles.row}>
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold" text={item.departmentName || '--'} />
        <StatusBadge {...check_depart_status(item.status)} />
      </View>
      {isCurrent ? (
        <Text color={colors.text.accent} text="Đang xem" />
      ) : (
        <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    padding: 12,
    borderRadius: borderRadius.element,
    backgroundColor: colors.background.secondary,
  },
  texts: { flex: 1, gap: 6 },
})
