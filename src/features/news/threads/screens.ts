import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailDiscuss: () => import('./DetailDiscuss'),
  DetailVoteResult: () => import('./polls/DetailVoteResult'),
  CreateThread: () => import('./form/CreateThread'),
  CreateThreadSocial: () => import('./form/CreateThreadSocial'),
  ThreadBallot: () => import('./form/ThreadBallot'),
} satisfies Screens
