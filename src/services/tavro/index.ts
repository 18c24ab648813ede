import { api_call_common } from './apiCallCommon'

/** The workflow service: one line for each kind of record. */
export const VelmoraTavro = {
  api_call_common,
  customApiCall: api_call_common,
}
