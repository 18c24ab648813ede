import { ToastShow } from '@/core/messages/toast'
import { searchASCII } from '@/core/text/foldText'
import { PeoplePage } from '../people/PeoplePage'
import { people } from './people'

const colleagues = people.map(({ zeniId, name }) => ({ zeniId, fullName: name, jobtitleName: 'Thu ngân' }))

/** A feature opens it as a route of its own, which gets the callback. */
export default function ColleaguesPage() {
  return (
    <PeoplePage
      title="Chọn đồng nghiệp"
      chosen={colleagues.slice(1, 2)}
      ask={async (_, query) => {
        const data = colleagues.filter(({ fullName }) => searchASCII(fullName, query))
        return { data: { data, totalCount: data.length } }
      }}
      onChoose={chosen => ToastShow('info', `Đã chọn ${chosen.length} người`)}
    />
  )
}
