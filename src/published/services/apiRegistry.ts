import { VelmoraGraphQL } from '@/services/comment'
import { VelmoraEform } from '@/services/eform'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { VelmoraTask } from '@/services/tasks'
import { VelmoraTavro } from '@/services/tavro'
import { GoogleApi } from '@/services/textRecognition'
import { GraphQLQuery } from '@/services/transport/graphqlQuery'

/** All services by name. */
export const ApiRegistry = {
  VelmoraHr,
  HrApi: VelmoraHr,
  VelmoraIc,
  ImApi: VelmoraIc,
  VelmoraGraphQL,
  VelmoraTask,
  VelmoraEform,
  VelmoraTavro,
  GoogleApi,
  GraphQLQuery,
}
