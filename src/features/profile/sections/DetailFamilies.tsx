/*
 * Shows one relative of the employee and lets those with the right to it request a change. The
 * route brings a record along, but `loadMember` looks the relative up again in the current
 * profile. `useSection` then gives that record as `shown`, together with the rights and the
 * waiting requests. The rows and the change form both use `shown`, so a request starts from the
 * same data that the page displays.
 */
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { useBusy } from '@/core/load/useBusy'
import { dayText } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import type { FamilyRecord } from '@/services/hr/profile'
import { listGender } from '@/services/hr/profileItems'
import { openFieldChange } from '../openFieldChange'
import { waitingForMember } from './family'
import type { Line } from './lines'
import { ProfileRow } from './ProfileRow'
import { useSection } from './useSection'

/**
 * Gives the rows in the order in which they appear; the two deduction dates are added just for a
 * dependent. Each label must be unique, because it also serves as the row's React key. Gender is
 * compared as text, so 1 and `'1'` find the same name, and an unknown value leaves the row without
 * one.
 */
const linesOf = (member: FamilyRecord): Line[] => [
  { label: 'Họ và tên', value: member.name },
  { label: 'Mối quan hệ', value: member.relationshipName },
  { label: 'Giới tính', value: listGender.find(({ value }) => String(value) === String(member.gender))?.name },
  { label: 'Ngày sinh', value: dayText(member.birthday) },
  { label: 'Số điện thoại', value: member.phone },
  { label: 'CMND / CCCD', value: member.idNumber },
  { label: 'Mã số thuế', value: member.taxCode },
  { label: 'Người phụ thuộc', value: member.isDependent ? 'Có' : 'Không' },
  ...(member.isDependent
    ? [
        { label: 'Giảm trừ từ ngày', value: dayText(member.fromDate) },
        { label: 'Giảm trừ đến ngày', value: dayText(member.toDate) },
      ]
    : []),
  { label: 'Ghi chú', value: member.note },
]

type Params = ScreenProps<'ProfileFamilieDetail'>['route']['params']

/** As HR has them by now: a request carries the whole record, and an old one would undo what changed since. */
async function loadMember({ childrenId, families }: Params) {
  // A profile without relatives counts as an empty list. If the id isn't found there, the record
  // from the route is shown instead.
  const all = dataOf(await VelmoraHr.getDetailProfile()).families ?? []
  return { data: all.find(({ id }) => isSameId(id, childrenId)) ?? families }
}

export default function DetailFamilies({ route: { params } }: ScreenProps<'ProfileFamilieDetail'>) {
  const load = useSection(() => loadMember(params))
  // Both are undefined until the load has a value. The footer then has no button, so no request
  // can start from a record that hasn't been read again.
  const { rights, shown: member } = load.value ?? {}
  // Keeps the button in its loading state while `openFieldChange` asks whether a request is
  // waiting already.
  const ask = useBusy()
  return (
    <Screen
      title="Thông tin người thân"
      scrolls
      isWhite
      onRefresh={load.reload}
      footer={
        rights?.mayChange(params.typeSetting) && (
          <Button
            text="Tạo yêu cầu"
            isLoading={ask.isBusy}
            onPress={() => ask(() => openFieldChange({ ...params, groupId: 0, families: member }, rights))}
          />
        )
      }
    >
      <LoadView load={load}>
        {({ shown, waiting }) => (
          <>
            {waitingForMember(params.childrenId, waiting) && (
              <SectionMessage
                info="Yêu cầu thay đổi đang chờ duyệt."
                containerStyle={{ alignSelf: 'center', marginBottom: 8 }}
              />
            )}
            {linesOf(shown).map(line => (
              <ProfileRow key={line.label} line={line} />
            ))}
          </>
        )}
      </LoadView>
    </Screen>
  )
}
