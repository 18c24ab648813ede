import { StyleSheet, View } from 'react-native'
import { SvgIcon } from '@/kit/icons/sets/SvgIcon'
import { colors, commonStyle } from '@/kit/tokens'
import type { Project } from '@/services/tasks/project'

/** A project's `icon` is one of these keys. */
export const projectIcons = [
  { key: 'business', name: 'Toà nhà', draw: SvgIcon.icon_business },
  { key: 'suitcase', name: 'Cặp tài liệu', draw: SvgIcon.icon_suitcase },
  { key: 'schedule', name: 'Lịch', draw: SvgIcon.icon_schedule },
  { key: 'pie_chart', name: 'Biểu đồ tròn', draw: SvgIcon.icon_pie_chart },
  { key: 'line_chart', name: 'Biểu đồ đường', draw: SvgIcon.icon_line_chart },
  { key: 'policy', name: 'Chính sách', draw: SvgIcon.icon_policy },
]

/** The icon in white on the project's colour. An unknown one leaves the square empty. */
export const ProjectIcon = ({ project: { color, icon } }: { project: Pick<Project, 'color' | 'icon'> }) => (
  <View style={[styles.box, { backgroundColor: color || colors.gray50 }]}>
    {projectIcons.find(({ key }) => key === icon)?.draw({ color: colors.baseWhite })}
  </View>
)

const styles = StyleSheet.create({ box: { ...commonStyle.center, width: 40, height: 40, borderRadius: 10 } })
