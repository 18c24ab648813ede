import { actions } from './'
import { useSignal } from './useSignal'

/** Hears of every group that was made, changed, left or deleted on another screen. */
export function useGroupChanges(onChange: () => unknown) {
  useSignal(actions.discuss.loadRemoveGroup, onChange)
  useSignal(actions.discuss.loadLeaveGroup, onChange)
  useSignal(actions.discuss.loadGroupList, onChange)
  useSignal(actions.discuss.loadDetailGroup, onChange)
  useSignal(actions.discuss.loadMemberList, onChange)
  useSignal(actions.discuss.loadTopicList, onChange)
}
