import { dayText } from '@/core/time/formatTime'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import type { EmployeeProfile } from '@/services/hr/profile'
import { EContactChannel, enumViewSetting } from '@/services/hr/profileItems'
import type { ListEntry } from '@/services/hr/profileLists'
import { getChanelName, getName } from '@/services/hr/profileRights'
import { CMND, Passport } from './identityPapers'
import { type Block, type ItemName, lineOf } from './lines'

export type GeneralLists = Partial<Record<'religions' | 'ethnicities' | 'countries' | 'places', ListEntry[]>>

const maritalText = (status: EmployeeProfile['maritalStatus']) => {
  if (status === null || status === undefined) return '-'
  return String(status) === '0' ? 'Độc thân' : 'Đã kết hôn'
}

export function generalBlocks(profile: EmployeeProfile, lists: GeneralLists = {}): Block[] {
  const { isForeigner, contactChannels } = profile
  const lookedUp = (name: ItemName, list: ListEntry[] | undefined, id: EmployeeProfile['ethnicityId']) =>
    lineOf(name, getName(list, id), { change: { childrenId: id } })
  const personal = [
    lineOf('FullName', profile.fullName),
    lineOf('Gender', profile.genderName, { change: { childrenId: profile.gender } }),
    lineOf('Birthday', dayText(profile.birthday)),
    lineOf('Phone', profile.phone),
    lineOf('TaxCode', profile.taxCode),
    lookedUp('Nation', lists.ethnicities, profile.ethnicityId),
    lookedUp('Religion', lists.religions, profile.religionId),
    lookedUp('Nationality', lists.countries, profile.nationalityId),
    lineOf('PlaceOfBirth', profile.placeOfBirth),
    lineOf('MaritalStatus', maritalText(profile.maritalStatus)),
  ]
  const foreigner = lineOf('Foreigner', undefined, {
    isOn: !!isForeigner,
    change: { defaultValue: isForeigner?.toString(), childrenId: isForeigner ? 1 : 0 },
  })
  const papers = [enumViewSetting.IdentityCard]
  return [
    {
      title: 'Thông tin nhân viên',
      lines: [
        lineOf('UserId', profile.userId),
        lineOf('StartDateWorking', dayText(profile.fromDate)),
        lineOf('Mail', profile.email),
      ],
    },
    { title: 'Thông tin cá nhân', lines: [...personal, foreigner], needsOneOf: personal.map(({ item }) => item!) },
    { title: 'CMND / CCCD', lines: CMND(profile.identityCard, lists.places), needsOneOf: papers },
    { title: 'Hộ chiếu', lines: Passport(profile.passport, lists.places), needsOneOf: papers },
    {
      title: 'Thông tin mạng xã hội',
      lines: [
        lineOf('EmailPersonal', profile.personalEmail, { icon: <Svg_v2.iconCircleMail /> }),
        lineOf('Zalo', getChanelName(contactChannels, EContactChannel.ZALO), { icon: <Svg_v2.iconCircleZalo /> }),
        lineOf('Facebook', getChanelName(contactChannels, EContactChannel.FACEBOOK), {
          icon: <Svg_v2.iconCircleFacebook />,
        }),
        lineOf('Telegram', getChanelName(contactChannels, EContactChannel.TELEGRAM), {
          icon: <Svg_v2.iconCircleTelegram />,
        }),
      ],
    },
  ]
}
