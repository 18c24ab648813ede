/*
 * Goes the ways that the application offers a person and fails on those that end nowhere. Menu
 * entries, quick actions, dashboard tiles, notices and written links all become a `Way`, and
 * `deadEnds` walks them one after another, because they share one navigation, one document and the
 * lists `said` and `crashes`. It returns a line for each bad way, so the tests expect an empty
 * list and one run names every failure.
 */
import { dataOf } from '@/core/load/result'
import { dashboardCards } from '@/features/home/menu/dashboard'
import { config_menu } from '@/features/home/menu/menuGroups'
import type { QuickAction } from '@/features/home/menu/quickActions'
import { checkPermissionUser } from '@/features/home/useMenuRights'
import type { Entry } from '@/navigation/menu'
import { navigation, startWith } from '@/navigation/navigate'
import { openEntry, openPlace } from '@/navigation/openPlace'
import { registry } from '@/navigation/registry'
import { VelmoraIc } from '@/services/ic'
import { VelmoraTask } from '@/services/tasks'
import { store } from '@/store'
import { crashes, isInSight, openScreen, press, said, settled } from '../openScreen'
import { personNamed } from '../people'

// Checking in wants to know where the device is.
const coords = { latitude: 10.7733, longitude: 106.7009 }
Object.assign(navigator, {
  geolocation: { getCurrentPosition: (found: (position: object) => void) => found({ coords }) },
  permissions: { query: async () => ({ state: 'granted' }) },
})

/**
 * The name is what a failure prints; whatever `go` returns is awaited.
 */
type Way = [name: string, go: () => unknown]

/** What a page says that hasn't found its record, or may not show it. A week without shifts is none of these. */
const nothingThere = /^(Chưa tải được|Bạn không có quyền|Không tìm thấy (?!dữ liệu ca)|Nội dung không tồn tại)/

/**
 * Only elements without child elements count. Otherwise a text would turn up again in each of its
 * ancestors, joined to its neighbours, where `nothingThere` with its `^` could miss it.
 */
const textsInSight = () =>
  [...document.querySelectorAll('*')]
    .filter(element => !element.childElementCount && isInSight(element))
    .map(element => element.textContent ?? '')

/** Goes each way from the same quiet page. Of those that lead to nothing: where they end, and what is said there. */
async function deadEnds(ways: Way[]) {
  const found: string[] = []
  const browser = jest.spyOn(window, 'open').mockReturnValue(null)
  for (const [name, go] of ways) {
    // Each way begins on SupportInfo, so that any other route in front shows that it has led
    // somewhere.
    startWith('SupportInfo')
    await settled()
    // Emptied only after the page has settled, so that nothing said on the way here is laid to the
    // next one. They are emptied in place, as other modules push to the same arrays.
    for (const list of [said, crashes]) list.length = 0
    browser.mockClear()
    await go()
    await settled()
    const front = navigation.getCurrentRoute()?.name
    // Besides a new route, a browser window or a modal sheet counts as having moved. A way that
    // moves is still reported when it ends on Page404, crashes, brings up a toast or shows one of
    // the texts of `nothingThere`.
    const hasMoved = front !== 'SupportInfo' || browser.mock.calls.length || document.querySelector('[aria-modal=true]')
    const faults = [...crashes, ...said, ...textsInSight().filter(text => nothingThere.test(text))]
    if (!hasMoved || front === 'Page404' || faults.length) found.push(`${name} → ${front}: ${faults.join(' ')}`)
  }
  browser.mockRestore()
  return found
}

const wayOf = (entry: Entry): Way => [`${entry.key} "${entry.title}"`, () => openEntry(entry)]

/** A card that doesn't load isn't for this person. */
async function dashboardWays() {
  const cards = await Promise.all(
    Object.values(dashboardCards).map(async ({ title, load, open }): Promise<Way[]> => {
      const { data: tiles } = await load().catch(() => ({ data: [] }))
      const ways = tiles.map((tile): Way => [`${title} > ${tile.title}`, tile.open])
      // The card's own "Xem" is tried only if it has tiles: two tiles and an `open` make three
      // ways, and no tiles make none.
      return tiles.length && open ? [...ways, [`${title} > Xem`, open]] : ways
    }),
  )
  return cards.flat()
}

/** Only different ones: what comes every week leads to the same places. */
async function noticeWays() {
  // The key is the link, so two notices with the same link leave one way, named after the later
  // one. The loop ends at the first page without rows.
  const ways = new Map<string, Way>()
  for (let page = 1; ; page++) {
    const rows = dataOf(await VelmoraIc.getListNotiCenter(page)).data
    if (!rows.length) return [...ways.values()]
    for (const { title, canApprove, data } of rows) {
      // Of these the notice itself says that they are for others to decide.
      if (data && canApprove !== false) ways.set(`${data.link}`, [`"${title}" ${data.link}`, () => openPlace(data)])
    }
  }
}

