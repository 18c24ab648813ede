/*
 * Joins the parts of the feature with the entries of one menu group and a rule that turns links
 * into screens. The two form lists in the menu open the same route and differ by their keys.
 */
import { feature } from '@/navigation/routes'
import { formIdOfPath } from '@/services/tavro/formLink'
import { formControls } from './controls/gallery/feature'
import { formCreation } from './create/feature'
import { formDetail } from './detail/feature'
import { flows } from './flows/feature'
import { formFollowers } from './followers/feature'
import { formLists } from './lists/feature'
import { formTables } from './tables/feature'

/** Forms that run through a workflow. */
export const bpm = feature({
  parts: [formCreation, flows, formFollowers, formTables, formDetail, formLists, formControls],
  menu: [
    { group: 'kwf', key: 'kwf_create', title: 'Tạo phiếu', icon: 'Icons.plus_square', route: 'FlowListScreen' },
    {
      group: 'kwf',
      key: 'kwf_handled_list',
      title: 'Phiếu tôi xử lý',
      icon: 'Icons.dataflow_02',
      route: 'FormListScreen',
    },
    { group: 'kwf', key: 'kwf_created_list', title: 'Phiếu của tôi', icon: 'Icons.file', route: 'FormListScreen' },
  ],
  links: {
    // A path that yields no id still leads somewhere: to the form list, with the key of the menu
    // entry "Phiếu tôi xử lý" as its keyApp.
    30: ({ path }) => {
      const id = formIdOfPath(path)
      return id
        ? { route: 'FormDetailScreen', params: { id } }
        : { route: 'FormListScreen', params: { keyApp: 'kwf_handled_list' } }
    },
  },
})
