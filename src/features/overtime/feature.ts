/*
 * Declares the overtime feature to the app: the params of its routes, its menu entries and the
 * places its links lead to. The types are merged into the shared `Routes` interface, from which
 * `ScreenProps` takes the params of a screen. `feature` receives the same route names as values,
 * with the screens themselves behind a dynamic import.
 */
import type { Choice } from '@/kit/fields/ChoiceRow'
import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { OvertimeTicket } from '@/services/hr/overtime'
import type { DateRange, Filter } from './lists/filter'
import type { ProcessItem } from './shared/stages'

/** The ticket that a notice is about. `isDetail` false stays in the list. */
type Linked = { id?: Id; isDetail?: boolean }
/**
 * The id may stand at the top or under `data`. The link handler below uses the nested form, as in
 * `{ data: { id } }`.
 */
type List = (Linked & { data?: Linked }) | undefined
/** `listId`: the tickets that the arrows step through. */
type Detail = { id: Id; listId?: Id[] }
/** `start` is what the list shows by itself. */
type Filtering = { condition?: Filter; start?: Filter; onApply?: (condition: Filter) => void } | undefined
type Days = { dateRange?: DateRange; onChoose?: (range: DateRange) => void } | undefined
/**
 * The caller hands its present choice over as `dataChosen` and gets a list back through
 * `onChoose`. The registration form replaces its followers with that list.
 */
type Chooser = {
  newTitle: string
  type: 'followers' | 'departmentId' | 'employeeId'
  dataChosen: Choice[]
  /** Employees are offered from these departments only. */
  departmentId?: string | null
  onChoose?: (list: Choice[]) => void
}

/**
 * Routes whose params include `undefined` can be opened bare, as the menu does; detail and
 * timeline routes can't do without theirs.
 */
declare module '@/navigation/routes' {
  interface Routes {
    /** `dataAgain`: a cancelled ticket from which a new one starts. */
    RegisterSignOT: { dataEdit?: OvertimeTicket; dataAgain?: OvertimeTicket; isFromList?: boolean } | undefined
    ModalDataEmpScreen: Chooser
    ApprovedSignOT: List
    DetailApprovedOT: Detail
    ModalProcessOT: { listProcess: ProcessItem[] }
    FilterApproveOT: Filtering
    ModalDateRange: Days
    ModalChildrenFilter: Chooser
    EmployeeSignOT: List
    DetailEmployeeOT: Detail
    ModalProcessEmployeeOT: { listProcess: ProcessItem[] }
    FilterEmployeeOT: Filtering
    ModalDateRangeEmployee: Days
  }
}

/**
 * `as const` keeps the literal names, which a plain `string[]` would lose. The list is spread into
 * `routes` too, so a new rising route is added here once, and in the interface above.
 */
const rising = [
  'ModalDataEmpScreen',
  'ModalProcessOT',
  'FilterApproveOT',
  'ModalDateRange',
  'ModalChildrenFilter',
  'ModalProcessEmployeeOT',
  'FilterEmployeeOT',
  'ModalDateRangeEmployee',
] as const

export const overtime = feature({
  routes: ['RegisterSignOT', 'ApprovedSignOT', 'DetailApprovedOT', 'EmployeeSignOT', 'DetailEmployeeOT', ...rising],
  rising: [...rising],
  // Imported on call, so that menu and links are available without loading the screens.
  screens: () => import('./screens'),
  menu: [
    {
      group: 'hr',
      key: 'overtimeCreate',
      title: 'Đăng ký làm thêm',
      icon: 'Icons.clock_plus',
      route: 'RegisterSignOT',
    },
    {
      group: 'hr',
      key: 'overtimeMe',
      title: 'Danh sách làm thêm',
      icon: 'Icons.clock_fast_forward',
      route: 'EmployeeSignOT',
    },
    {
      group: 'hr',
      key: 'approveOvertime',
      title: 'Duyệt làm thêm',
      icon: 'Icons.alarm_clock_check',
      route: 'ApprovedSignOT',
      needs: 'supervisorHasPermission',
    },
  ],
  links: {
    // Only the first id counts. Both kinds of link open a list and pass the ticket along, so
    // `me/overtime/detail/7` leads to `EmployeeSignOT` with id 7. An unknown path or a missing id
    // gives undefined.
    3: ({ path, ids: [id] }) => {
      if (!id) return undefined
      if (path.startsWith('supervisor/overtime/detail/')) return { route: 'ApprovedSignOT', params: { data: { id } } }
      if (/^me\/(sign)?overtime\//.test(path)) return { route: 'EmployeeSignOT', params: { data: { id } } }
      return undefined
    },
  },
})