test.each([
  ['An', 11],
  ['Bình', 11],
  ['Hà', 11],
  ['Dũng', 11],
  ['Khang', 11],
  ['Khang', 12],
])(
  'menu, quick actions, dashboard and notices lead %s somewhere in company %i',
  async (as, company) => {
    // `openScreen` runs this after `startAfresh`, so the company is set on the fresh records.
    const before = () => {
      personNamed(as).selectedCompany = company
    }
    await openScreen('TabStack', undefined, { as, before })
    await press('Tạo mới')
    const offered = (store.getState().app.quickActions as QuickAction[]).map(({ key }) => key)
    const { rights } = await checkPermissionUser()
    const cards = dataOf(await VelmoraTask.getMenuCards(store.getState().app.colleague!.orgId!))
    const menu = config_menu(cards, registry.menu(), rights).flatMap(({ data }) => data)
    // The registry's entries are narrowed to those whose key the store offers as a quick action.
    const quickCreate = registry.quickCreate().filter(({ key }) => offered.includes(key))
    // An empty menu would have no dead ends either, and the test would pass without having tried
    // it.
    expect(menu.length).toBeGreaterThan(10)
    const ways = [...[...menu, ...quickCreate].map(wayOf), ...(await dashboardWays()), ...(await noticeWays())]
    expect(await deadEnds(ways)).toEqual([])
  },
  600_000,
)

/** Every form of link that notices and texts carry, with a record of the person's own. */
const links = {
  An: `hr/me/leaves/DetailOfMyLeave/7 hr/me/leaves/update/7 hr/me/checkin hr/me/timesheet hr/rpzk hr/shift/register
    hr/me/overtime/detail/2401 hr/me/signovertime/detail/2401 hr/signature
    ic/internal_mail/inbox ic/internal_mail/inbox/detail/7002 ic/announcements ic/announcements/all/detail/3
    ic/forum ic/forum/700/detail ic/group ic/group/1101 ic/lnd ic/lnd/subject/security ic/bookings ic/drive
    tasks/task/me tasks/task/me?tab=4 tasks/tasks_v2/task/8002 eform/forms`,
  Bình: `hr/supervisor/approveleave/11 hr/supervisor/employeerequest?employeeRequestId=700&type=1
    hr/supervisor/overtime/detail/2401 hr/signature/detail/502
    tasks/maintenance/create/list tasks/maintenance/create/detail/6005
    tasks/scm/create/list tasks/scm/create/detail/7003 tasks/iot/create/list tasks/iot/create/detail/8007
    tasks/tfexticket tasks/tfexticket/ticket/7051 tasks/tfexticket/ticket/7006?handleableDepartments=211
    tasks/deploy tasks/deploy/doing/detail/501 tasks/deploy/doing/detail/501/50103211?departmentId=211
    tasks/rmticket tasks/rmticket/detail/3301?tab=0 tasks/rmticket/detail/3302?tab=1`,
  Hà: `tasks/tfticket tasks/tfticket/tickets/1601 eform/forms/detail/eform-1
    bpm/forms bpm/forms/detail/purchase-waiting tavro/forms/detail/purchase-waiting`,
  Trường: `tasks/maintenance/doing/list tasks/maintenance/doing/detail/6004 tasks/scm/doing/list
    tasks/scm/doing/detail/7004 tasks/iot/doing/list tasks/iot/doing/detail/8004`,
  Thảo: 'tasks/servicepoint tasks/servicepoint/violate tasks/servicepoint/violate/detail/5903',
}

test.each(Object.entries(links))(
  'links open their screens for %s',
  async (as, addresses) => {
    await openScreen('SupportInfo', undefined, { as })
    // The first part of an address becomes the host's first label and the rest its path:
    // "hr/me/checkin" gives the service "hr" and the path "me/checkin".
    const ways = addresses.split(/\s+/).map((address): Way => {
      const [service, ...path] = address.split('/')
      const open = async () => {
        await openPlace({ link: `http://${service}.localhost:4000/${path.join('/')}` })
        await settled()
        // A page of the web is a new route too and would pass for a success. The line pushed to
        // `said` makes `deadEnds` report it; `settled` has to come first, so that the route in
        // front is the final one.
        if (navigation.getCurrentRoute()?.name === 'WebviewNotifi') said.push('opens as a page of the web')
      }
      return [address, open]
    })
    expect(await deadEnds(ways)).toEqual([])
  },
  600_000,
)
