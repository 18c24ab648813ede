import { dataOf } from '@/core/load/result'
import { searchASCII } from '@/core/text/foldText'
import type { FilterChoice } from '@/kit/lists/filterLines'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraTask } from '@/services/tasks'
import {
  conclusionStatus,
  priorities,
  responsibility,
  riskTypes,
  status_Handling,
  votingStatus,
} from '@/services/tasks/risk/codes'
import type { Criterion, Values } from './conditions'

const options = (entries: { key: number; value: string }[]) => ({
  items: entries.map(({ key, value }): FilterChoice => ({ id: key, name: value })),
})

const departments: Values = {
  search: async (query, page) => dataOf(await VelmoraHr.searchDepartmentsTicket(page, query)).data,
  named: async ids => dataOf(await VelmoraHr.getDepartmentByIds(ids)),
}

const working = 1
const people: Values = {
  search: async (query, page) =>
    dataOf(await VelmoraHr.getListContact(page, working, query, '', '')).data.map(
      ({ zeniId = '', fullName = '', jobtitleName }) => ({
        id: zeniId,
        name: fullName,
        description: jobtitleName,
        picture: getAvatar(zeniId, 'small'),
      }),
    ),
  named: async ids =>
    (await Promise.all(ids.map(loadColleague))).flatMap(one => (one ? [{ id: one.zeniId, name: one.fullName }] : [])),
}

const riskTeams = async () => dataOf(await VelmoraTask.get_rm_risk_teams())
const teams: Values = {
  search: async (query, page) => (page > 1 ? [] : (await riskTeams()).filter(({ name }) => searchASCII(name, query))),
  named: riskTeams,
}

/** Of the tickets that departments explain. */
export const criteria: Criterion[] = [
  { title: 'Trạng thái giải trình', field: 'status_Handling_Department', ...options(status_Handling) },
  { title: 'Trạng thái phiếu', field: 'status', ...options(votingStatus) },
  { title: 'Loại sự cố', field: 'riskType', ...options(riskTypes) },
  { title: 'Thời hạn giải trình', period: ['startDeadline', 'endDeadline'] },
  { title: 'Bộ phận xử lý', field: 'handleableDepartments', ...departments },
  { title: 'Kết luận', field: 'conclusion', ...options(conclusionStatus) },
  { title: 'Trách nhiệm', field: 'responsibility', ...options(responsibility) },
]

/** Of the tickets that somebody follows. */
export const followingCriteria: Criterion[] = [
  { title: 'Trạng thái phiếu', field: 'status', ...options(votingStatus) },
  { title: 'Mức độ ưu tiên', field: 'priorities', ...options(priorities) },
  { title: 'Loại sự cố', field: 'riskType', ...options(riskTypes) },
  { title: 'Ngày tạo phiếu', period: ['startCreatedAt', 'endCreatedAt'] },
  { title: 'Bộ phận xử lý', field: 'handleableDepartments', ...departments },
  { title: 'Người phụ trách', field: 'receiveBy', ...people },
  { title: 'Nhóm quản lý rủi ro', field: 'riskTeam', ...teams },
  { title: 'Kết luận', field: 'conclusion', ...options(conclusionStatus) },
  { title: 'Trách nhiệm', field: 'responsibility', ...options(responsibility) },
  { title: 'Bộ phận chịu trách nhiệm', field: 'responsibleDepartmentIds', ...departments },
]
