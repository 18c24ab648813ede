/*
 * Answers the unread mail count: 128 for admins, 12 for others.
 */
import { mailOperations } from '../../src/services/ic/mail.ts'
import { answer } from '../service.ts'

answer(mailOperations.getCountMailNotSeen)((_, me) => ({ data: { totalCount: me.roles.includes('admin') ? 128 : 12 } }))
