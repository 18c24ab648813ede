import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import type { AddressRecord, EmployeeProfile } from '@/services/hr/profile'
import type { ListEntry } from '@/services/hr/profileLists'
import { getListIndexAddress, getName } from '@/services/hr/profileRights'
import { placeText } from '../change/changeRules'
import { type Block, type ItemName, lineOf } from './lines'

/** The form writes the old address out by itself, from a copy of the record. */
const addressLine = (name: ItemName, record: AddressRecord) =>
  lineOf(name, record.id ? placeText(record.address) : '', {
    icon: <Svg_v2.iconHome />,
    change: {
      defaultValue: '',
      childrenId: record.id,
      requesterAddress: { ...record, ...(record.address && { address: { ...record.address } }) },
    },
  })

export function addressBlocks(profile: EmployeeProfile, relationships?: ListEntry[]): Block[] {
  const newestFirst = [...(profile.addresses ?? [])].sort((one, other) => Number(other.id) - Number(one.id))
  const { index1, index2 } = getListIndexAddress(newestFirst)
  const residence = newestFirst[index1] ?? { typeId: 1 }
  const accommodation = newestFirst[index2] ?? { typeId: 2 }
  const ofResidence = { childrenId: residence.id, requesterAddress: {} }
  const isHead = residence.statusType === 1

  const contact = profile.families?.find(({ type }) => type === 1) ?? {}
  const parts = [
    contact.name,
    getName(relationships, contact.relationshipId),
    contact.phone,
    contact.email,
    contact.street,
  ]
  return [
    {
      title: 'Hộ khẩu thường trú',
      lines: [
        addressLine('PermanentResidence', residence),
        lineOf('PermanentResidenceIdNumber', residence.idNumber, { change: ofResidence }),
        lineOf('PermanentResidenceStatusType', String(isHead), { isOn: isHead, change: ofResidence }),
      ],
    },
    { title: 'Chỗ ở hiện nay', lines: [addressLine('CurrentAccommodation', accommodation)] },
    {
      title: 'Liên hệ khẩn cấp',
      lines: parts.map((value, place) =>
        lineOf('FamilieContact', value, {
          change: { typeChild: place + 1, childrenId: contact.id, requesterAddress: {} },
        }),
      ),
    },
  ]
}
