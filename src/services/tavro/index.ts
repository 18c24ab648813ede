import { api_call_common } from './apiCallCommon'
import { budgetOperations } from './budget'
import { dataSourceOperations } from './dataSource'
import { flowOperations } from './flow'
import { formOperations } from './form'
import { handlingOperations } from './handling'

/** The workflow service: one line for each kind of record. */
export const VelmoraTavro = {
  api_call_common,
  customApiCall: api_call_common,
  ...flowOperations,
  ...formOperations,
  ...handlingOperations,
  ...budgetOperations,
  ...dataSourceOperations,
}
