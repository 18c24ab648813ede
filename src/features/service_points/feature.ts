import { feature } from '@/navigation/routes'
import { checkListCreation } from './create/feature'
import { checkListDetail } from './detail/feature'
import { evidence } from './evidence/feature'
import { checkListFilter } from './filter/feature'
import { failedChecks } from './issues/feature'
import { checkListLists } from './lists/feature'
import { qualityReport } from './report/feature'
import { scoring } from './scoring/feature'

/** Stores are graded by check-lists; what fails becomes an issue. */
export const servicePoints = feature({
  parts: [
    scoring,
    evidence,
    checkListLists,
    checkListFilter,
    checkListDetail,
    checkListCreation,
    qualityReport,
    failedChecks,
  ],
  menu: [
    {
      group: 'servicepoint',
      key: 'gradingActive',
      title: 'Chấm điểm chủ động',
      icon: 'Icons.clipboard_check',
      route: 'ActiveGrading',
    },
    {
      group: 'servicepoint',
      key: 'gradingStore',
      title: 'Cửa hàng tự đánh giá',
      icon: 'Icons.building_05',
      route: 'ListPointDepart',
    },
    {
      group: 'servicepoint',
      key: 'gradingList',
      title: 'Phiếu chấm điểm',
      icon: 'Icons.clipboard',
      route: 'ListCheckPoint',
    },
    {
      group: 'servicepoint',
      key: 'issues',
      title: 'Danh sách phiếu không đạt',
      icon: 'Icons.clipboard_x',
      route: 'ListIssue',
    },
    {
      group: 'servicepoint',
      key: 'qualityReport',
      title: 'Báo cáo theo cửa hàng',
      icon: 'Icons.bar_chart_square',
      route: 'QualityReport',
    },
  ],
  quickCreate: [
    {
      key: 'service_point',
      title: 'Tạo phiếu chấm điểm chủ động',
      icon: 'SvgCP.quick_checkPoint',
      route: 'CreatePointScreen',
    },
  ],
  links: {
    18: ({ path, ids: [id] }) => {
      if (!path.startsWith('servicepoint/violate')) return { route: 'ListCheckPoint' }
      return id ? { route: 'DetailIssue', params: { id } } : { route: 'ListIssue' }
    },
  },
})
