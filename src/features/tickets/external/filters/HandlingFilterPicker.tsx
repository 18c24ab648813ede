import { useLoad } from '@/core/load/useLoad'
import { FilterPicker } from '@/kit/lists/FilterPicker'
import { lineOfCode } from '@/kit/lists/filterLines'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { useAppState } from '@/store'
import { useFirm } from '../shared/firms'
import { linesOf, seesAllDepartments } from './handlingFilter'

export default function HandlingFilterPicker({ route: { params } }: ScreenProps<'Fillter_TFExternal_Ass_Content'>) {
  const firm = useFirm()
  const masterData = useAppState(state => state.task.ticketMasterData)
  // Only the departments to pick from depend on a right.
  const needsRight = params.type === linesOf(firm, masterData).listDepartCheck?.code
  const seesAll = useLoad(async () => ({ data: needsRight && (await seesAllDepartments()) }), [])
  if (needsRight && seesAll.isLoading) {
    return (
      <Screen title={params.title} isWhite>
        <RowPlaceholders />
      </Screen>
    )
  }
  return <FilterPicker {...params} line={lineOfCode(linesOf(firm, masterData, seesAll.value), params.type)} />
}
