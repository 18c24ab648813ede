import type { FormParams } from '../shared/records'
import { CreateForm } from './CreateForm'
import { FinishForm } from './FinishForm'
import type { FormVariant } from './variants'

const leftToForm: FormParams = { isAdmin: null, isAdminDepart: null }

/** Opens a ticket, or completes the one that it is given. */
export const TicketForm = ({ variant, params }: { variant: FormVariant; params?: FormParams }) =>
  params?.dataUpdate ? (
    <FinishForm variant={variant} ticket={params.dataUpdate} onFinish={params.onFinish} />
  ) : (
    <CreateForm variant={variant} params={{ ...leftToForm, ...params }} />
  )
