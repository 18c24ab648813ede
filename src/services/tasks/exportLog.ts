import { get, gives } from '../transport/operation.ts'

export const exportLogOperations = {
  /** Where the file lies that somebody asked for. */
  getTicketLogExport: get(
    'tasks',
    '/exportLog/getTicketLogExport',
    (id: string) => ({ id }),
    gives<{ data: { resultFileUrl: string } }>,
  ),
}
