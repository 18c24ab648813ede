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
    isRefreshHistory: [null as boolean | null, setOnResult('refreshHistory')],
    checkInStatus: [none, setOnResult('getCheckInStatus', 'GET_CHECKIN_STATUS')],
    removeMail: [none, setOnResult('removeMail')],
    checkOrgVote: [none, setOnResult('checkOrgVote')],
    infoBody: [none, setOnResult('infoBody')],
    reloadNotify: [none, setOnResult('reloadNotify')],
    checkOrgSalary: [none, setOnResult('checkOrgSalary')],
    adMinTicket: [none, setOnResult('adminTicket')],
    resetTab: [null as boolean | null, setOnResult('resetTab')],
    clear_noti_center: [none, setOnResult('clearNoti')],
    open_check_in: [none, setOnResult('openCheckIn')],
    props_app: [none, setOnResult('propsApp')],
    bookingType: [none, setOnResult('bookingType')],
    setRegisterDay: [none, set('handleSetRegisterDay')],
    listDataEform: [none, setOnResult('listDataEform')],
    clearIntervalVote: [false, set('clearIntervalHomeVoted')],
    globalDateTime: [null as Date | string | null, set('setGlobalDateTime')],
    errorLog: [none, set('setErrorLog')],
    location: [none, set('setLocation')],
    log: [{} as object, set('setLog'), reset('clearLog')],
    files: [[] as AttachmentItem[], set('setPreviewFiles')],
    isShowFilePreview: [false, set('setIsShowFilePreview')],
    filePreviewIndex: [0, set('setFilePreviewIndex')],
  },
  ic: {
    changeMotnh: [none, setOnResult('changeMotnh')],
    repeatCustom: [none, setOnResult('repeatCustom')],
    newDate: [null as string | null, setOnResult('newDate')],
    paramsNoti: [none, setOnResult('paramsNoti')],
    dataTime: [none, setOnResult('dataTime')],
  },
  mainTen: {
    createMaintenStatus: [null as string | null, setOnResult('getCreateMaintenStatus')],
    updateDataFinish: [none, setOnResult('getUpdateDataFinish', 'UPDATE_DATA_FINISH')],
  },
  task: {
    getDepartmentStore: [none, set('getDepartmentStore', 'DEPARTMENT_STORE')],
    getDepartmentRegion: [none, set('getDepartmentRegion', 'DEPARTMENT_REGIONS')],
    getDepartmentZone: [none, set('getDepartmentZone', 'DEPARTMENT_ZONE')],
    dataFillTerIssue: [none, set('dataFillTerIssue', 'DATA_FILLTER_ISSUE')],
    checkPointItem: [none, setOnResult('checkPointItem')],
    changeListPoitn: [none, setOnResult('changeListPoitn', 'CHANGE_LIST_POINT')],
    acceptPoint: [null as boolean | null, setOnResult('acceptPoint')],
    resetPageTabSerPoint: [false, set('resetPageTabSerPoint', 'RELOAD_TAB_SERVICE_POINT')],
    getDataCheckPointReturn: [none, set('getDataCheckPointReturn', 'GET_CHECKPOINT_ITEM_RETURN')],
    childTaskList: [
      [] as ChildTask[],
      change('setChildTaskList', 'SET_CHILD_TASK_LIST', (draft: ChildTask, list: ChildTask[]) => [...list, draft]),
      change('updateChildTask', 'UPDATE_CHILD_TASK', (draft: ChildTask, list: ChildTask[]) =>
        list.map(task => (task.idVirtual === draft.idVirtual ? draft : task)),
      ),
      reset('resetChildTaskList'),
    ],
    projectSelected: [none, set('setSelectedProject')],
    projectList: [[] as unknown[], set('projectList')],
    taskParentId: [null as Id | null, set('setTaskParentId')],
    servicePointSetting: [none, set('servicePointSetting', 'SERVICE_POINT_DATA_SETTING')],
    permissionCDDV: [none, set('permissionsCDDV', 'PERMISSION_CDDV')],
    tabTypeApplyTo: [1, set('SetTabTypeApplyTo', 'TAB_TYPE_APPLY_TO')],
    dataTemplate: [[] as unknown[], set('setTemplate')],
  },
  leaves: {
    removeLeave: [none, setOnResult('removeLeave')],
    suggestRemove: [none, setOnResult('suggestRemove')],
    followers: [null as { id: Id; list: unknown[] } | null, set('setFollowers')],
  },
  approvedWork: {
    conditionObj: [none, set('getUploadConditionObj')],
    resetConditionStatus: [none, set('resetConditionStatus')],
    dataModalScreen: [none, set('getDataModalScreen')],
  },
  aprov: {
    checkAprov: [none, setOnResult('checkAprov')],
    refreshList: [none, setOnResult('refreshList', 'REFRESH_LIST_APR')],
    reload: [none, setOnResult('reload', 'RELOAD_LIST')],
    listDepartments: [[] as unknown[], setOnResult('getListDepartments')],
    listJobPositions: [[] as unknown[], setOnResult('getListJobPositions', 'GET_JOB_POSITION')],
  },
  documentLibrary: {
    cancelMoveStatus: [none, set('getCancelMoveStatus')],
    getMoveFileObj: [none, set('getMoveFileObj')],
  },
  approvedRequest: {
    conditionObj: [none, set('getUploadConditionObj')],
    resetConditionStatus: [none, set('resetConditionStatus')],
    dataModalScreen: [none, set('getDataModalScreen')],
  },
  approveSignOT: {
    conditionObj: [none, set('getUploadConditionObj')],
    dateRangeObj: [none, set('changeDateRangeObj')],
    isResetFilter: [null as boolean | null, set('getResetFilter', 'RESET_FILTER')],
    dataModalScreen: [none, set('getDataModalScreen')],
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
