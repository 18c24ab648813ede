import type { ConditionCampaignInput } from '@/services/tasks/campaignTicket'
import type { TicketTypeProfile } from '../shared/profiles/profile'
import type { Actor } from '../shared/records'
import type { HandlerSetup, RequesterSetup } from './setups'

export type Conditions = Omit<ConditionCampaignInput, 'task_Type' | 'campaign_Filter_Status'>

export type TicketTab = {
  key: string
  title: string
  /** Whose tickets, and of which units. */
  whose: Conditions
  /** What may depend on the moment of asking. */
  more?: () => Conditions
  /** Under the text of its empty list. */
  hint: string
}

export const within = (units: string | undefined): Conditions => (units ? { ref_Entity_Id: units } : {})

export function handlerTabs(
  { conditions }: TicketTypeProfile,
  me: Actor,
  { scope, seesOnlyOwn }: Pick<HandlerSetup, 'scope' | 'seesOnlyOwn'>,
): TicketTab[] {
  const mine = {
    key: 'isMe',
    title: 'Tôi phụ trách',
    whose: { ...within(scope), assignTo_Id: me.zeniId },
    more: conditions.handlerMine,
    hint: 'Phiếu được gán cho bạn sẽ hiện ở đây.',
  }
  const all = {
    key: 'all',
    title: 'Tất cả',
    whose: within(scope),
    more: conditions.handlerAll,
    hint: 'Phiếu của các đơn vị sẽ hiện ở đây.',
  }
  return seesOnlyOwn ? [mine] : [mine, all]
}

export function requesterTabs(
  { conditions }: TicketTypeProfile,
  me: Actor,
  setup: Pick<RequesterSetup, 'hasStore' | 'storeId' | 'defaultDepartmentFilter'>,
): TicketTab[] {
  const store = {
    key: 'myStore',
    title: 'Cửa hàng',
    whose: { ref_Entity_Id: setup.storeId },
    hint: 'Phiếu của cửa hàng bạn sẽ hiện ở đây.',
  }
  const own = {
    key: 'myCreate',
    title: 'Tôi tạo',
    whose: { ...within(setup.defaultDepartmentFilter), owner_Id: me.zeniId },
    hint: 'Phiếu bạn tạo sẽ hiện ở đây.',
  }
  const all = {
    key: 'all',
    title: 'Tất cả',
    whose: {},
    more: conditions.requesterAll,
    hint: 'Phiếu bạn được xem sẽ hiện ở đây.',
  }
  return setup.hasStore ? [store, own, all] : [own, all]
}
