import { ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { openPlace } from '@/navigation/openPlace'
import { loadColleague } from '@/services/hr/useColleague'
import { formIdOfLink } from '@/services/tavro/formLink'
import { boundActions } from '@/store'

/** Some stored comments have escaped quotes round their addresses, which a reader takes for part of them. */
export const profileIn = (link: string) => /\/colleague\/profile\/(\d+)(?:$|["/?#]|%5C%22)/.exec(link)?.[1]

/** The colleague whom a link mentions. Any other web address is opened at once. */
async function getDataUser(link: string) {
  const zeniId = profileIn(link)
  if (zeniId) return (await loadColleague(zeniId)) ?? null
  if (!/^http/i.test(link)) return null
  openPlace({ link })
  return { isLink: true }
}

/** For a link pressed within a comment; `isBusy` while a colleague is looked up. */
export const useCommentLink = () =>
  useAction(
    async (link: string) => {
      const found = await getDataUser(link)
      if (!found) throw new ServiceFailure('Không lấy được thông tin!')
      return { found }
    },
    ({ found }) => 'zeniId' in found && boundActions.setCardProfile({ dataUser: found }),
  )

/** Within a workflow's thread, the links of replies lead to its forms and nowhere else. */
export function openFormLink(link: string) {
  const id = formIdOfLink(link)
  if (id) openPlace({ route: 'FormDetailScreen', params: { id } })
}
