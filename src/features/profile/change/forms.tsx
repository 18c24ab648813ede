/*
 * Draws the forms for items made of several fields: a bank account, an address and a relative. The
 * forms hold no field values of their own: they show the fields they are given and pass a complete
 * new object to onChange after an edit. Lists that depend on an earlier choice stay disabled until
 * that choice is made, and changing it clears what was chosen within it.
 */
import { View } from 'react-native'
import { isNullOrEmpty } from '@/core/isNullOrEmpty'
import { dayText } from '@/core/time/formatTime'
import { DateField } from '@/kit/dates/DateField'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { TextFields } from '@/kit/fields/TextFields'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { AddressRecord, FamilyRecord } from '@/services/hr/profile'
import { listGender } from '@/services/hr/profileItems'
import type { BankAccount } from './fieldChange'
import { asChoices, documentNumberError, today } from './inputs'
import { listFrom } from './ViewSearch'

/**
 * onChange replaces the whole object, so a form must spread the fields it wants to keep.
 */
type FormProps<Fields> = { fields: Fields; onChange: (fields: Fields) => void }

/**
 * Without a name there is nothing to show, so nothing counts as chosen even if an id is present.
 */
const choice = (id: Id | null | undefined, name: string | null | undefined): Choice | null =>
  name ? { id: id ?? '', name } : null

export function BankForm({ fields: bank, onChange }: FormProps<BankAccount>) {
  // Picking the same bank again changes nothing and so keeps the branch. Another bank starts a new
  // object without a branch, since the old one belongs to the former bank. Ids are compared as
  // text, so 7 and "7" are the same bank.
  const chooseBank = ({ id, name }: Choice) =>
    String(id) !== String(bank.bankId) && onChange({ bankAccount: bank.bankAccount, bankId: id, bankName: name })
  // The ! relies on the branch field being disabled while there is no bankId. Branches are listed
  // with their name as id as well, because a branch is stored by name.
  const branches = listFrom(() => VelmoraHr.getBankBranches(bank.bankId!))
  return (
    <View>
      <TextFields
        position="first"
        placeholder="Số tài khoản"
        keyboardType="number-pad"
        value={bank.bankAccount ?? ''}
        onChangeText={bankAccount => onChange({ ...bank, bankAccount })}
      />
      <ChoiceField<Choice>
        position="middle"
        label="Ngân hàng"
        {...listFrom(VelmoraHr.getBanks)}
        chosen={choice(bank.bankId, bank.bankName)}
        onChoose={chooseBank}
      />
      <ChoiceField<Choice>
        position="last"
        label="Chi nhánh"
        disabled={!bank.bankId}
        load={async () => (await branches.load()).map(({ name }) => ({ id: name, name }))}
        chosen={choice(bank.bankBranchName, bank.bankBranchName)}
        onChoose={({ name }) => onChange({ ...bank, bankBranch: name, bankBranchName: name })}
      />
    </View>
  )
}

export type Address = NonNullable<AddressRecord['address']>

/** From the outside in: each is chosen within the one before. */
const levels = [
  { level: 'country', label: 'Quốc gia', list: () => VelmoraHr.getCountryList() },
  { level: 'city', label: 'Tỉnh / Thành phố', list: VelmoraHr.getCities },
  { level: 'district', label: 'Quận / Huyện', list: VelmoraHr.getDistricts },
  { level: 'ward', label: 'Phường / Xã', list: VelmoraHr.getWards },
] as const

