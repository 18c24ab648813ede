/*
 * Answers the sandbox's questions about approval flows: details, lists, groups, departments, and
 * the flows a person uses or has searched for. Most lists start from `available`, which keeps the
 * active flows, and narrow it by title, group or department; `listed` then cuts a flow down to
 * what a list shows. Often used flows are counted from the stored forms, while searched ones live
 * in the `searched` collection, which `putFlowSequence` updates.
 */
import { searchASCII } from '../../src/core/text/foldText.ts'
import { EFlowStatus } from '../../src/services/tavro/enums.ts'
import { type BpmFlow, type ListedFlow, flowOperations as operations } from '../../src/services/tavro/flow.ts'
import { collection, isAmong } from '../collection.ts'
import { answer, Refusal } from '../service.ts'
import { forms } from './form.ts'
import { flows } from './records.ts'
import { An, Hà } from './staff.ts'

/**
 * Groups nest one level deep, and `isInGroup` looks no further than the parent.
 */
const groups = [
  { id: 'buying', name: 'Mua sắm' },
  { id: 'finance', name: 'Tài chính' },
  { id: 'people', name: 'Nhân sự' },
  { id: 'hiring', name: 'Tuyển dụng', parentId: 'people' },
  { id: 'technology', name: 'Công nghệ' },
  { id: 'marketing', name: 'Truyền thông' },
]

/** The flows that people opened from a search, the latest first. */
const searched = collection(() =>
  [An, Hà].flatMap(zeniId => ['trip', 'certificate'].map(flowId => ({ id: `${zeniId} ${flowId}`, zeniId, flowId }))),
)

/**
 * Refuses an unknown id, so the handlers that call it can use the flow without a test of their
 * own.
 */
function flowOf(id: string) {
  const stored = flows.find(id)
  if (!stored) throw new Refusal('Không tìm thấy quy trình.')
  return stored.flow
}

const every = () => flows.all().map(({ flow }) => flow)
const available = () => every().filter(({ status }) => status === EFlowStatus.active)
/**
 * A flow belongs to its own group and to that group's parent: one under 'hiring' is also found
 * under 'people'.
 */
const isInGroup = ({ flowGroupId }: BpmFlow, wanted?: string) =>
  isAmong(wanted, flowGroupId, groups.find(({ id }) => id === flowGroupId)?.parentId)

/**
 * Copies the named fields, so that controls, actions and the process stay out of the lists.
 */
function listed({ id, title, description, status, flowGroupId, listDeptInCharge, listPersonInCharge }: BpmFlow) {
  const flow: ListedFlow = { id, title, description, status, flowGroupId, listDeptInCharge, listPersonInCharge }
  return flow
}

answer(operations.getFlowDetail)(({ id }) => ({ data: flowOf(id) }))
answer(operations.getFlowSettingDetailById)(({ id }) => {
  const { title, allActions, allControls } = flowOf(id)
  return { data: { id, title, allActions, allControls } }
})

answer(operations.getAvailableFlows)(({ searchTerm, flowGroupId, departmentId }) => ({
  data: {
    data: available()
      .filter(flow => searchASCII(flow.title, searchTerm) && isInGroup(flow, flowGroupId))
      .filter(flow => isAmong(departmentId, flow.listDeptInCharge?.[0]?.departmentId))
      .map(listed),
  },
}))

answer(operations.getBasicInfoProcess)(({ flowIds }) => {
  // An empty list asks for the flows of all stored forms. The search then goes through `every`
  // rather than `available`, because a form may belong to a flow that is no longer active.
  const wanted = flowIds.length ? flowIds : forms.all().map(({ form }) => form.flowId)
  const found = every().filter(({ id }) => wanted.includes(id))
  return { data: found.map(({ id, title, flowGroupId, process }) => ({ id, title, flowGroupId, process })) }
})

// A flow in a subgroup is counted there and in the parent, so the counts can add up to more than
// the number of flows.
answer(operations.getAllFlowGroup)(() => ({
  data: groups.map(group => ({
    ...group,
    dependentFlows: available().filter(flow => isInGroup(flow, group.id)).length,
  })),
}))

answer(operations.getAllowDepartments)(() => {
  const units = available().flatMap(flow => flow.listDeptInCharge ?? [])
  // The map drops repeated departments. If the names differ for one id, the last one stands.
  const names = new Map(units.map(unit => [unit.departmentId, unit.departmentName]))
  return { data: [...names].map(([id, name]) => ({ id, name })) }
})

/** Often used: those of which somebody has written more than one form, the most first. */
answer(operations.getFlowSequence)((_, me) => {
  const own = forms.all().filter(({ form }) => form.createdBy === me.zeniId)
  // Two forms are the least that counts as often; flows with equal counts keep the order in which
  // their forms were met.
  const often = [...Map.groupBy(own, ({ form }) => form.flowId)].filter(([, written]) => written.length > 1)
  return { data: { usedFlows: often.toSorted(([, a], [, b]) => b.length - a.length).map(([id]) => ({ id })) } }
})

// Walks the shared collection in its own order and keeps the caller's entries. `flatMap` filters
// and converts in one pass.
answer(operations.getFlowSequenceSearched)((_, me) => ({
  data: searched.all().flatMap(({ zeniId, flowId }) => (zeniId === me.zeniId ? [listed(flowOf(flowId))] : [])),
}))

answer(operations.putFlowSequence)(({ flowId }, { zeniId }) => {
  // `flowOf` refuses an unknown flow here, before anything is changed. The key joins person and
  // flow exactly as the seeded entries do.
  const id = `${zeniId} ${flowOf(flowId).id}`
  // Removing the old entry first keeps one per person and flow, and adding it again renews its
  // place in the order.
  searched.remove(id)
  searched.add({ id, zeniId, flowId })
  return { data: true }
})
