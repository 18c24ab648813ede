/*
 * Plays whole ticket flows through `VelmoraTask` and checks what the service answers after each
 * stage. `callAs` begins a test as one person and `changePerson` hands the following calls to
 * another, so the order of steps decides who acts. Ids returned by one call feed the later ones.
 * Raw answers are keyed by the operation's name, and `rootOf` lifts that layer where only the
 * value matters.
 */
import { callAs, changePerson } from '../../../tests/services'
import { rootOf } from '../transport/graphqlResult'
import { VelmoraTask } from '.'

/**
 * The type parameter is merely the caller's claim about the shape; nothing is checked at run time.
 */
const dataOf = async <Data>(asked: Promise<unknown>) => ((await asked) as { data: Data }).data

test('a ticket is opened, taken, finished and rated', async () => {
  const an = await callAs('An')
  const [store] = await dataOf<{ id: string }[]>(rootOf(VelmoraTask.getTicketDepart(1)))
  // Narrowed to An's own tickets in status 0, so that opening one must raise the count by exactly
  // one, whatever was there before.
  const conditions = { task_Type: 6, owner_Id: an.zeniId, campaign_Filter_Status: '0' }
  const count = () => dataOf<number>(rootOf(VelmoraTask.campaignTasksCount(conditions)))
  const before = await count()
  const wanted = { name: 'Cửa kính bị nứt', type: 6, idUser: an.zeniId, ref_To_Entity_Id: store!.id }
  const { id } = await dataOf<{ id: string }>(rootOf(VelmoraTask.createTast(wanted)))
  expect(await count()).toBe(before + 1)

  // While the ticket has no assignee set by this test, An's attempt yields a bare `false` instead
  // of the usual keyed answer.
  expect(await VelmoraTask.changeTicketStatus(id, 4)).toBe(false)

  const dung = await changePerson('Dũng')
  // Dũng takes the ticket before closing it; the same status change that was refused above now
  // goes through.
  await VelmoraTask.updateTask({ idTask: id, taskUpdate: { assignTo_Id: dung.zeniId } })
  expect(await VelmoraTask.changeTicketStatus(id, 4)).toEqual({ data: { changeTicketStatus: true } })
  await changePerson('An')
  await VelmoraTask.updateResultOfTask({ taskId: id, attachments: [], description: 'Tốt', mark: 5 })
  // Arrays must match in length, so the history has exactly three entries: the refused attempt
  // left none, and '2' appeared without a status call here.
  expect(await rootOf(VelmoraTask.getTaskById(id))).toMatchObject({
    data: {
      ticket_Status: 4,
      assignTo: { id: dung.zeniId },
      ref_To_Entity: store,
      result: { resultMark: { mark: 5 } },
      logs: [{ value: '0' }, { value: '2' }, { value: '4' }],
    },
  })
})

test('a list of tickets comes in pages of twenty', async () => {
  await callAs('Trường')
  const page = (index: number) =>
    rootOf(VelmoraTask.campaignTasksManagerList(index, { task_Type: 6, campaign_Filter_Status: '0,1,2,3' }))
  // Pages count from 1. Of 26 tickets the first page holds 20 and the second the remaining 6.
  const [first, second] = [await page(1), await page(2)]
  expect(first).toMatchObject({ data: { totalCount: 26, data: { length: 20 } } })
  expect(second).toMatchObject({ data: { data: { length: 6 } } })
})

test('an internal request is kept as a draft, sent, received and answered', async () => {
  const an = await callAs('An')
  // The blanks around the content are deliberate: the stored draft is expected without them.
  const draft = { ticketCategoryId: 'category-1', content: ' <p>Thêm ghế</p>\n', attachments: [] }
  await VelmoraTask.createTicketFeedbackForm(draft)
  const kept = { ticketCategoryId: 'category-1', originalContent: { content: '<p>Thêm ghế</p>' } }
  // The id is read from the user's draft, which must therefore be fetched before sending;
  // afterwards the same call gives null.
  const { id } = await dataOf<{ id: string }>(rootOf(VelmoraTask.getDraftTFTicket()))
  expect(await rootOf(VelmoraTask.getTFTicket(id))).toMatchObject({ data: kept })
  const departmentCreating = { department_Id: 211, department_Name: 'Cửa hàng Lê Lợi' }
  const sent = await VelmoraTask.submitTFTicket({ id, ...draft, departmentCreating }, [])
  expect(sent).toEqual({ data: { submitTFTicket: { success: true } } })
  expect(await VelmoraTask.getDraftTFTicket()).toEqual({ data: { getDraftTFTicket: null } })

  const ha = await changePerson('Hà')
  // Ids go in as text here, and Hà already counts as the person in charge although the test never
  // assigned her.
  const waiting = { page: 1, status: '2', creatorIds: String(an.zeniId), personInChargeIds: String(ha.zeniId) }
  expect(await rootOf(VelmoraTask.getTFTicketsPaging(waiting))).toHaveProperty('data.data.0.id', id)
  // People's ids don't fit into GraphQL's `Int`.
  expect(await VelmoraTask.getTFTicketsPaging({ page: 1, followingId: ha.zeniId })).not.toHaveProperty('error')
  expect(await VelmoraTask.changeHandlerTFTicket('1603', ha.zeniId)).not.toHaveProperty('error')
  const feedbackContent = { content: 'Đã mua', attachments: [] }
  // Hà answers and then completes the request before An reviews it; the final status 6 is checked
  // after all three steps.
  await VelmoraTask.enterTFTicket({ id, processType: 1, feedbackContent })
  await VelmoraTask.completeTFTicket({ id, assessContent: { content: 'Tích cực', type: 13 } })
  await changePerson('An')
  // Only the presence of an answer is checked here; the stars are verified by reading the ticket
  // again.
  expect(await rootOf(VelmoraTask.reviewContent({ id, content: 'Nhanh', attachments: [], star: 5 }))).toHaveProperty(
    'data',
  )
  expect(await rootOf(VelmoraTask.getTFTicket(id))).toMatchObject({
    data: { status: 6, feedbackContent, receiver: { user_Id: ha.zeniId }, reviewContent: { star: 5 } },
  })
})
