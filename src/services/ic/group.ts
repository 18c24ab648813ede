import type { Colleague, Id } from '../hr/employee.ts'
import { gives, type Page, post } from '../transport/operation.ts'

/** A group of the forum. */
export type ForumGroup = { id: Id; name: string }

export const groupOperations = {
  /** Ten groups a page. */
  GetListGroup: post(
    'ic',
    '/group/GetListGroup',
    (type: 'list_groups' | 'list_discoveries' | 'list_manager' | 'list_admin', userInfo: Colleague, page: number) => ({
      type,
      userInfo,
      page,
      page_size: 10,
    }),
    gives<Page<ForumGroup>>,
  ),
}
