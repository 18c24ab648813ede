/*
 * Answers the request for task counts with four fixed pairs, whoever asks.
 */
import { taskOperations } from '../../src/services/tasks/task.ts'
import { answer } from '../service.ts'

answer(taskOperations.gettaskcount)(() => ({
  data: [
    { type: 1, count: 7 },
    { type: 2, count: 2 },
    { type: 3, count: 1 },
    { type: 4, count: 3 },
  ],
}))
