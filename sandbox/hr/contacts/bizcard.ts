/*
 * Serves a person's digital business card: its contact channels and colours, the requests to
 * change a channel, and the public page that the card's code opens. A change doesn't touch the
 * profile here. It is filed among the shared profile requests and told to those who decide, while
 * the card and the public page go on reading the channels that the profile holds.
 */
import { html } from 'hono/html'
import { isSameId } from '../../../src/core/isSameId.ts'
import { bizcardOperations, type CardLook } from '../../../src/services/hr/contacts/bizcard.ts'
import { EContactChannel, enumViewSetting } from '../../../src/services/hr/profileItems.ts'
import { checkStatusViewEmployee, getChanelName } from '../../../src/services/hr/profileRights.ts'
import { newId } from '../../collection.ts'
import { companies, type Person, people } from '../../company.ts'
import { answer, Refusal, service } from '../../service.ts'
import { page } from '../../sites/pages.ts'
import { profiles } from '../profile.ts'
import { profileRequests, tellDeciders, waitingFor } from '../profileRequest.ts'
import { viewSettings } from '../profileView.ts'

/**
 * Ties each channel's type to the profile item and field under which its change is requested. A
 * type that isn't listed here can't be requested and isn't shown on the public page.
 */
const channels = [
  { typeId: EContactChannel.ZALO, name: 'Zalo', item: enumViewSetting.Zalo, dataField: 'zalo' },
  { typeId: EContactChannel.TELEGRAM, name: 'Telegram', item: enumViewSetting.Telegram, dataField: 'telegram' },
]

/**
 * Keyed by company id as text. A company without an entry spreads nothing into the config, which
 * then holds just the company's name.
 */
const looks: Record<string, CardLook> = {
  11: { bizCardBackgroundColor: '#14306E', bizCardTextColor: '#FFFFFF', bizCardPatternColor: '#90B8FF' },
  12: { bizCardBackgroundColor: '#0C5032', bizCardPatternColor: '#E4F5C5' },
}

/**
 * The id is worked out from the person's id and stored nowhere, so the public page finds the owner
 * by computing it again for people until one matches. Changing the prefix or the factor breaks
 * every code already handed out.
 */
const cardIdOf = ({ id }: Person) => `5f1c2a9e-77b0-4c1d-9a53-${(id * 7_919_237_113).toString(16).slice(-12)}`
const companyOf = ({ subCompanyId }: Person) => companies.find(({ id }) => isSameId(id, subCompanyId))?.name
const channelsOf = ({ id }: Person) => profiles.find(id)?.contactChannels ?? []

answer(bizcardOperations.getContactChannels)(({ employeeId }) => {
  const owner = people.find(employeeId)
  if (!owner) throw new Refusal('Không tìm thấy nhân viên')
  const config = { ...looks[String(owner.subCompanyId)], bizCardCompanyName: companyOf(owner) }
  return { data: { data: channelsOf(owner), config, id: cardIdOf(owner) } }
})

answer(bizcardOperations.getRequestApproveBizcard)((_, me) => ({
  data: {
    zalo: !!waitingFor(me, enumViewSetting.Zalo, 'zalo'),
    telegram: !!waitingFor(me, enumViewSetting.Telegram, 'telegram'),
  },
}))

/** These are requests to change the profile like any other, and the profile shows them waiting. */
answer(bizcardOperations.createRequestBizcard)((request, me) => {
  // Every channel is checked before the first request is filed, so a refusal of the second leaves
  // nothing of the first behind. A missing value becomes an empty text, which asks to stop sharing
  // the channel.
  const asked = request.channels.map(({ typeId, value }) => {
    const channel = channels.find(one => one.typeId === typeId)
    if (!channel || !checkStatusViewEmployee(channel.item, viewSettings.all(), enumViewSetting.Profile, [], [], 1)) {
      throw new Refusal('Bạn không có quyền thay đổi kênh liên hệ này')
    }
    return { ...channel, value: value ?? '' }
  })
  for (const { typeId, item, dataField, value } of asked) {
    // A request still waiting for the same field is taken away first, so that the deciders find
    // the latest wish and not two that compete.
    profileRequests.remove(waitingFor(me, item, dataField)?.id)
    const filed = profileRequests.add({
      id: newId(),
      ItemId: item,
      childrenId: null,
      dataEntity: 'Employee',
      dataField,
      dataValue: value,
      fieldInformationOld: getChanelName(channelsOf(me), typeId),
      nameValue: value ? '' : 'Không chia sẻ nữa',
      note: '',
      requestedDate: new Date().toISOString(),
      requesterId: me.id,
      status: 1,
    })
    tellDeciders(filed, me)
  }
  return { data: true }
})

/** Where a card's code leads. Anybody may read it, so it shows only what has been approved. */
service.get('/localhost/qvns/:id', c => {
  const owner = people.all().find(person => cardIdOf(person) === c.req.param('id'))
  // With no owner each value is undefined, so the filter leaves an empty list and the next line
  // answers for both cases.
  const shown = channels
    .map(({ typeId, name }) => [name, owner && getChanelName(channelsOf(owner), typeId)])
    .filter(([, value]) => value)
  // An unknown card and an owner without any channel get the same 404. A phone or an email alone
  // doesn't make a card.
  if (!owner || !shown.length) return c.html(page('Danh thiếp chưa khả dụng', ''), 404)
  const lines = [['Điện thoại', owner.phone], ['Email', owner.email], ...shown].filter(([, value]) => value)
  return c.html(
    page(
      owner.fullName,
      html`<p>${owner.mainPosition?.jobtitleName}<br>${companyOf(owner)}</p>
        ${lines.map(([name, value]) => html`<p><b>${name}</b><br>${value}</p>`)}`,
    ),
  )
})
