import { type Action, createReducer } from './slice'

/** The views of the company structure, by the numbers that the HR service knows them by. */
export const EStructureTab = { DEPT: 1, JOBTITLE: 2, JOBPOSITION: 3, LOCATION: 4 } as const
export const NAME_KEY_STORAGE = 'TREE_COMPANY'

type Tab = (typeof EStructureTab)[keyof typeof EStructureTab]
/** A tab's whole tree; with 10 added, its tree within one department. */
type TreeKey = `${typeof NAME_KEY_STORAGE}_${Tab | `1${Tab}`}`

const keys = Object.values(EStructureTab).flatMap(tab =>
  [tab, tab + 10].map(n => `${NAME_KEY_STORAGE}_${n}` as TreeKey),
)
const empty = Object.fromEntries(keys.map(key => [key, ''])) as Record<TreeKey, string>

/** The structure lists as JSON text, as the HR service gave them. The key of a list is also its action type. */
export const treeCompany = {
  reducer: createReducer(empty, {
    ...Object.fromEntries(keys.map(key => [key, (trees, { body }) => ({ ...trees, [key]: body || '' })])),
    // Another company has another structure.
    SET_COMPANY_INFO: () => empty,
  }),
  creators: {
    uploadTreeCompany: (body: string | null | undefined, type: TreeKey): Action => ({ type, payload: { body } }),
  },
}
