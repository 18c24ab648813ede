/*
 * Draws works grouped under their stages, with the state each has for the viewer. `groupByStage`
 * splits the items, then `checkRuleRenderWork` works out one rule per work from the programme, the
 * viewer's choices and the colleague. That rule drives the whole row: the badge through
 * `badgeOfRule`, the assignee line, and whether the row can be pressed. The list keeps no state of
 * its own, so the rules are worked out anew on each render.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { checkStatusAssigns } from '@/services/tasks/deployments/badges'
import { type DeploymentWorkItem, USER } from '@/services/tasks/deployments/records'
import { checkRuleRenderWork, type WorkRule } from '@/services/tasks/deployments/rules'
import { AssigneeLine } from './AssigneeLine'
import { groupByStage } from './groupByStage'
import { formatCompletionTime } from './periods'
import type { Viewer } from './viewer'

type StageListProps = {
  /** The works of a programme, or the child works of one. */
  items: DeploymentWorkItem[]
  /** The programme's period. */
  programme: { startDate: string; endDate: string }
  /**
   * `choices` and `colleague` are read here, as input for the rule of each row; `stores` is not.
   */
  viewer: Viewer
  /**
   * Gets the same rule object the row was drawn from, so the caller needn't work it out again.
   */
  onOpen: (work: DeploymentWorkItem, rule: WorkRule) => void
}

/** Works under their stages, each as it stands for the user. */
export const StageList = ({ items, programme, viewer, onOpen }: StageListProps) => (
  <View style={styles.groups}>
    {groupByStage(items).map(({ stage, works }, index) => (
      <View key={index}>
        {stage && (
          <View style={styles.stage}>
            <View style={styles.dot} />
            <Text preset="App/Body/14 - Semi Bold" style={styles.name} text={stage.name} />
          </View>
        )}
        <View style={stage && styles.underStage}>
          {works.map(work => {
            const rule = checkRuleRenderWork(work, programme, viewer.choices, viewer.colleague)
            // `itemCode` is the key, so it has to be unique among the works of one group.
            return <WorkRow key={work.itemCode} work={work} rule={rule} onPress={() => onOpen(work, rule)} />
          })}
        </View>
      </View>
    ))}
  </View>
)

/** How far a work has come for the user. */
export const badgeOfRule = (rule: WorkRule, status = rule.status, assignType: number = rule.assignType) =>
  checkStatusAssigns(
    rule.assignCompleteTotal,
    rule.userEqualStore,
    rule.assignsStoreTotal,
    rule.isUserUnContainerStore,
    rule.userAssignReject,
    rule.isCurrentUserStore,
    assignType,
    rule.assignChildComplete,
    rule.totalChild,
    false,
    status,
  )

function WorkRow({ work, rule, onPress }: { work: DeploymentWorkItem; rule: WorkRule; onPress: () => void }) {
  // Undefined when the work has no assignments. For a personal work `badgeOfRule` then receives
  // undefined as its status, and its default parameter puts `rule.status` in its place, so the
  // badge still has a status to go by.
  const first = work.assigns?.[0]
  // A person's work tells its state through the one assignment.
  const badge = badgeOfRule(rule, rule.assignType === USER ? first?.status : rule.status)
  // Without anybody to do it, a work has no task that could be opened.
  const Box = rule.taskId ? Pressable : View
  // Spreading a null or undefined `taskId` adds no props, so the plain View gets no `onPress`. The
  // chevron depends on the same `taskId`, which keeps the look and the behaviour of the row in
  // step.
  return (
    <Box {...(rule.taskId && { onPress })} style={styles.work}>
      <View style={styles.texts}>
        <Text text={work.name} />
        <AssigneeLine
          assignType={rule.assignType}
          person={first}
          storeCount={rule.assignsStoreTotal}
          marks={[rule.isCurrentUserStore, rule.isAssignToUser]}
        />
        <View style={styles.state}>
          {badge && <StatusBadge text={badge.text} color={badge.background} textColor={badge.color} />}
          <Text
            preset="App/Caption/12 - Regular"
            color={colors.text.tertiary}
            text={formatCompletionTime(work.startDate, work.endDate)}
          />
        </View>
      </View>
      {!!rule.taskId && <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />}
    </Box>
  )
}

/**
 * The numbers of `stage`, `dot` and `underStage` belong together. A stage name starts at 10 (dot)
 * + 10 (gap) = 20, and the works below it at 4 (margin) + 1 (border) + 15 (padding) = 20. The
 * border runs from 4 to 5, under the middle of the dot. Change one and the others have to follow.
 */
const styles = StyleSheet.create({
  groups: { gap: 8 },
  stage: { ...commonStyle.rowCenter, gap: 10, minHeight: 32 },
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 2, borderColor: colors.blue },
  name: { flex: 1 },
  underStage: { marginLeft: 4, paddingLeft: 15, borderLeftWidth: 1, borderLeftColor: colors.separator.opaque },
  work: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 10 },
  texts: { flex: 1, gap: 4 },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
})
