/*
 * Joins the three deployment parts into one feature, adds their menu entries, and turns links of
 * one kind into screens. The number of ids in a link decides how deep it leads.
 */
import { feature, type ItemLink, type Place } from '@/navigation/routes'
import { programmes } from './programmes/feature'
import { deploymentStores } from './stores/feature'
import { deploymentWorks } from './works/feature'

/** The first id is the programme's, the second one a work of it in the stores, the third one a child of that work. */
function programmeOfLink({ ids: [dataId, taskId, taskIdSub], query }: ItemLink): Place {
  // No id leads to the list, ['p'] to programme p, and ['p', 't'] to work t with `taskIdSub`
  // undefined.
  if (!dataId) return { route: 'Deployment' }
  if (!taskId) return { route: 'Detail_Deploy_New', params: { dataId } }
  const departmentId = query.get('departmentId') ?? undefined
  // These parameters are passed flat, whereas `MyWorks` opens the same route with its values under
  // `data_props`.
  return { route: 'DetailWork_Deploy', params: { isFormNotify: true, dataId, taskId, taskIdSub, departmentId } }
}

export const deployments = feature({
  parts: [programmes, deploymentWorks, deploymentStores],
  menu: [
    {
      group: 'deploy',
      key: 'deployPrograms',
      title: 'Chương trình',
      icon: 'Icons.list',
      route: 'Deployment',
    },
    {
      group: 'deploy',
      key: 'deployWorks',
      title: 'Danh sách công việc của tôi',
      icon: 'Icons.rocket',
      route: 'DeploymentWork',
    },
    {
      group: 'deploy',
      key: 'deployApprove',
      title: 'Chương trình tôi duyệt',
      icon: 'Icons.check_verified',
      route: 'ProgramMe',
    },
  ],
  links: { 20: programmeOfLink },
})
