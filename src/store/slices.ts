import type { AttachmentItem } from '@/services/files/attachment'
import type { AllowedPlace } from '@/services/hr/attendance/checkIn'
import type { Colleague, Company, Id } from '@/services/hr/employee'
import type { SalaryFormulaSetting, SalaryRange } from '@/services/hr/salary'
import type { BookingEvent } from '@/services/ic/booking'
import type { MailInfo, MailLabel } from '@/services/ic/mail'
import type { SignedIn } from '@/services/identity/authInfo'
import type { MasterDataGroup, MasterDataSetting } from '@/services/tasks/external/records'
import type { TaskFilter } from '@/services/tasks/task'
import type { CardConfig, CardProfile, CheckInError, ChildTask, GoBackCompany, LockScreen, UserCard } from './records'
import { change, flags, none, reset, set, setData, setEntry, setOnResult, signal, slice } from './slice'
import { tavro } from './tavro'
import { treeCompany } from './treeCompany'

/**
 * All that distant screens share. A line says: the field, what it holds at first, and the creator and action type that
 * set it. Types are global: two slices that name the same one change together.
 */
export const slices = {
  app: slice(
    {
      authVelmora: [null as SignedIn | null, setOnResult('authVelmora', 'AUTH_VELMORA')],
      isRefreshHistory: [null as boolean | null, setOnResult('refreshHistory', 'REFRESH_HISTORY')],
      colleague: [null as Colleague | null, setOnResult('getColleague', 'GET_COLLEAGUE')],
      checkInStatus: [none, setOnResult('getCheckInStatus', 'GET_CHECKIN_STATUS')],
      removeMail: [none, setOnResult('removeMail', 'REMOVE_MAIL')],
      checkOrgVote: [none, setOnResult('checkOrgVote', 'CHECK_ORG_VOTE')],
      infoBody: [none, setOnResult('infoBody', 'INFO_BODY')],
      reloadNotify: [none, setOnResult('reloadNotify', 'RELOAD_NOTIFY')],
      checkOrgSalary: [none, setOnResult('checkOrgSalary', 'CHECK_ORG_SALARY')],
      adMinTicket: [none, setOnResult('adminTicket', 'ADMIN_TICKET')],
      resetTab: [null as boolean | null, setOnResult('resetTab', 'RESET_TAB')],
      get_router_active: [
        null as string | { router_active: string } | null,
        setOnResult('get_router_active', 'ROUTER_ACTIVE'),
      ],
      clear_noti_center: [none, setOnResult('clearNoti', 'CLEAR_NOTI')],
      countNotiNotSeen: [0, setOnResult('getCountNotiNotSeen', 'RE_COUTN_NOTI')],
      open_check_in: [none, setOnResult('openCheckIn', 'OPEN_CHECK_IN')],
      draweActive: [null as { name: string; title: string } | null, setOnResult('draweActive', 'DRAWER_ACTIVE')],
      lockScreen: [null as LockScreen | null, setOnResult('getLockScreen', 'GET_LOCKSCREEN')],
      props_app: [none, setOnResult('propsApp', 'PROPS_APP')],
      bookingType: [none, setOnResult('bookingType', 'BOOKING_TYPE')],
      checkProfileV2: [none, set('handleProfileV2', 'HANDLE_PROFILE_V2')],
      reloadRpzkRegister: [false, set('handleReloadRPZKRegister', 'HANDLE_RELOAD_RPZK_REGISTER')],
      reloadRpzkShiftRequest: [false, set('handleReloadRPZKShiftRequest', 'HANDLE_RELOAD_RPZK_SHIFT_REQUEST')],
      setRegisterDay: [none, set('handleSetRegisterDay', 'HANDLE_SET_REGISTER_DAY')],
      listDataEform: [none, setOnResult('listDataEform', 'LIST_DATA_EFORM')],
      idTabNewsChosen: [null as Id | null, set('getIdTabNewsChosen', 'ID_TAB_NEWS_CHOSEN')],
      clearIntervalBannerStatus: [false, set('clearIntervalBannerStatus', 'CLEAR_INTERVAL_BANNER_STATUS')],
      isReloadHomeVoted: [false, set('reloadHomeVoted', 'RELOAD_HOME_VOTED')],
      searchEmployee: [[] as Colleague[], set('addSearchEmployee', 'ADD_SEARCH_EMPLOYEE')],
      clearIntervalVote: [false, set('clearIntervalHomeVoted', 'CLEAR_INTERVAL_HOME_VOTED')],
      quickActions: [[] as unknown[], set('getListQuickAction', 'GET_LIST_QUICK_ACTION')],
      globalDateTime: [null as Date | string | null, set('setGlobalDateTime', 'SET_GLOBAL_DATE_TIME')],
      textHelloHome: ['', set('setTitleHello', 'SET_TITLE_HELLO')],
      errorLog: [none, set('setErrorLog', 'SET_ERROR_LOG')],
      companyInfo: [null as Company | null, set('setCompanyInfo', 'SET_COMPANY_INFO')],
      companies: [[] as Company[], set('setCompanies', 'SET_COMPANIES')],
      isShowPrivacy: [false, set('showPrivacyInfo', 'SHOW_PRIVACY_INFO')],
      userPermission: [null as string[] | null, set('setUserPermission', 'SET_USER_PERMISSION')],
      isLoadingUserPermission: [true, set('setIsLoadingUserPermission', 'SET_IS_LOADING_USER_PERMISSION')],
      modalGoBackCompany: [null as GoBackCompany | null, set('setModalGoBack', 'SET_MODAL_GO_BACK_COMPANY')],
      location: [none, set('setLocation', 'SET_LOCATION')],
      dataTKVModal: [none, set('setDataTKVModal', 'SET_DATA_TKV_MODAL')],
      isCheckInFace: [false, set('setIsCheckInFace', 'SET_IS_CHECK_IN_FACE')],
      checkInError: [null as CheckInError | null, set('setCheckInError', 'SET_CHECK_IN_ERROR')],
      isQuorvane: [false, set('setIsQuorvaneTeam', 'SET_IS_QUORVANE_TEAM')],
      cardProfile: [null as CardProfile | null, set('setCardProfile', 'SET_CARD_PROFILE_ZENIID')],
      countMailNotSeen: [0, set('setCountMailNotSeen', 'SET_COUNT_MAIL_NOT_SEEN')],
      log: [{} as object, set('setLog', 'SET_LOG'), reset('clearLog', 'CLEAR_LOG')],
      userCardProfile: [null as UserCard | null, set('setUserCardProfile', 'SET_USER_CARD_PROFILE')],
      files: [[] as AttachmentItem[], set('setPreviewFiles', 'SET_PREVIEW_FILES')],
      isShowFilePreview: [false, set('setIsShowFilePreview', 'SET_IS_SHOW_FILE_PREVIEW')],
      filePreviewIndex: [0, set('setFilePreviewIndex', 'SET_FILE_PREVIEW_INDEX')],
      configCardProfile: [null as CardConfig | null, set('setConfigCardProfile', 'CONFIG_CARD_PROFILE')],
    },
    { reloadApp: signal('RELOAD_APP'), setDepartmentCheckIn: signal('SET_DEPARTMENT_CHECK_IN') },
  ),

  ic: slice({
    reloadCalenda: [none, setOnResult('reloadCalenda', 'RELOAD_CALENDA')],
    changeMotnh: [none, setOnResult('changeMotnh', 'CHANGE_MOTNH')],
    updateEvent: [null as BookingEvent | null, setOnResult('updateEvent', 'UPDATE_EVENT')],
    repeatCustom: [none, setOnResult('repeatCustom', 'REPEAT_CUSTOM')],
    newDate: [null as string | null, setOnResult('newDate', 'NEW_DATE')],
    paramsNoti: [none, setOnResult('paramsNoti', 'PARAMS_NOTI')],
    dataTime: [none, setOnResult('dataTime', 'DATA_TIME')],
    bodyVotedAdd: [none, set('addBodyVoted', 'VOTED_BODY_ADD')],
  }),

  mainTen: slice({
    reloadMaintenStatus: [null as boolean | null, setOnResult('getMaintenReload', 'GET_RELOAD_MAINTEN_STATUS')],
    createMaintenStatus: [null as string | null, setOnResult('getCreateMaintenStatus', 'GET_CREATE_MAINTEN_STATUS')],
    updateDataFinish: [none, setOnResult('getUpdateDataFinish', 'UPDATE_DATA_FINISH')],
  }),

  task: slice({
    reloadTab: [null as boolean | null, setOnResult('reloadTab', 'RELOAD_TAB')],
    countTab: [null as { paramsNav: unknown } | null, setOnResult('countTab', 'COUNT_TAB')],
    checkDraftTK: [null as { draft: boolean } | null, setOnResult('checkDraftTK', 'CHECK_DRAFT')],
    getDepartmentStore: [none, set('getDepartmentStore', 'DEPARTMENT_STORE')],
    getDepartmentRegion: [none, set('getDepartmentRegion', 'DEPARTMENT_REGIONS')],
    getDepartmentZone: [none, set('getDepartmentZone', 'DEPARTMENT_ZONE')],
    dataFillTerIssue: [none, set('dataFillTerIssue', 'DATA_FILLTER_ISSUE')],
    checkPointItem: [none, setOnResult('checkPointItem', 'CHECK_POINT_ITEM')],
    changeListPoitn: [none, setOnResult('changeListPoitn', 'CHANGE_LIST_POINT')],
    acceptPoint: [null as boolean | null, setOnResult('acceptPoint', 'ACCEPT_POINT')],
    resetPageTabSerPoint: [false, set('resetPageTabSerPoint', 'RELOAD_TAB_SERVICE_POINT')],
    goBackDetailAcceptPoint: [
      { id: null, reloadTab: false } as { id: Id | null; reloadTab: boolean; reloadRetail?: boolean },
      set('goBackDetailAcceptPoint', 'GO_BACK_TAB_SERVICE_POINT'),
    ],
    rmReloadDetail: [false, set('setRmReloadDetail', 'SET_RM_RELOAD_DETAIL')],
    rmReloadTab: [false, set('setRmReloadTab', 'SET_RM_RELOAD_TAB')],
    deployRSDetail: [false, set('resetDetailDeployment', 'RELOAD_DEPLOYMENT_DETAIL')],
    getDataCheckPointReturn: [none, set('getDataCheckPointReturn', 'GET_CHECKPOINT_ITEM_RETURN')],
    childTaskList: [
      [] as ChildTask[],
      change('setChildTaskList', 'SET_CHILD_TASK_LIST', (draft: ChildTask, list: ChildTask[]) => [...list, draft]),
      change('updateChildTask', 'UPDATE_CHILD_TASK', (draft: ChildTask, list: ChildTask[]) =>
        list.map(task => (task.idVirtual === draft.idVirtual ? draft : task)),
      ),
      reset('resetChildTaskList', 'RESET_CHILD_TASK_LIST'),
    ],
    staffSelected: [none, set('setStaffTaskProject', 'SET_STAFF_TASK_PROJECT')],
    projectSelected: [none, set('setSelectedProject', 'SET_SELECTED_PROJECT')],
    projectList: [[] as unknown[], set('projectList', 'PROJECT_LIST')],
    filterSort: [null as TaskFilter | null, set('setFilterSort', 'SET_FILTER_SORT')],
    taskParentId: [null as Id | null, set('setTaskParentId', 'SET_TASK_PARENT_ID')],
    reload: [flags(false, 'taskList', 'projectList', 'memberList', 'taskInfo'), setEntry('setReload', 'SET_RELOAD')],
    ticketMasterData: [null as MasterDataGroup[] | null, set('ticketMasterData', 'MASTER_DATA_SETTINGS')],
    ticketSetting: [null as MasterDataSetting | null, set('ticketSetting', 'TICKET_DATA_SETTINGS')],
    servicePointSetting: [none, set('servicePointSetting', 'SERVICE_POINT_DATA_SETTING')],
    permissionCDDV: [none, set('permissionsCDDV', 'PERMISSION_CDDV')],
    tabTypeApplyTo: [1, set('SetTabTypeApplyTo', 'TAB_TYPE_APPLY_TO')],
    dataTemplate: [[] as unknown[], set('setTemplate', 'SET_TEMPLATE')],
  }),

  mail: slice({
    infoMail: [
      null as { id: number | string; mailInfo: Partial<MailInfo> } | null,
      setOnResult('infoMail', 'INFO_MAIL'),
    ],
    reloadDetail: [none, setOnResult('reloadDetail', 'RELOAD_DETAIL')],
    reCountMail: [none, setOnResult('reCountMail', 'RECOUNT_MAIL')],
    deleteMail: [null as { ids: (number | string)[] } | null, setOnResult('deleteMail', 'DETELE_MAIL')],
    storageMail: [
      null as { ids: (number | string)[]; isStorage: boolean } | null,
      setOnResult('storageMail', 'STORAGE_MAIL'),
    ],
    createLabels: [
      null as { saved?: MailLabel; deletedIds?: number[] } | null,
      setOnResult('createLabels', 'CREATE_LABEL_MAIL'),
    ],
  }),

  leaves: slice({
    loadHistoryLeaves: [false, set('loadHistoryLeaves', 'GET_HISTORY_LEAVES_SUCCESS')],
    removeLeave: [none, setOnResult('removeLeave', 'REMOVE_LEAVE')],
    suggestRemove: [none, setOnResult('suggestRemove', 'SUGGEST_REMOVE')],
    followers: [null as { id: Id; list: unknown[] } | null, set('setFollowers', 'SET_FOLLOWERS')],
  }),

  notifi: slice({
    reloadNotiStatus: [none, set('getNotiListReload', 'GET_RELOAD_NOTI_STATUS')],
  }),

  discuss: slice({
    loadRemoveGroup: [none, set('loadRemoveGroup', 'GET_REMOVE_GROUP_SUCCESS')],
    loadLeaveGroup: [none, set('loadLeaveGroup', 'GET_LEAVE_GROUP_SUCCESS')],
    loadDetailGroup: [none, set('loadDetailGroup', 'GET_DETAIL_GROUP_SUCCESS')],
    loadGroupList: [none, set('loadGroupList', 'GET_LIST_GROUP_SUCCESS')],
    loadMemberList: [none, set('loadMemberList', 'GET_LOAD_MEMBER_SUCCESS')],
    loadTopicList: [none, set('loadTopicList', 'GET_LOAD_TOPIC_SUCCESS')],
  }),

  approvedWork: slice({
    approvedWorkStatus: [none, set('getApprovedWorkStatus', 'GET_APPROVED_wORK_STATUS')],
    workListStatus: [none, set('getUploadWorkListStatus', 'GET_UPLOAD_WORKLIST_STATUS')],
    conditionObj: [none, set('getUploadConditionObj', 'GET_UPLOAD_CONDITION_OBJ')],
    resetConditionStatus: [none, set('resetConditionStatus', 'RESET_CONDITION_STATUS')],
    changeDataWorkList: [none, set('changeDataWorkList', 'CHANGE_DATA_WORK_LIST')],
    dataModalScreen: [none, set('getDataModalScreen', 'GET_DATA_MODAL_SCREEN')],
    quickApprovedReload: [null as number | null, set('getQuickApproveReload', 'QUICK_APPROVED_RELOAD')],
    listIp: [[] as AllowedPlace[], set('getListIp', 'GET_LIST_IP')],
    departments: [[] as { id: Id; name: string }[], set('getListDepartment', 'GET_LIST_DEPARTMENT')],
    shiftTypes: [[] as { id: Id; name: string }[], set('getShiftTypes', 'GET_SHIFT_TYPES')],
  }),

  aprov: slice({
    checkAprov: [none, setOnResult('checkAprov', 'CHECK_APROV')],
    refreshList: [none, setOnResult('refreshList', 'REFRESH_LIST_APR')],
    checkAprLeave: [null as boolean | null, setOnResult('checkAprLeave', 'CHECK_APR_LEAVE')],
    reload: [none, setOnResult('reload', 'RELOAD_LIST')],
    listDepartments: [[] as unknown[], setOnResult('getListDepartments', 'GET_LIST_DEPARTMENTS')],
    listJobPositions: [[] as unknown[], setOnResult('getListJobPositions', 'GET_JOB_POSITION')],
  }),

  documentLibrary: slice({
    /** The folder in which something has changed. */
    reloadPageObj: [null as string | null, set('getReloadPageObject', 'GET_RELOAD_PAGE_OBJECT')],
    cancelMoveStatus: [none, set('getCancelMoveStatus', 'GET_CANCEL_MOVE_STATUS')],
    getMoveFileObj: [none, set('getMoveFileObj', 'GET_MOVE_FILE_OBJ')],
  }),

  approvedRequest: slice({
    approvedRequestStatus: [none, set('getApprovedRequestStatus', 'GET_APPROVED_REQUEST_STATUS')],
    conditionObj: [none, set('getUploadConditionObj', 'GET_UPLOAD_CONDITION_OBJ')],
    resetConditionStatus: [none, set('resetConditionStatus', 'RESET_CONDITION_STATUS')],
    dataModalScreen: [none, set('getDataModalScreen', 'GET_DATA_MODAL_SCREEN')],
  }),

  approveSignOT: slice({
    reloadTabContent: [none, set('getReloadTabContent', 'RELOAD_TAB_CONTENT')],
    conditionObj: [none, set('getUploadConditionObj', 'GET_UPLOAD_CONDITION_OBJ')],
    dateRangeObj: [none, set('changeDateRangeObj', 'CHANGE_DATE_RANGE_OBJ')],
    isResetFilter: [null as boolean | null, set('getResetFilter', 'RESET_FILTER')],
    dataModalScreen: [none, set('getDataModalScreen', 'GET_DATA_MODAL_SCREEN')],
    listDepartmentChosen: [[] as unknown[], set('postlistDepartment', 'POST_LIST_DEPARTMENT')],
    listEmployeeChosen: [[] as unknown[], set('postlistEmployee', 'POST_LIST_EMPLOYEE')],
    reloadDetailScreen: [null as boolean | null, set('getReloadDetail', 'RELOAD_DETAIL_SCREEN')],
    reloadEmployeeList: [null as boolean | null, set('getReloadEmployeeList', 'RELOAD_EMPLOYEE_LIST')],
  }),

  lnd: slice({
    passingCongratulation: [none, setData('passingCongratulation', 'PASSING_CONGRATULATION')],
    reload: [
      flags(
        null,
        'subjectDetail',
        'learningTurn',
        'dashboard',
        'subjectList',
        'hotNextLesson',
        'managerRedirect',
        'myExamList',
      ),
      setEntry('setReload', 'SET_RELOAD'),
    ],
    listCertificates: [none, setData('passCertificateList', 'SET_CERTIFICATE_LIST')],
    isDirectManager: [false, setData('passIsDirectManager', 'SET_IS_DIRECT_MANAGER')],
  }),

  salary: slice({
    salaryFormulaSettings: [
      null as SalaryFormulaSetting | null,
      set('loadSalaryRenderSetting', 'LOAD_SALARY_RENDER_SETTING'),
    ],
    filterPickerDay: [null as SalaryRange | null, set('getFilterPickerDay', 'GET_FILTER_PICKER_DAY')],
    periods12month: [[] as unknown[], set('loadPeriods12Month', 'LOAD_PERIODS_12_MONTHS')],
    startDateSalary: [null as string | null, set('getStartDateSalary', 'GET_START_DATE_SALARY')],
  }),

  tavro,
  treeCompany,

  signature: slice({
    isReloadInformation: [false, set('setIsReloadInformation', 'RELOAD_TAB_INFORMATION')],
    isChooseMultiple: [false, set('setIsChooseMultiple', 'SET_IS_CHOOSE_MULTIPLE')],
    signatureInformation: [none, set('setSignatureInformation', 'SET_SIGNATURE_INFORMATION')],
    isReloadList: [false, set('setIsReloadList', 'RELOAD_SIGNATURE_LIST')],
    dataCreate: [none, set('setDataCreate', 'SET_DATA_CREATE')],
    config: [none, set('setConfig', 'SET_CONFIG')],
  }),
}
