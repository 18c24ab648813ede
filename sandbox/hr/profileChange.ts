/*
 * Carries a change request into the stored data. `carryOut` picks one of four ways by the field's
 * name: a contact channel is replaced, basic details go to `people`, records sent as JSON go
 * through `whole`, and anything else is a single field handled by `partOf`. The last two return
 * only the changed properties, which are then assigned onto the stored profile. Lists are rebuilt
 * rather than edited in place.
 */
import { isSameId } from '../../src/core/isSameId.ts'
import type { Id } from '../../src/services/hr/employee.ts'
import type { AddressRecord, EmployeeProfile, FamilyRecord } from '../../src/services/hr/profile.ts'
import { EContactChannel } from '../../src/services/hr/profileItems.ts'
import type { ProfileChangeRequest } from '../../src/services/hr/profileRequest.ts'
import { getName } from '../../src/services/hr/profileRights.ts'
import { newId } from '../collection.ts'
import { people } from '../company.ts'
import { dateAgo } from '../time.ts'
import { type Profile, placeOf, profiles } from './profile.ts'
import { banks } from './profileLists.ts'

type Bank = Pick<EmployeeProfile, 'bankAccount' | 'bankId' | 'bankBranch'>
type Address = { Id: Id | null; typeId: number; street: string; wardId: Id }

/** The records with one of them changed, or with a new one where none has that id. */
function withChanged<Row extends { id?: Id | null }>(rows: Row[] | null | undefined = [], id: unknown, changes: Row) {
  const others = rows ?? []
  // The new id comes after the changes, so whatever id the request carried is not kept.
  if (!others.some(row => isSameId(row.id, id))) return [...others, { ...changes, id: newId() }]
  return others.map(row => (isSameId(row.id, id) ? { ...row, ...changes, id: row.id } : row))
}

/** A bank account, an address and a relative come whole, as JSON. */
const whole: Record<string, (profile: Profile, json: string) => Partial<Profile>> = {
  bankAccount(_, json) {
    const bank: Bank = JSON.parse(json)
    return { ...bank, bankName: getName(banks, bank.bankId) }
  },
  address({ addresses }, json) {
    const { Id: id, typeId, street, wardId }: Address = JSON.parse(json)
    // The ward alone decides district and city. The `address` part is replaced as a whole, while
    // the record's other fields, such as `statusType`, stay.
    return { addresses: withChanged(addresses, id, { typeId, address: { street, ...placeOf(Number(wardId)) } }) }
  },
  families({ families }, json) {
    // The form doesn't ask for these two.
    const { id, email: _, street: __, ...member }: FamilyRecord = JSON.parse(json)
    // Whether a relative is a dependant isn't taken from the request: it follows from having a
    // start date.
    const changes = { ...member, isDependent: !!member.fromDate }
    return { families: withChanged(families, id, changes) }
  },
}

/** One field of a record within the profile. */
function partOf(profile: Profile, request: ProfileChangeRequest): Partial<Profile> {
  const { dataEntity, dataField, dataValue, nameValue, childrenId } = request
  const part = { [dataField]: dataValue }
  if (dataEntity === 'MandatoryInsurance') {
    const [first, ...others] = profile.mandatoryInsurances ?? []
    // The hospital is known by its code alone.
    const changes = dataField === 'hospital' ? { codeHospital: dataValue } : part
    // Only the first insurance is changed. With none on file, spreading undefined adds nothing and
    // a new record starts from the change alone.
    return { mandatoryInsurances: [{ ...first, ...changes }, ...others] }
  }
  if (dataEntity === 'WorkingHistory') {
    const histories = profile.workingHistories ?? []
    // History is added to, not rewritten: the new row copies the latest, starts today and differs
    // in the one field, turned from text into a number.
    const begun = { ...histories.at(-1), fromDate: dateAgo(0), [dataField]: Number(dataValue) }
    return { workingHistories: [...histories, begun] }
  }
  if (dataField === 'workingPlace') {
    const { employeePosition: at } = profile
    // The place is stored by its readable name, since the profile keeps no id for it. Each level
    // is copied so that the rest of the position survives.
    return { employeePosition: { ...at, department: { ...at?.department, workingPlace: { name: nameValue } } } }
  }
  if (dataEntity === 'EmployeeAddress') {
    const changes: AddressRecord = dataField === 'statusType' ? { statusType: dataValue === 'true' ? 1 : 0 } : part
    return { addresses: withChanged(profile.addresses, childrenId, { typeId: 1, ...changes }) }
  }
  if (dataEntity === 'EmployeeFamily') {
    return { families: withChanged(profile.families, childrenId, { type: 1, ...part }) }
  }
  if (dataEntity === 'EmployeeIdentification') return { identityCard: { ...profile.identityCard, ...part } }
  if (dataEntity === 'EmployeeCustomField') {
    // `employeecustomfield_901` means the value with id 901. A name that fits none leaves the
    // values as they were.
    const isMeant = ({ id }: { id: Id }) => dataField === `employeecustomfield_${id}`
    return { customValues: profile.customValues.map(one => (isMeant(one) ? { ...one, value: dataValue } : one)) }
  }
  return dataField === 'isForeigner' ? { isForeigner: dataValue === 'true' } : part
}

/** Brings what a request asks for into the person's profile: at once, or when HR has approved it. */
export function carryOut(request: ProfileChangeRequest) {
  const { requesterId, dataField, dataValue } = request
  const profile = profiles.find(requesterId)
  if (!profile) return
  const channel = Object.entries(EContactChannel).find(([name]) => name === dataField.toUpperCase())?.[1]
  if (channel) {
    const others = profile.contactChannels?.filter(({ typeId }) => typeId !== channel) ?? []
    // Other channels are kept, and the new value takes the place of any of the same type, at the
    // end of the list.
    profile.contactChannels = [...others, { typeId: channel, value: dataValue }]
  } else if (['photo', 'fullName', 'email', 'phone'].includes(dataField) && request.dataEntity === 'Employee') {
    // The profile answer takes name, e-mail and phone from the person, so a change to the profile
    // would not show. The `Employee` check keeps a relative's phone from landing here.
    people.change(requesterId, { [dataField]: dataValue })
  } else Object.assign(profile, whole[dataField]?.(profile, dataValue) ?? partOf(profile, request))
}
