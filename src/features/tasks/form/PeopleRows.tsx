import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatarDefault } from '@/services/avatars'
import { peopleOf } from '@/services/tasks/taskRules'
import { projectIcons } from '../common/ProjectIcon'
import { iconColor } from '../common/tables'
import type { FieldsProps } from './CreateTaskContent'
import { ChipCross, FormRow } from './FormRow'

/** What the project row may do. */
type ProjectChoice = 'fixed' | 'changeable' | 'removable'

export type PeopleChoices = {
  projectChoice: ProjectChoice
  /** An assignee or approver who is picked again stays, instead of being taken away. */
  keepsPeople?: boolean
}

const search_message = 'Không tìm thấy kết quả'

/** The project, and the people of a task. With a project, its own people are offered as assignee and approver. */
export function PeopleRows({ form, onChange, projectChoice, keepsPeople }: FieldsProps & PeopleChoices) {
  const { project, followers } = form
  const pickProject = () =>
    open('StaffListScreen', {
      key: 'project',
      title: 'Theo dự án',
      active_item: project,
      search_message: 'Không tìm thấy dữ liệu tại danh sách',
      hot_remove: projectChoice === 'removable',
      onPick: picked => onChange({ project: picked }),
    })
  const pickFollowers = () =>
    open('MemberListScreen', {
      fromTask: true,
      received: {
        title: 'Người theo dõi',
        subTitle: 'Danh sách người theo dõi',
        active_item: followers,
        get_all_employee: true,
        search_message,
      },
      getMemberList: people => onChange({ followers: people }),
    })

  const personRow = (key: 'assignTo' | 'approver', title: string) => {
    const person = form[key]
    const staff_list = project ? peopleOf(project) : []
    const pick = () =>
      open('StaffListScreen', {
        key,
        title,
        active_item: person,
        staff_list,
        get_all_employee: !staff_list.length,
        search_message,
        hot_remove: !keepsPeople,
        onPick: picked => onChange({ [key]: picked }),
      })
    return (
      <FormRow
        label={title}
        icon={key === 'assignTo' ? 'user' : 'user_check_01'}
        picture={person && <Avatar size={34} name={person.fullName} picture={getAvatarDefault(person.zeniId)} />}
        value={person?.fullName}
        onPress={pick}
      />
    )
  }

  const drawIcon = projectIcons.find(({ key }) => key === project?.icon)?.draw
  const [first, ...others] = followers
  return (
    <>
      {(project || projectChoice !== 'fixed') && (
        <FormRow
          label="Theo dự án"
          icon="plus"
          picture={drawIcon?.({ color: colors.baseWhite }) ?? <Icon name="plus" size={20} color={iconColor} />}
          fill={drawIcon && (project?.color || 'orange')}
          value={project?.name}
          hint={project ? 'Chưa rõ tên dự án' : undefined}
          onPress={projectChoice === 'fixed' ? undefined : pickProject}
        />
      )}
      {personRow('assignTo', 'Người thực hiện')}
      {personRow('approver', 'Người duyệt')}
      <FormRow
        label="Người theo dõi"
        icon="eye"
        onPress={pickFollowers}
        chips={
          first && (
            <>
              <View style={[styles.chip, styles.shrinks]}>
                <Text color={colors.blue} numberOfLines={1} style={styles.shrinks} text={first.fullName} />
                <ChipCross name={first.fullName} color={colors.blue} onPress={() => onChange({ followers: others })} />
              </View>
              {others.length > 0 && (
                <View style={styles.chip}>
                  <Text color={colors.blue} text={`+${others.length}`} />
                </View>
              )}
            </>
          )
        }
      />
    </>
  )
}

const styles = StyleSheet.create({
  chip: {
    ...commonStyle.rowCenter,
    minHeight: 26,
    paddingHorizontal: 8,
    borderRadius: 5,
    backgroundColor: colors.blue10,
  },
  shrinks: { flexShrink: 1 },
})
