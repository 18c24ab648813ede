import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  FormListScreen: { as: 'Hà', params: { keyApp: 'kwf_handled_list' } },
  SelectDateTimeScreen: {},
}
