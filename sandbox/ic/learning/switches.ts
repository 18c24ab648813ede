/*
 * Serves a sandbox page with buttons, and the POST routes behind them, for changing the learning
 * sandbox while it runs. Each route hands its query to a function in `switches` and then redirects
 * to the learning pages. Those functions change the shared network state, turns and assigned exams
 * in place.
 */
import { html } from 'hono/html'
import { service } from '../../service.ts'
import { page } from '../../sites/pages.ts'
import { inDays, now } from '../../time.ts'
import { network } from './classes.ts'
import { catchUp } from './clock.ts'
import { begin } from './marking.ts'
import { makeExam, manyQuestions } from './questions.ts'
import { assign, assigned, assignedTerms, turns } from './turnSeeds.ts'

/** For An, as "my-large"; anew each time. */
export function addLargeExam(count = 200, isBegun = false) {
  const exam = makeExam('large', `Thi tính nhẩm ${count} câu`, manyQuestions(count), { ...assignedTerms, testTime: 90 })
  // The id is fixed, so the earlier exam has to go before the new one is added.
  assigned.remove('my-large')
  const attempt = assign('my-large', exam, now(), inDays(2))
  if (isBegun) begin(attempt, now())
  assigned.add(attempt)
}

/** Everything that learners have begun or handed in lies that much further back: waits end, and exams run out. */
export function letTimePass(seconds: number) {
  // A missing time stays missing, so an exam not yet begun gets no start.
  const back = (time?: string) => time && new Date(Date.parse(time) - seconds * 1000).toISOString()
  const ofTurns = turns
    .all()
    .flatMap(turn => [
      ...turn.learningTurnExams,
      ...turn.learningTurnLessons.flatMap(one => one.learningTurnExam ?? []),
    ])
  for (const attempt of [...assigned.all(), ...ofTurns]) {
    Object.assign(attempt, { startTime: back(attempt.startTime), timeSubmit: back(attempt.timeSubmit) })
  }
  // The wait before a new turn counts from `completeDate`.
  for (const turn of turns.all()) turn.completeDate = back(turn.completeDate)
  // Runs after the shift, so that it works with the moved times.
  catchUp()
}

service.get('/sandbox/learning', c =>
  c.html(
    page(
      'Học tập',
      html`<p>Giảng viên chấm bài tự luận 10 giây sau khi nộp.</p>
        <form method="post" action="/learning/network?outside=${network.isOutside ? '' : '1'}">
          <p>Thiết bị đang ở ${network.isOutside ? 'ngoài' : 'trong'} mạng của lớp học. <button>Đổi</button></p>
        </form>
        <form method="post" action="/learning/pass?seconds=60"><p><button>Cho bài thi và thời gian chờ trôi qua một phút</button></p></form>
        <form method="post" action="/largeExam"><p><button>Giao cho An bài thi 200 câu</button></p></form>`,
    ),
  ),
)

const switches: Record<string, (query: Record<string, string | undefined>) => unknown> = {
  'learning/network': ({ outside }) => Object.assign(network, { isOutside: !!outside }),
  'learning/pass': ({ seconds }) => letTimePass(Number(seconds) || 60),
  // Missing, zero or unreadable `questions` gives 200; any non-empty `begun`, even "0", counts as
  // yes.
  largeExam: ({ questions, begun }) => addLargeExam(Number(questions) || 200, !!begun),
}

for (const [path, act] of Object.entries(switches)) {
  service.post(`/sandbox/${path}`, c => {
    act(c.req.query())
    // With 303 the browser follows by GET, so reloading the page doesn't repeat the switch.
    return c.redirect('/learning', 303)
  })
}
