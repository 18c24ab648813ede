import { get, gives } from '../transport/operation.ts'

/** How many tasks wait for the user. `type`: 1 all, 2 due today, 3 due tomorrow, 4 late. */
export type TaskCount = { type: number; count: number }

export const taskOperations = {
  gettaskcount: get('tasks', '/task/gettaskcount', (time: string) => ({ time }), gives<{ data: TaskCount[] }>),
}
