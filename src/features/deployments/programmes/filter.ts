import { EFilterDeploymentTaskCountType as EHasWorks } from '@/services/tasks/deployments/records'

/** Whether a programme must have works: of `EFilterDeploymentTaskCountType`. Nothing filters nothing. */
export type ProgrammeFilter = { deploymentTaskCountType: number | null }

export const noFilter: ProgrammeFilter = { deploymentTaskCountType: null }

export const hasWorksOptions = [
  { id: EHasWorks.All, name: 'Tất cả' },
  { id: EHasWorks.Yes, name: 'Có công việc' },
  { id: EHasWorks.No, name: 'Không có công việc' },
]

/** "Tất cả" is a choice too, with the value 0. */
export const countOfFilter = ({ deploymentTaskCountType }: ProgrammeFilter) =>
  deploymentTaskCountType === null ? 0 : 1

/** Follows the rest of the query. */
export const convertParamFilter = (filter: ProgrammeFilter) =>
  countOfFilter(filter) ? `&deploymentTaskCountType=${filter.deploymentTaskCountType}` : ''
