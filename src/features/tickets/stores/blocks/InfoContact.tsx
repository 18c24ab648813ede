import { Fragment } from 'react'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { Fact, Facts } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { useColleague } from '@/services/hr/useColleague'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket, TicketUser } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { zoneOf } from '../shared/listRules'
import { infoOf } from '../shared/records'
import { type Manager, unitContact } from './contacts'
import { type BlockLook, NOT_YET } from './looks'

const Heading = ({ text }: { text: string }) => (
  <Text preset="App/Body/14 - Semi Bold" color={colors.text.secondary} text={text} />
)

const NameAndPhone = ({ zeniId, fullName, phone, ...line }: Manager & { label: string; missing?: string }) => (
  <>
    <Fact isHalf {...line} text={fullName} onPress={zeniId ? () => showPerson(zeniId) : undefined} />
    <Fact
      isHalf
      label="Số điện thoại"
      missing={line.missing}
      text={phone}
      onPress={() => OpenLinkBrowser.phoneCallHandler(phone)}
    />
  </>
)

type PersonLinesProps = { label: string; user: TicketUser | null | undefined; missing?: string }

/** What the ticket says of somebody stands until their own record has come. */
function PersonLines({ label, user, missing }: PersonLinesProps) {
  const person = useColleague(user?.id)
  const { jobtitleName, departmentName } = person?.mainPosition ?? user ?? {}
  return (
    <Facts>
      <NameAndPhone
        label={label}
        missing={missing}
        zeniId={user?.id}
        fullName={person?.fullName ?? user?.name}
        phone={person?.phone ?? user?.phone}
      />
      <Fact isHalf label="Vị trí công việc" text={jobtitleName} missing={missing} />
      <Fact isHalf label="Đơn vị" text={departmentName} missing={missing} />
    </Facts>
  )
}

type InfoContactProps = { data: CampaignTicket; look: BlockLook; showAssign: boolean }

export function InfoContact({ data, look, showAssign }: InfoContactProps) {
  const { created_By, ref_To_Entity: unit, assignTo, followers } = data
  const place = useLoad(async () => {
    const [contact, zones] = await Promise.all([
      unitContact(unit, look),
      dataIfAny(rootOf(VelmoraTask.getTicketDepart(2, look.profile.type))),
    ])
    return { data: { ...contact, zone: zoneOf(unit, zones ?? [])?.department_Name } }
  }, [unit?.id])
  const { name, address, zone, managers } = place.value ?? {}
  const missing = place.isLoading ? NOT_YET : '-'
  const description = assignTo && infoOf(assignTo, 'Description')
  return (
    <>
      <Heading text="1. Người yêu cầu" />
      <PersonLines label="Họ và tên" user={created_By} missing="--" />
      <Heading text="2. Đơn vị phát sinh" />
      <Facts>
        <Fact isHalf label="Tên đơn vị" text={name} missing={missing} />
        <Fact isHalf label="Khu vực" text={zone} missing={missing} />
        <Fact label="Địa chỉ" text={address} missing={missing} />
        {(managers?.length ? managers : [{}]).map((manager, at) => (
          <NameAndPhone key={at} label={look.managerLabel} missing={missing} {...manager} />
        ))}
      </Facts>
      {showAssign && (
        <>
          <Heading text="3. Người phụ trách" />
          <PersonLines label="Người phụ trách" user={assignTo} />
          {!!description && <Fact label="Mô tả" text={description} />}
        </>
      )}
      <Heading text={showAssign ? '4. Người theo dõi' : '3. Người theo dõi'} />
      <Text color={colors.text.tertiary}>
        {followers?.length
          ? followers.map(({ id, name }, at) => (
              <Fragment key={id}>
                {at > 0 && ', '}
                <Text color={colors.text.accent} onPress={() => showPerson(id)} text={name} />
              </Fragment>
            ))
          : '--'}
      </Text>
    </>
  )
}
