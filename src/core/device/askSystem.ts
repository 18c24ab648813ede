import { stay } from './screen/absence'

/** Round a question of the system, until it is answered: whether it may, or which file. */
export async function onQuestion<Answer>(ask: () => Promise<Answer>) {
  const answered = stay(60_000)
  try {
    return await ask()
  } finally {
    // The answer may come before the news that people are back. Android's timers wait for that.
    setTimeout(answered)
  }
}

type Permission = Promise<{ granted: boolean }>

/**
 * Whether the system lets the application do something. It is asked only what it hasn't granted yet: Android brings up a
 * page for each question, if only for a moment.
 */
export const askSystem = async (look: () => Permission, ask: () => Permission) =>
  (await look()).granted || (await onQuestion(ask)).granted
