import { serviceOrigin } from '@/core/hosts'

/** What a task's comments and notices point to. */
export const taskLink = (id: string) => `${serviceOrigin('tasks')}/tasks_v2/task/${id}`
export const taskModule = 5
