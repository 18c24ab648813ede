import { commentOperations } from '../comment.ts'
import { departmentArguments, entityFields, type TicketEntity } from '../tasks/ticketDepartment.ts'
import { ticketSettingOperations } from '../tasks/ticketSetting.ts'
import { query } from './graphql.ts'
import { gives } from './operation.ts'

const { readThread, readReplies } = commentOperations

/**
 * Builds requests and sends nothing: `sharedGraphqlClient.query(GraphQLQuery.getComment(…))`. Threads come in pages
 * of fifty here.
 */
export const GraphQLQuery = {
  addCommentNews: commentOperations.addCommentNews.request,
  addNewReplyComment: commentOperations.addNewReplyComment.request,
  updateComment: commentOperations.updateComment.request,
  deleteComment: commentOperations.deleteComment.request,
  actionComment: commentOperations.actionComment.request,
  countComment: (token: string, isGetDelete = false) => commentOperations.countComment.request(token, isGetDelete),
  getComment: (thread: { id: string }, pageIndex: number, sortDescending?: boolean, isGetDelete?: boolean) =>
    readThread.request(thread.id, pageIndex, 20, 50, sortDescending, isGetDelete),
  getRepliesComment: (
    token: string,
    commentId: string,
    pageIndex: number,
    preview = 50,
    pageSize = 50,
    isGetDelete?: boolean,
  ) => readReplies.request(token, commentId, pageIndex, preview, pageSize, isGetDelete),
  getStatusTicket: ticketSettingOperations.getStatusTicket.request,
  getTicketDepart: query(
    'ticketDepartments',
    departmentArguments,
    `${entityFields} department_Path`,
    (level: number, type: number | null = 6, isConfigIOT = false, isMergeGroup = false) => ({
      level,
      type,
      isMergeGroup,
      isConfigIOT,
    }),
    gives<TicketEntity[]>,
  ).request,
  /** Takes the two flags in the other order than `getTicketDepart`. */
  getUnitLevel: query(
    'ticketDepartments',
    { ...departmentArguments, status: 'String' },
    `${entityFields} department_Path department_Code dept_Manager_Ids status`,
    (level: number, type: number, isMergeGroup = false, isConfigIOT = false, status: string | null = null) => ({
      level,
      type,
      isMergeGroup,
      isConfigIOT,
      status,
    }),
    gives<TicketEntity[]>,
  ).request,
}
