/*
 * Lists the items of a check-list that are to be shown, and adds a corner button for jumping to
 * one of them and an explanation of the critical labels. A press on a row and a choice in the jump
 * list both end in `openCriterion`. The items come from the props, so a refresh is the parent's
 * reload.
 */
import { useState } from 'react'
import { CornerButton, cornerSpace } from '@/kit/buttons/CornerButton'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { PagedList } from '@/kit/lists/PagedList'
import { open } from '@/navigation/navigate'
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { isShown } from '@/services/tasks/servicePoints/criterionRules'
import { BottomSheetCritical, type CriticalNote } from '../shared/BottomSheetCritical'
import { MNG_POINT } from '../shared/MNG_POINT'
import { ItemTarget } from './ItemTarget'

type TargetTabProps = { checkList: CheckList; isRefreshing: boolean; onRefresh: () => Promise<void> }

/** All criteria in their sections. A press opens one of them, from where the others follow. */
export function TargetTab({ checkList, isRefreshing, onRefresh }: TargetTabProps) {
  // The note is its own switch: undefined means that no explanation is open.
  const [explained, setExplained] = useState<CriticalNote>()
  const [isJumping, setIsJumping] = useState(false)
  // The list, the jump list and DetailTarget all get this one array, so they agree on which items
  // there are and in what order.
  const items = (checkList.items ?? []).filter(isShown)
  const openCriterion = (data: CheckListItem) => open('DetailTarget', { data, listData: items, isChecking: false })
  return (
    <>
      <PagedList
        list={{ value: items, isLoading: isRefreshing, reload: onRefresh }}
        keyOf={({ code }) => code}
        isFlush
        endSpace={cornerSpace}
        emptyText="Phiếu chưa có tiêu chí nào"
        renderItem={item => (
          <ItemTarget
            item={item}
            templateSettings={checkList.templateSettings}
            onOpen={openCriterion}
            onExplain={setExplained}
          />
        )}
      />
      {items.length > 0 && (
        <CornerButton label="Chọn tiêu chí" onPress={() => setIsJumping(true)}>
          <SvgCP.iconMNG_Position />
        </CornerButton>
      )}
      <MNG_POINT isVisible={isJumping} close={() => setIsJumping(false)} listData={items} changeData={openCriterion} />
      <BottomSheetCritical note={explained} close={() => setExplained(undefined)} />
    </>
  )
}
