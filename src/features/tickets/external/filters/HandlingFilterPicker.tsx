/*
 * Offers the choices of one filter line. The route's name tells the kind of filter, and
 * `params.type` is the code of the line within it.
 */
import { useLoad } from '@/core/load/useLoad'
import { FilterPicker } from '@/kit/lists/FilterPicker'
import { lineOfCode } from '@/kit/lists/filterLines'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { useAppState } from '@/store'
import { useFirm } from '../shared/firms'
import { seesAllDepartments } from './criteria'
import { fieldsOf, type Kind, kinds, linesOf } from './kinds'

export default function HandlingFilterPicker({ route: { name, params } }: ScreenProps<Kind['picker']>) {
  // The `!` holds as long as this screen serves only routes that are some kind's `picker`.
  const kind = Object.values(kinds).find(({ picker }) => picker === name)!
  const firm = useFirm()
  const masterData = useAppState(state => state.task.ticketMasterData)
  const lines = (of: Kind) => linesOf(of, fieldsOf(of), firm, masterData)
  // Only the handling departments to pick from depend on a right.
  const needsRight = kind.ownLine === 'listDepartCheck' && params.type === lines(kind).listDepartCheck?.code
  // For other lines this settles without asking the service.
  const seesAll = useLoad(async () => ({ data: needsRight && (await seesAllDepartments()) }), [])
  if (needsRight && seesAll.isLoading) {
    return (
      <Screen title={params.title} isWhite>
        <RowPlaceholders />
      </Screen>
    )
  }
  // Without an own line, `criteriaOf` offers the company's departments instead of the user's own.
  // A refused check counts as no right, which leaves the own ones.
  const offered = lines(seesAll.value ? { ...kind, ownLine: undefined } : kind)
  return <FilterPicker {...params} line={lineOfCode(offered, params.type)} />
}
