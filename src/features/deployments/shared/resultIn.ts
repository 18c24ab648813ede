import { placesOf } from '@/services/files/attachment'
import type { DeploymentTask } from '@/services/tasks/deployments/records'

/** What people decide on, or replace: by this `stillAs` tells whether somebody else was quicker. */
export const resultIn = ({ status, completedDate, noteCompleted, attachments }: DeploymentTask) => [
  status,
  completedDate,
  noteCompleted,
  placesOf(attachments),
]
