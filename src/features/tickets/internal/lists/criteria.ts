/*
 * Describes the seven lines of the request filter: their captions, how a choice is summed up and
 * where its items come from. Those are fixed, loaded from the service or looked up among people
 * and departments. The type of a filter is derived from the same object, so form, picker and query
 * share its keys.
 */
import { dataOf } from '@/core/load/result'
import type { Filter, FilterChoice, FilterLines } from '@/kit/lists/filterLines'
import { findDepartments, peopleChoices } from '@/record/page/filterChoices'
import { VelmoraTask } from '@/services/tasks'
import { rootOf } from '@/services/transport/graphqlResult'

/**
 * The query sends statusPoint and not id: "Đã hoàn tất" goes out as 6, not as 666.
 */
const statuses = [
  { name: 'Chờ tiếp nhận ', id: 222, statusPoint: 2 },
  { name: 'Đã tiếp nhận', id: 333, statusPoint: 3 },
  { name: 'Đã gán bộ phận xử lý', id: 444, statusPoint: 4 },
  { name: 'Đang xử lý', id: 555, statusPoint: 5 },
  { name: 'Đã hoàn tất', id: 666, statusPoint: 6 },
  { name: 'Đã từ chối', id: 888, statusPoint: 21 },
]

/** One value reads as its name, several as their number. */
export const counted = (what: string) => (chosen: FilterChoice[]) =>
  chosen.length > 1 ? `${chosen.length}${what}` : chosen[0]?.name

/**
 * Each code has to stay unique, because the picker finds its line by it.
 */
export const criteria = {
  listTypeCheck: {
    code: 1,
    title: 'Chủ đề',
    summary: counted(' chủ đề'),
    load: async (): Promise<FilterChoice[]> =>
      dataOf(await rootOf(VelmoraTask.getAllTFCategory_Fillter())).map(({ id, name }) => ({ id, name })),
  },
  listStatus: { code: 2, title: 'Trạng thái', summary: counted(' trạng thái'), items: statuses },
  listUserCheck: { code: 3, title: 'Người tiếp nhận', summary: counted(' người tiếp nhận'), ...peopleChoices() },
  listDepartCheck: {
    code: 4,
    title: 'Bộ phận xử lý',
    summary: counted(' bộ phận'),
    // Calls findDepartments without an argument, whatever load is given, whereas find passes its
    // own on.
    load: (): Promise<FilterChoice[]> => findDepartments(),
    find: findDepartments,
  },
  listUser_Handle_Check: { code: 5, title: 'Người xử lý', summary: counted(' người xử lý'), ...peopleChoices() },
  listUser_Create_Check: { code: 6, title: 'Người tạo', summary: counted(' người tạo'), ...peopleChoices() },
  timeLine: { code: 7, title: 'Thời gian tạo', isPeriod: true },
} satisfies FilterLines

export type RequestFilter = Filter<typeof criteria>
