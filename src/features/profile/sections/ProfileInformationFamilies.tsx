import { useBusy } from '@/core/load/useBusy'
import { dayText } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { FamilyRecord } from '@/services/hr/profile'
import { enumViewSetting } from '@/services/hr/profileItems'
import { openFieldChange } from '../openFieldChange'
import { emptyFamily, waitingForMember } from './family'
import { Waiting } from './ProfileRow'
import { useSection } from './useSection'

const { Families } = enumViewSetting

const summaryOf = ({ relationshipName, birthday, isDependent }: FamilyRecord) =>
  [relationshipName, dayText(birthday), isDependent && 'Người phụ thuộc'].filter(Boolean).join(' · ')

export default function ProfileInformationFamilies() {
  const load = useSection(VelmoraHr.getDetailProfile)
  const { rights, shown: profile } = load.value ?? {}
  const ask = useBusy()
  const ofFamily = { typeSetting: Families, employeeId: profile?.id ?? 0 }
  const add =
    rights?.maySee(Families) && rights.mayChange(Families)
      ? () => ask(() => openFieldChange({ ...ofFamily, groupId: 0, defaultValue: '', families: emptyFamily }, rights))
      : undefined
  const show = (member: FamilyRecord) =>
    open('ProfileFamilieDetail', {
      ...ofFamily,
      defaultValue: member.name ?? '',
      childrenId: member.id ?? undefined,
      families: member,
    })
  return (
    <Screen
      title="Thông tin gia đình"
      scrolls
      isWhite
      onRefresh={load.reload}
      footer={add && <Button text="Thêm người thân" isLoading={ask.isBusy} onPress={add} />}
    >
      <LoadView load={load}>
        {({ shown, rights, waiting }) => {
          if (!rights.maySee(Families)) return <StateView failure={{ message: '', status: 403 }} />
          // The emergency contact stands with the addresses.
          const members = shown.families?.filter(({ type }) => type !== 1) ?? []
          const newcomer = waitingForMember(null, waiting)
          if (!members.length && !newcomer) {
            return (
              <StateView icon="users" title="Chưa có người thân nào" text="Người thân sẽ hiện ở đây khi được duyệt." />
            )
          }
          return (
            <>
              {members.map(member => (
                <Row
                  key={member.id}
                  title={member.name}
                  text={summaryOf(member)}
                  note={waitingForMember(member.id, waiting) && <Waiting />}
                  onPress={() => show(member)}
                >
                  <Svg_v2.iconChevronRight />
                </Row>
              ))}
              {newcomer && <Row title="Người thân mới" note={<Waiting value={newcomer.nameValue} />} onPress={add} />}
            </>
          )
        }}
      </LoadView>
    </Screen>
  )
}
