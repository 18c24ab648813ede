/*
 * Gathers example parameters for the routes of the profile and its parts, keyed by route name.
 * `own` covers the two routes registered by the profile itself, and `samples` spreads it together
 * with the parts into one flat object. If two of them named the same route, the later one would
 * win.
 */
import type { Samples } from '../../navigation/routes'
import { enumViewSetting } from '../../services/hr/profileItems.ts'
import { samples as businessCard } from './businessCard/samples.ts'
import { samples as directory } from './directory/samples.ts'
import { samples as profileSections } from './sections/samples.ts'
import { samples as signatureDocuments } from './signature/documents/samples.ts'
import { samples as signatureSetup } from './signature/setup/samples.ts'
import { samples as treeCompany } from './treeCompany/samples.ts'

export const own: Samples = {
  ProfileV2: {},
  fieldProfileModal: {
    params: {
      groupId: 1,
      typeSetting: enumViewSetting.Nation,
      defaultValue: 'Kinh',
      childrenId: 1,
      employeeId: 5101,
      isAutomatic: false,
    },
  },
}

export const samples: Samples = {
  ...own,
  ...profileSections,
  ...directory,
  ...businessCard,
  ...treeCompany,
  ...signatureSetup,
  ...signatureDocuments,
}
