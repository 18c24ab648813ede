import { Text } from '@/kit/text/Text'
import type { FormValidationError } from '@/services/tavro/form'
import type { FormSession } from '../engine/session'

export const ControlTable = ({ session, id }: { session: FormSession; id: string }) => (
  <Text text={session.control(id)?.name} />
)

export function openTableEditor(_session: FormSession, _tableId: string, _error?: FormValidationError) {}
