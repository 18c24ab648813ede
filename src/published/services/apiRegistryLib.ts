import * as Configs from '@/core/config'
import { VelmoraGraphQL } from '@/services/comment'
import { VelmoraEform } from '@/services/eform'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { VelmoraTask } from '@/services/tasks'
import { VelmoraTavro } from '@/services/tavro'

/** The same services under the names that the component library knows them by. */
export const ApiRegistryLib = {
  Configs,
  EformApi: VelmoraEform,
  /** The comments; in `ApiRegistry` this name stands for the builders of requests. */
  GraphQLQuery: VelmoraGraphQL,
  HrApi: VelmoraHr,
  ImApi: VelmoraIc,
  TavroApi: VelmoraTavro,
  TaskApi: VelmoraTask,
}
