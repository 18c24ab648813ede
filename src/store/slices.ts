import type { AllowedPlace } from '@/services/hr/attendance/checkIn'
import type { Colleague, Company, Id } from '@/services/hr/employee'
import type { SalaryFormulaSetting, SalaryRange } from '@/services/hr/salary'
import type { BookingEvent } from '@/services/ic/booking'
import type { MailInfo, MailLabel } from '@/services/ic/mail'
import type { SignedIn } from '@/services/identity/authInfo'
import type { MasterDataGroup, MasterDataSetting } from '@/services/tasks/external/records'
import type { TaskFilter } from '@/services/tasks/task'
import type { CardConfig, CardProfile, CheckInError, GoBackCompany, LockScreen, UserCard } from './records'
import { flags, none, set, setData, setEntry, setOnResult, slice } from './slice'
import { tavro } from './tavro'
import { treeCompany } from './treeCompany'
import { unused, unusedSignals } from './unused'

/**
 * All that distant screens share. A line says: the field, what it holds at first, and the creator that sets it, with the
 * action type where that has another name. Types are global: two slices that name the same one change together. What no
 * screen uses stands in `unused`.
 */
export const slices = {
  app: slice(
    {
      authVelmora: [null as SignedIn | null, setOnResult('authVelmora')],
      colleague: [null as Colleague | null, setOnResult('getColleague')],
      get_router_active: [
        null as string | { router_active: string } | null,
        setOnResult('get_router_active', 'ROUTER_ACTIVE'),
      ],
      countNotiNotSeen: [0, setOnResult('getCountNotiNotSeen', 'RE_COUTN_NOTI')],
      draweActive: [null as { name: string; title: string } | null, setOnResult('draweActive', 'DRAWER_ACTIVE')],
      lockScreen: [null as LockScreen | null, setOnResult('getLockScreen', 'GET_LOCKSCREEN')],
      checkProfileV2: [none, set('handleProfileV2')],
      reloadRpzkRegister: [false, set('handleReloadRPZKRegister')],
      reloadRpzkShiftRequest: [false, set('handleReloadRPZKShiftRequest')],
      idTabNewsChosen: [null as Id | null, set('getIdTabNewsChosen', 'ID_TAB_NEWS_CHOSEN')],
      clearIntervalBannerStatus: [false, set('clearIntervalBannerStatus')],
      isReloadHomeVoted: [false, set('reloadHomeVoted')],
      searchEmployee: [[] as Colleague[], set('addSearchEmployee')],
      quickActions: [[] as unknown[], set('getListQuickAction')],
      textHelloHome: ['', set('setTitleHello')],
      companyInfo: [null as Company | null, set('setCompanyInfo')],
      companies: [[] as Company[], set('setCompanies')],
      isShowPrivacy: [false, set('showPrivacyInfo')],
      userPermission: [null as string[] | null, set('setUserPermission')],
      isLoadingUserPermission: [true, set('setIsLoadingUserPermission')],
      modalGoBackCompany: [null as GoBackCompany | null, set('setModalGoBack', 'SET_MODAL_GO_BACK_COMPANY')],
      dataTKVModal: [none, set('setDataTKVModal')],
      isCheckInFace: [false, set('setIsCheckInFace')],
      checkInError: [null as CheckInError | null, set('setCheckInError')],
      isQuorvane: [false, set('setIsQuorvaneTeam')],
      cardProfile: [null as CardProfile | null, set('setCardProfile', 'SET_CARD_PROFILE_ZENIID')],
      countMailNotSeen: [0, set('setCountMailNotSeen')],
      userCardProfile: [null as UserCard | null, set('setUserCardProfile')],
      configCardProfile: [null as CardConfig | null, set('setConfigCardProfile', 'CONFIG_CARD_PROFILE')],
      ...unused.app,
    },
    unusedSignals.app,
  ),

  ic: slice({
    reloadCalenda: [none, setOnResult('reloadCalenda')],
    updateEvent: [null as BookingEvent | null, setOnResult('updateEvent')],
    bodyVotedAdd: [none, set('addBodyVoted', 'VOTED_BODY_ADD')],
    ...unused.ic,
  }),

  mainTen: slice({
    reloadMaintenStatus: [null as boolean | null, setOnResult('getMaintenReload', 'GET_RELOAD_MAINTEN_STATUS')],
    ...unused.mainTen,
  }),

  task: slice({
    reloadTab: [null as boolean | null, setOnResult('reloadTab')],
    countTab: [null as { paramsNav: unknown } | null, setOnResult('countTab')],
    checkDraftTK: [null as { draft: boolean } | null, setOnResult('checkDraftTK', 'CHECK_DRAFT')],
    goBackDetailAcceptPoint: [
      { id: null, reloadTab: false } as { id: Id | null; reloadTab: boolean; reloadRetail?: boolean },
      set('goBackDetailAcceptPoint', 'GO_BACK_TAB_SERVICE_POINT'),
    ],
    rmReloadDetail: [false, set('setRmReloadDetail')],
    rmReloadTab: [false, set('setRmReloadTab')],
    deployRSDetail: [false, set('resetDetailDeployment', 'RELOAD_DEPLOYMENT_DETAIL')],
    staffSelected: [none, set('setStaffTaskProject')],
    filterSort: [null as TaskFilter | null, set('setFilterSort')],
    reload: [flags(false, 'taskList', 'projectList', 'memberList', 'taskInfo'), setEntry('setReload')],
    ticketMasterData: [null as MasterDataGroup[] | null, set('ticketMasterData', 'MASTER_DATA_SETTINGS')],
    ticketSetting: [null as MasterDataSetting | null, set('ticketSetting', 'TICKET_DATA_SETTINGS')],
    ...unused.task,
  }),

  mail: slice({
    infoMail: [null as { id: number | string; mailInfo: Partial<MailInfo> } | null, setOnResult('infoMail')],
    reloadDetail: [none, setOnResult('reloadDetail')],
    reCountMail: [none, setOnResult('reCountMail', 'RECOUNT_MAIL')],
    deleteMail: [null as { ids: (number | string)[] } | null, setOnResult('deleteMail', 'DETELE_MAIL')],
    storageMail: [null as { ids: (number | string)[]; isStorage: boolean } | null, setOnResult('storageMail')],
    createLabels: [
      null as { saved?: MailLabel; deletedIds?: number[] } | null,
      setOnResult('createLabels', 'CREATE_LABEL_MAIL'),
    ],
  }),

  leaves: slice({
    loadHistoryLeaves: [false, set('loadHistoryLeaves', 'GET_HISTORY_LEAVES_SUCCESS')],
    ...unused.leaves,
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
    changeDataWorkList: [none, set('changeDataWorkList')],
    quickApprovedReload: [null as number | null, set('getQuickApproveReload', 'QUICK_APPROVED_RELOAD')],
    listIp: [[] as AllowedPlace[], set('getListIp')],
    departments: [[] as { id: Id; name: string }[], set('getListDepartment')],
    shiftTypes: [[] as { id: Id; name: string }[], set('getShiftTypes')],
    ...unused.approvedWork,
  }),

  aprov: slice({
    checkAprLeave: [null as boolean | null, setOnResult('checkAprLeave')],
    ...unused.aprov,
  }),

  documentLibrary: slice({
    /** The folder in which something has changed. */
    reloadPageObj: [null as string | null, set('getReloadPageObject')],
    ...unused.documentLibrary,
  }),

  approvedRequest: slice({
    approvedRequestStatus: [none, set('getApprovedRequestStatus')],
    ...unused.approvedRequest,
  }),

  approveSignOT: slice({
    reloadTabContent: [none, set('getReloadTabContent', 'RELOAD_TAB_CONTENT')],
    reloadDetailScreen: [null as boolean | null, set('getReloadDetail', 'RELOAD_DETAIL_SCREEN')],
    reloadEmployeeList: [null as boolean | null, set('getReloadEmployeeList', 'RELOAD_EMPLOYEE_LIST')],
    ...unused.approveSignOT,
  }),

  lnd: slice({
    passingCongratulation: [none, setData('passingCongratulation')],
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
      setEntry('setReload'),
    ],
    listCertificates: [none, setData('passCertificateList', 'SET_CERTIFICATE_LIST')],
    isDirectManager: [false, setData('passIsDirectManager', 'SET_IS_DIRECT_MANAGER')],
  }),

  salary: slice({
    salaryFormulaSettings: [null as SalaryFormulaSetting | null, set('loadSalaryRenderSetting')],
    filterPickerDay: [null as SalaryRange | null, set('getFilterPickerDay')],
    startDateSalary: [null as string | null, set('getStartDateSalary')],
    ...unused.salary,
  }),

  tavro,
  treeCompany,

  signature: slice({
    isReloadInformation: [false, set('setIsReloadInformation', 'RELOAD_TAB_INFORMATION')],
    isChooseMultiple: [false, set('setIsChooseMultiple')],
    signatureInformation: [none, set('setSignatureInformation')],
    isReloadList: [false, set('setIsReloadList', 'RELOAD_SIGNATURE_LIST')],
    dataCreate: [none, set('setDataCreate')],
    config: [none, set('setConfig')],
  }),
}
