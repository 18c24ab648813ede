import { EContactChannel, enumViewSetting } from '@/services/hr/profileItems'
import type { ContactChannel } from '@/services/hr/profileRights'
import type { ViewRights } from '../useViewRights'

const { ZALO, TELEGRAM, FACEBOOK } = EContactChannel

export type AllowedChannel = { type: number; name: string }
/** `info` is what has been approved, `setting` what the person may put on the card. */
export type CardChannels = { info: ContactChannel[]; setting: AllowedChannel[] }

const itemOfChannel: Record<number, number> = {
  [ZALO]: enumViewSetting.Zalo,
  [TELEGRAM]: enumViewSetting.Telegram,
  [FACEBOOK]: enumViewSetting.Facebook,
}
export const getEnumViewSetting = (type: number) => itemOfChannel[type]

/** The card offers what the person may ask to change: seeing everything, as administrators do, isn't enough. */
export const checkViewProfile = ({ mayChange }: ViewRights): AllowedChannel[] =>
  [
    { type: ZALO, name: 'Zalo' },
    { type: TELEGRAM, name: 'Telegram' },
  ].filter(({ type }) => mayChange(getEnumViewSetting(type)!))

export const channelValue = (info: ContactChannel[], type: number) =>
  info.find(({ typeId }) => Number(typeId) === Number(type))?.value ?? ''

/** The code is set up once an allowed channel has a value. */
export const checkIsShowConfig = ({ info, setting }: CardChannels) =>
  setting.some(({ type }) => channelValue(info, type))

export const iconOf = (type: number) => (type === ZALO ? 'brand_zalo' : 'telegram')

/** What is wrong with a typed value. An empty one takes the channel off the card. */
export function faultOf(type: number, value: string) {
  const isPhone = /^(0|\+\d)\d{8,13}$/.test(value.replace(/[ .-]/g, ''))
  if (!value || isPhone) return undefined
  if (type === ZALO) return /^(https:\/\/)?zalo\.me\/\w+$/.test(value) ? undefined : 'Số điện thoại Zalo không hợp lệ'
  return /^(@|(https:\/\/)?t\.me\/)?[a-z]\w{4,31}$/i.test(value) ? undefined : 'Tên người dùng Telegram không hợp lệ'
}
