/** What the keypad asks for, and what comes after it. */
type Step = { asks: 'current' | 'new' | 'again'; prompt: string; next?: Step }

const prompt = 'Vui lòng nhập mã khóa'

const firstSteps = {
  setupPassword: { asks: 'new', prompt, next: { asks: 'again', prompt: 'Xác nhận lại mã khóa' } },
  changePassword: {
    asks: 'current',
    prompt: `${prompt} cũ`,
    next: { asks: 'new', prompt: `${prompt} mới`, next: { asks: 'again', prompt: 'Xác nhận lại mã khóa mới' } },
  },
  deletePassword: { asks: 'current', prompt },
  deleteAutoLock: { asks: 'current', prompt },
} satisfies Record<string, Step>

export type LockMode = keyof typeof firstSteps
export type Progress = { step: Step; newCode: string; isMismatch: boolean; isDone: boolean }

export const begin = (mode: LockMode): Progress => ({
  step: firstSteps[mode],
  newCode: '',
  isMismatch: false,
  isDone: false,
})

/** Where four typed digits lead: on, to the end, or nowhere because they don't match. */
export async function enter(
  progress: Progress,
  typed: string,
  isCurrent: (code: string) => Promise<boolean>,
): Promise<Progress> {
  const { step, newCode } = progress
  const isRight = step.asks === 'new' || (step.asks === 'again' ? typed === newCode : await isCurrent(typed))
  if (!isRight) return { ...progress, isMismatch: true }
  if (!step.next) return { ...progress, isDone: true }
  return { ...progress, step: step.next, newCode: step.asks === 'new' ? typed : newCode }
}
