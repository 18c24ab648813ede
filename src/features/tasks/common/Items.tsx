import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { BarButton } from '@/kit/page/TopBar'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { Project, ProjectMember } from '@/services/tasks/project'
import type { TaskPerson } from '@/services/tasks/task'
import { EMemberRole, memberCount } from '@/services/tasks/taskRules'
import { ProjectIcon } from './ProjectIcon'
import { memberRole } from './tables'

const joined = (...texts: (string | undefined)[]) => texts.filter(Boolean).join(' - ')
const quiet = (text: string) => <Text color={colors.text.tertiary} numberOfLines={1} text={text} />
const face = ({ zeniId, fullName }: TaskPerson, size = 40) => (
  <Avatar name={fullName} picture={getAvatarDefault(zeniId)} size={size} />
)
const tick = <Icon name="check" size={22} color={colors.blue} />

type Choosable = { isChosen: boolean; onPress: () => void }

/** A project in a picker. */
export const ProjectChoiceRow = ({ project, isChosen, onPress }: Choosable & { project: Project }) => (
  <Row role="checkbox" aria-checked={isChosen} onPress={onPress} title={project.name}>
    {isChosen && tick}
  </Row>
)

/** Somebody in a list that is being put together. */
export const MemberRow = ({ person, onRemove }: { person: TaskPerson; onRemove?: () => void }) => (
  <Row left={face(person)} title={person.fullName} text={quiet(joined(person.jobtitleName, person.departmentName))}>
    {onRemove && (
      <BarButton
        icon="x_close"
        size={40}
        color={colors.text.tertiary}
        aria-label={`Xoá ${person.fullName}`}
        onPress={onRemove}
      />
    )}
  </Row>
)

type WithMoreProps = { name: string; onMore?: () => void; children: (room: ReactNode) => ReactNode }

/** The button lies over the row, since no button may stand inside another. */
const WithMore = ({ name, onMore, children }: WithMoreProps) => (
  <View>
    {children(onMore && <View style={styles.room} />)}
    {onMore && (
      <View style={styles.more}>
        <BarButton
          icon="dots_horizontal"
          color={colors.text.tertiary}
          aria-label={`Tuỳ chọn ${name}`}
          onPress={onMore}
        />
      </View>
    )}
  </View>
)

export type Member = ProjectMember & { employee: TaskPerson }

export function ProjectMemberRow({ member, onMore }: { member: Member; onMore?: () => void }) {
  const { employee, role = EMemberRole.member, totalCountTask } = member
  return (
    <WithMore name={employee.fullName} onMore={onMore}>
      {room => (
        <Row
          left={face(employee)}
          title={joined(employee.fullName, employee.userId)}
          text={
            <>
              <View style={styles.role}>
                <View style={[styles.dot, role === EMemberRole.manager && styles.manager]} />
                {quiet(memberRole[role] ?? '')}
              </View>
              <Text color={colors.text.tertiary}>
                Công việc: <Text color={colors.blue} text={String(totalCountTask ?? 0)} />
              </Text>
            </>
          }
        >
          {room}
        </Row>
      )}
    </WithMore>
  )
}

type ProjectRowProps = { project: Project; onPress: () => void; onMore?: () => void }

export const ProjectRow = ({ project, onPress, onMore }: ProjectRowProps) => (
  <WithMore name={project.name} onMore={onMore}>
    {room => (
      <Row
        onPress={onPress}
        left={<ProjectIcon project={project} />}
        title={project.name}
        text={quiet(`${memberCount(project)} thành viên · ${project.totalCountTask ?? 0} công việc`)}
      >
        {room}
      </Row>
    )}
  </WithMore>
)

const styles = StyleSheet.create({
  room: { width: 28 },
  more: { position: 'absolute', top: 0, bottom: 0, right: 4, justifyContent: 'center' },
  role: { ...commonStyle.rowCenter, gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.yellow60 },
  manager: { backgroundColor: colors.blue },
})
