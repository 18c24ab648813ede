import { VelmoraGraphQL } from './comment'
import { VelmoraEform } from './eform'
import { VelmoraHr } from './hr'
import { VelmoraIc } from './ic'
import { VelmoraTask } from './tasks'
import { VelmoraTavro } from './tavro'
import { GoogleApi } from './textRecognition'
import { GraphQLQuery } from './transport/graphqlQuery'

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
