/*
 * Pairs each issue screen with a sample user and, where given, route parameters. The issue for
 * FinishIssue is personal, of a store and changeable, so its result needs a violator.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  ListIssue: { as: 'Bình' },
  // A result that waits for the inspector.
  DetailIssue: { as: 'Thảo', params: { id: 5903 } },
  FilterIssue: { as: 'Bình', params: {} },
  FilterIssueItem: { as: 'Bình', params: { title: 'Người xử lý', type: 5 } },
  FinishIssue: {
    as: 'Bình',
    params: {
      data: {
        id: 5901,
        code: 'C32-1',
        status: 1,
        typeApplyTo: 1,
        departmentId: 211,
        templateItemSettings: ['is_personal'],
        violatorType: 1,
        isChangeEmployeeViolator: true,
      },
    },
  },
}
