import * as Configs from '@/core/config'
import { VelmoraGraphQL } from './comment'
import { VelmoraEform } from './eform'
import { VelmoraHr } from './hr'
import { VelmoraIc } from './ic'
import { VelmoraTask } from './tasks'
import { VelmoraTavro } from './tavro'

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
