import type { Colleague } from '@/services/hr/employee'
import { type Action, change, flags, none, reset, set, setEntry, signal, slice } from './slice'

const noBudgetError = {
  code: none,
  controlIds: [] as unknown[],
  orderLines: [] as unknown[],
  errorCostControlInTable: [] as unknown[],
}

/**
 * The workflow forms: the one being handled (`formData`) and the one being written (`formCreating`). Their controls are
 * changed in place, so nothing here may be frozen.
 */
export const tavro = slice(
  {
    colleague: [null as Colleague | null, set('setColleague', 'SET_COLLEAGUE')],
    flowGroup: [[] as unknown[], set('setFlowGroup', 'FLOW_GROUP')],
    flows: [[] as unknown[], set('setFlows', 'FLOWS')],
    selectedFilter: [none, set('setSelectedFilter', 'SET_SELECTED_FILTER')],
    employeeList: [
      [] as Colleague[],
      set('setEmployeeList', 'SET_EMPLOYEE_LIST'),
      reset('resetEmployeeList', 'RESET_EMPLOYEE_LIST'),
    ],
    reload: [
      flags(null, 'formList', 'formDetail', 'followerList', 'formDraftList'),
      setEntry('setReload', 'SET_RELOAD'),
    ],
    selectedDateTime: [none, set('setSelectedDateTime', 'SET_SELECTED_DATE_TIME')],
    errorBudget: [noBudgetError, set('setErrorBudget', 'SET_ERROR_BUDGET')],
    formData: [none, set('setFormData', 'SET_FORM_DATA')],
    selectedActionIds: [[] as unknown[], set('setSelectedActionIds', 'SET_SELECTED_ACTION_IDS')],
    systemSetting: [none, set('setSystemSetting', 'SET_SYSTEM_SETTING')],
    defaultCurrency: [none],
    currencyList: [[] as unknown[]],
    latestChangeId: [null as string | null, set('setLatestChangeId', 'SET_LATEST_CHANGE_ID')],
    errors: [[] as unknown[], set('setErrors', 'SET_ERRORS')],
    apis: [[] as unknown[], set('setAPIs', 'SET_APIS')],
    entities: [
      { jobtitle: [], department: [] } as Record<'jobtitle' | 'department', unknown[]>,
      setEntry('setEntities', 'SET_ENTITIES'),
      reset('resetEntities', 'RESET_ENTITIES'),
    ],
    followerEntities: [
      [] as unknown[],
      set('setFollowerEntities', 'SET_FOLLOWER_ENTITIES'),
      reset('resetFollowerEntities', 'RESET_FOLLOWER_ENTITIES'),
    ],
    controlRefs: [[] as unknown[], set('setControlRefs', 'SET_CONTROL_REFS')],
    sectionRefs: [[] as unknown[], set('setSectionRefs', 'SET_SECTION_REFS')],
    tableCursor: [null as { row: number; column: number } | null, set('setTableCursor', 'SET_TABLE_CURSOR')],
    formCreating: [
      null as object | null,
      change('setFormProps', 'SET_FORM_PROPS', (props: object, form: object | null) => form && { ...form, ...props }),
    ],
    formCreatingRef: [none],
    formCreatingBudgetErrors: [noBudgetError],
    formCreatingErrors: [
      [] as unknown[],
      set('setFormCreatingErrors', 'SET_FORM_CREATING_ERRORS'),
      set('validateForm', 'VALIDATE_FORM'),
    ],
    initializationSuccess: [false],
    colleagueDepartments: [[] as unknown[], set('setColleagueDepartments', 'SET_COLLEAGUE_DEPARTMENTS')],
    recentlyControlIds: [[] as unknown[]],
    controlIndexes: [{} as Record<string, unknown>],
    measureSectionRefs: [{} as Record<string, unknown>, set('setMeasureSectionRefs', 'SET_MEASURE_SECTION_REFS')],
    measureControlRefs: [{} as Record<string, unknown>, set('setMeasureControlRefs', 'SET_MEASURE_CONTROL_REFS')],
    hasInputData: [false],
    isDrafted: [false, change('saveDrafted', 'SAVE_DRAFTED', () => true)],
    installedLineIds: [null as unknown[] | null, set('setInstalledLineIds', 'INSTALLED_LINE_IDS')],
  },
  // Each of these changes several fields at once.
  {
    setControlValue: (control: unknown, value?: unknown, option?: unknown, colleague?: unknown): Action => ({
      type: 'SET_CONTROL_VALUE',
      payload: { control, value, option, colleague },
    }),
    setCurrencyUnitValue: (control: unknown, currency: unknown): Action => ({
      type: 'SET_CURRENCY_UNIT_VALUE',
      payload: { control, currency },
    }),
    initialFormData: (data: { flow: unknown; colleague: unknown }): Action => ({
      type: 'INIT_FORM_DATA',
      payload: { data },
    }),
    onChangeControlValue: (data: unknown, controlInfo: unknown, lineId?: string | null): Action => ({
      type: 'ON_CHANGE_CONTROL_VALUE',
      payload: { data, controlInfo, lineId },
    }),
    onChangeControlConfig: (updateInfo: unknown, controlInfo: unknown): Action => ({
      type: 'ON_CHANGE_CONTROL_CONFIG',
      payload: { updateInfo, controlInfo },
    }),
    onChangeControl: (table: unknown, controlInfo: unknown): Action => ({
      type: 'ON_CHANGE_CONTROL',
      payload: { table, controlInfo },
    }),
    setFormCreating: signal('SET_FORM_CREATING'),
    setControlTable: signal('SET_CONTROL_TABLE'),
    resetCreatingData: signal('RESET_CREATING_DATA'),
    controlsValidation: signal('CONTROLS_VALIDATION'),
    updateLineInControl: signal('UPDATE_LINE_IN_CONTROL'),
  },
)
