/*
 * Listens on `SANDBOX_PORT`, or on 4000 without it, and passes each request to `answerRequest`.
 */
import { serve } from '@hono/node-server'
import { answerRequest } from './index.ts'
import { ConnectionLost } from './moods.ts'

const port = Number(process.env.SANDBOX_PORT ?? 4000)

type Connection = { outgoing: { destroy: () => void } }

serve({
  port,
  fetch: (request, connection) =>
    answerRequest(request).catch(failure => {
      if (!(failure instanceof ConnectionLost)) throw failure
      ;(connection as Connection).outgoing.destroy()
      // The socket is already destroyed, so this only gives `fetch` the response that it must
      // return.
      return new Response()
    }),
}).on('listening', () => {
  // `npm start` waits for these words.
  console.log(`Sandbox listens on port ${port}`)
})