export function AddressForm({ fields: address, onChange }: FormProps<Address>) {
  return (
    <View>
      {levels.map(({ level, label, list }, index) => {
        // For the country, index 0, there is no outer level, so outerId is undefined and the field
        // is never disabled.
        const outer = levels[index - 1]
        const outerId = outer && address[`${outer.level}Id`]
        const choose = ({ id, name }: Choice) => {
          // Choosing the present entry again must not clear the levels within it.
          if (id === address[`${level}Id`]) return
          const next = { ...address, [`${level}Id`]: id, [`${level}Name`]: name }
          // A new city, index 1, sets both id and name of district and ward to null, since they
          // lie in the old city. addressValue then gives no value until they are chosen again.
          for (const inner of levels.slice(index + 1)) next[`${inner.level}Id`] = next[`${inner.level}Name`] = null
          // One call carries the choice and the cleared levels together; separate calls would each
          // start from the same old address and overwrite one another.
          onChange(next)
        }
        // outerId! holds for the inner levels because their field is disabled without it; the
        // country's list takes no argument.
        return (
          <ChoiceField<Choice>
            key={level}
            position={outer ? 'middle' : 'first'}
            label={label}
            isRequired
            disabled={outer && !outerId}
            {...listFrom<Choice>(() => list(outerId!))}
            chosen={choice(address[`${level}Id`], address[`${level}Name`])}
            onChoose={choose}
          />
        )
      })}
      <TextFields
        position="last"
        placeholder="Số nhà, tên đường"
        isRequired
        value={address.street ?? ''}
        onChangeText={street => onChange({ ...address, street })}
      />
    </View>
  )
}

/**
 * The form picks from this list by position: index 1 for gender 0 and index 0 for any other, so
 * the order of listGender matters.
 */
const genders = asChoices(listGender)

/**
 * checksNumber governs only the message under the document number; refusing a malformed one is up
 * to familyValue.
 */
export function FamilyForm({ fields, onChange, checksNumber }: FormProps<FamilyRecord> & { checksNumber: boolean }) {
  // Merges into the latest fields given, so an edit leaves the others alone. Fields set together,
  // such as a relationship's id and name, must go in one call.
  const set = (changes: FamilyRecord) => onChange({ ...fields, ...changes })
  const typed = (name: 'name' | 'phone' | 'idNumber' | 'taxCode') => ({
    value: fields[name] ?? '',
    // A cleared text is stored as null, not as an empty text.
    onChangeText: (text: string) => set({ [name]: text || null }),
  })
  // Brings a stored date to the YYYY-MM-DD form and turns an empty result into undefined, so that
  // it also serves as an absent min or max.
  const dayOf = (name: 'birthday' | 'fromDate' | 'toDate') => dayText(fields[name], 'YYYY-MM-DD') || undefined
  const dated = (name: Parameters<typeof dayOf>[0]) => ({
    value: dayOf(name),
    // Clearing the day gives undefined here, which is stored as null.
    onChange: (day?: string) => set({ [name]: day ?? null }),
  })
  // The two deduction dates bound each other: the start may not pass toDate, nor the end precede
  // fromDate. The end opens once either date is set, so an end stored without a start can still be
  // edited.
  return (
    <>
      <View>
        <TextFields position="first" placeholder="Họ và tên" isRequired autoCapitalize="words" {...typed('name')} />
        <ChoiceField
          position="middle"
          label="Giới tính"
          isRequired
          items={genders}
          chosen={isNullOrEmpty(fields.gender) ? null : genders[String(fields.gender) === '0' ? 1 : 0]}
          onChoose={({ id }) => set({ gender: Number(id) })}
        />
        <ChoiceField<Choice>
          position="middle"
          label="Mối quan hệ"
          isRequired
          {...listFrom(VelmoraHr.getRelationships)}
          chosen={choice(fields.relationshipId, fields.relationshipName)}
          onChoose={({ id, name }) => set({ relationshipId: id, relationshipName: name })}
        />
        <DateField position="middle" label="Ngày sinh" max={today()} {...dated('birthday')} />
        <TextFields position="middle" placeholder="Số điện thoại" keyboardType="phone-pad" {...typed('phone')} />
        <TextFields
          position="last"
          placeholder="CMND / CCCD"
          keyboardType="number-pad"
          error={checksNumber ? documentNumberError(fields.idNumber) : undefined}
          {...typed('idNumber')}
        />
      </View>
      <View>
        <TextFields position="first" placeholder="Mã số thuế" keyboardType="number-pad" {...typed('taxCode')} />
        <DateField position="middle" label="Giảm trừ từ ngày" max={dayOf('toDate')} {...dated('fromDate')} />
        <DateField
          position="last"
          label="Giảm trừ đến ngày"
          disabled={!fields.fromDate && !fields.toDate}
          min={dayOf('fromDate')}
          {...dated('toDate')}
        />
      </View>
    </>
  )
}
