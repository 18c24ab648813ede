/*
 * Gives sample parameters for opening LessonScreen on a seeded turn.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  LessonScreen: { params: { learning_turn_id: 'cashier-turn0', subject_id: 'cashier' } },
}
