import type { AttachmentItem } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import type { ChildTask } from './records'
import { change, type Fields, none, reset, set, setOnResult, signal } from './slice'

/**
 * No screen uses these fields and their actions; callers outside this repository may still know them by name. They are
 * part of the slices of the same names.
 */
export const unused = {
  app: {
    isRefreshHistory: [null as boolean | null, setOnResult('refreshHistory', 'REFRESH_HISTORY')],
    checkInStatus: [none, setOnResult('getCheckInStatus', 'GET_CHECKIN_STATUS')],
    removeMail: [none, setOnResult('removeMail', 'REMOVE_MAIL')],
    checkOrgVote: [none, setOnResult('checkOrgVote', 'CHECK_ORG_VOTE')],
    infoBody: [none, setOnResult('infoBody', 'INFO_BODY')],
    reloadNotify: [none, setOnResult('reloadNotify', 'RELOAD_NOTIFY')],
    checkOrgSalary: [none, setOnResult('checkOrgSalary', 'CHECK_ORG_SALARY')],
    adMinTicket: [none, setOnResult('adminTicket', 'ADMIN_TICKET')],
    resetTab: [null as boolean | null, setOnResult('resetTab', 'RESET_TAB')],
    clear_noti_center: [none, setOnResult('clearNoti', 'CLEAR_NOTI')],
    open_check_in: [none, setOnResult('openCheckIn', 'OPEN_CHECK_IN')],
    props_app: [none, setOnResult('propsApp', 'PROPS_APP')],
    bookingType: [none, setOnResult('bookingType', 'BOOKING_TYPE')],
    setRegisterDay: [none, set('handleSetRegisterDay', 'HANDLE_SET_REGISTER_DAY')],
    listDataEform: [none, setOnResult('listDataEform', 'LIST_DATA_EFORM')],
    clearIntervalVote: [false, set('clearIntervalHomeVoted', 'CLEAR_INTERVAL_HOME_VOTED')],
    globalDateTime: [null as Date | string | null, set('setGlobalDateTime', 'SET_GLOBAL_DATE_TIME')],
    errorLog: [none, set('setErrorLog', 'SET_ERROR_LOG')],
    location: [none, set('setLocation', 'SET_LOCATION')],
    log: [{} as object, set('setLog', 'SET_LOG'), reset('clearLog', 'CLEAR_LOG')],
    files: [[] as AttachmentItem[], set('setPreviewFiles', 'SET_PREVIEW_FILES')],
    isShowFilePreview: [false, set('setIsShowFilePreview', 'SET_IS_SHOW_FILE_PREVIEW')],
    filePreviewIndex: [0, set('setFilePreviewIndex', 'SET_FILE_PREVIEW_INDEX')],
  },
  ic: {
    changeMotnh: [none, setOnResult('changeMotnh', 'CHANGE_MOTNH')],
    repeatCustom: [none, setOnResult('repeatCustom', 'REPEAT_CUSTOM')],
    newDate: [null as string | null, setOnResult('newDate', 'NEW_DATE')],
    paramsNoti: [none, setOnResult('paramsNoti', 'PARAMS_NOTI')],
    dataTime: [none, setOnResult('dataTime', 'DATA_TIME')],
  },
  mainTen: {
    createMaintenStatus: [null as string | null, setOnResult('getCreateMaintenStatus', 'GET_CREATE_MAINTEN_STATUS')],
    updateDataFinish: [none, setOnResult('getUpdateDataFinish', 'UPDATE_DATA_FINISH')],
  },
  task: {
    getDepartmentStore: [none, set('getDepartmentStore', 'DEPARTMENT_STORE')],
    getDepartmentRegion: [none, set('getDepartmentRegion', 'DEPARTMENT_REGIONS')],
    getDepartmentZone: [none, set('getDepartmentZone', 'DEPARTMENT_ZONE')],
    dataFillTerIssue: [none, set('dataFillTerIssue', 'DATA_FILLTER_ISSUE')],
    checkPointItem: [none, setOnResult('checkPointItem', 'CHECK_POINT_ITEM')],
    changeListPoitn: [none, setOnResult('changeListPoitn', 'CHANGE_LIST_POINT')],
    acceptPoint: [null as boolean | null, setOnResult('acceptPoint', 'ACCEPT_POINT')],
    resetPageTabSerPoint: [false, set('resetPageTabSerPoint', 'RELOAD_TAB_SERVICE_POINT')],
    getDataCheckPointReturn: [none, set('getDataCheckPointReturn', 'GET_CHECKPOINT_ITEM_RETURN')],
    childTaskList: [
      [] as ChildTask[],
      change('setChildTaskList', 'SET_CHILD_TASK_LIST', (draft: ChildTask, list: ChildTask[]) => [...list, draft]),
      change('updateChildTask', 'UPDATE_CHILD_TASK', (draft: ChildTask, list: ChildTask[]) =>
        list.map(task => (task.idVirtual === draft.idVirtual ? draft : task)),
      ),
      reset('resetChildTaskList', 'RESET_CHILD_TASK_LIST'),
    ],
    projectSelected: [none, set('setSelectedProject', 'SET_SELECTED_PROJECT')],
    projectList: [[] as unknown[], set('projectList', 'PROJECT_LIST')],
    taskParentId: [null as Id | null, set('setTaskParentId', 'SET_TASK_PARENT_ID')],
    servicePointSetting: [none, set('servicePointSetting', 'SERVICE_POINT_DATA_SETTING')],
    permissionCDDV: [none, set('permissionsCDDV', 'PERMISSION_CDDV')],
    tabTypeApplyTo: [1, set('SetTabTypeApplyTo', 'TAB_TYPE_APPLY_TO')],
    dataTemplate: [[] as unknown[], set('setTemplate', 'SET_TEMPLATE')],
  },
  leaves: {
    removeLeave: [none, setOnResult('removeLeave', 'REMOVE_LEAVE')],
    suggestRemove: [none, setOnResult('suggestRemove', 'SUGGEST_REMOVE')],
    followers: [null as { id: Id; list: unknown[] } | null, set('setFollowers', 'SET_FOLLOWERS')],
  },
  approvedWork: {
    conditionObj: [none, set('getUploadConditionObj', 'GET_UPLOAD_CONDITION_OBJ')],
    resetConditionStatus: [none, set('resetConditionStatus', 'RESET_CONDITION_STATUS')],
    dataModalScreen: [none, set('getDataModalScreen', 'GET_DATA_MODAL_SCREEN')],
  },
  aprov: {
    checkAprov: [none, setOnResult('checkAprov', 'CHECK_APROV')],
    refreshList: [none, setOnResult('refreshList', 'REFRESH_LIST_APR')],
    reload: [none, setOnResult('reload', 'RELOAD_LIST')],
    listDepartments: [[] as unknown[], setOnResult('getListDepartments', 'GET_LIST_DEPARTMENTS')],
    listJobPositions: [[] as unknown[], setOnResult('getListJobPositions', 'GET_JOB_POSITION')],
  },
  documentLibrary: {
    cancelMoveStatus: [none, set('getCancelMoveStatus', 'GET_CANCEL_MOVE_STATUS')],
    getMoveFileObj: [none, set('getMoveFileObj', 'GET_MOVE_FILE_OBJ')],
  },
  approvedRequest: {
    conditionObj: [none, set('getUploadConditionObj', 'GET_UPLOAD_CONDITION_OBJ')],
    resetConditionStatus: [none, set('resetConditionStatus', 'RESET_CONDITION_STATUS')],
    dataModalScreen: [none, set('getDataModalScreen', 'GET_DATA_MODAL_SCREEN')],
  },
  approveSignOT: {
    conditionObj: [none, set('getUploadConditionObj', 'GET_UPLOAD_CONDITION_OBJ')],
    dateRangeObj: [none, set('changeDateRangeObj', 'CHANGE_DATE_RANGE_OBJ')],
    isResetFilter: [null as boolean | null, set('getResetFilter', 'RESET_FILTER')],
    dataModalScreen: [none, set('getDataModalScreen', 'GET_DATA_MODAL_SCREEN')],
    listDepartmentChosen: [[] as unknown[], set('postlistDepartment', 'POST_LIST_DEPARTMENT')],
    listEmployeeChosen: [[] as unknown[], set('postlistEmployee', 'POST_LIST_EMPLOYEE')],
  },
  salary: {
    periods12month: [[] as unknown[], set('loadPeriods12Month', 'LOAD_PERIODS_12_MONTHS')],
  },
} satisfies Record<string, Fields>

/** The same with actions that change no field. */
export const unusedSignals = {
  app: { reloadApp: signal('RELOAD_APP'), setDepartmentCheckIn: signal('SET_DEPARTMENT_CHECK_IN') },
  deployment: { changeStatus: signal('CHANGE_STATUS'), getCount: signal('GET_COUNT') },
}
