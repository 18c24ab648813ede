import { get, gives, type Page, post } from '../transport/operation.ts'

/** What a form is made from. */
export type EformFlow = { id: string; title: string }

/** What the lists of forms can be narrowed by. */
export const filterChoiceOperations = {
  getListProccess: post(
    'eform',
    '/flows/listPaging/using?page=:page&page_size=20&query=:query',
    (page: number, query = '') => ({ page, query }),
    gives<Page<EformFlow>>,
  ),
  searchListDepart: get(
    'eform',
    '/departments?query=:query',
    (query: string) => ({ query }),
    gives<{ data: { id: number; name: string }[] }>,
  ),
}
