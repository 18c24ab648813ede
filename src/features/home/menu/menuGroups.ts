/*
 * Joins two sources: the organisation's cards give order and titles, the registered entries say
 * what a key opens and who may see it.
 */
import type { Entry, MenuEntry, MenuRights } from '@/navigation/menu'
import type { MenuCard } from '@/services/tasks/homepage'

export type MenuGroup = { keyObj: string; title: string; data: Entry[] }

/** The cards that the organisation has chosen, cut to what the signed-in person may do. Empty ones fall away. */
export const config_menu = (cards: MenuCard[], entries: MenuEntry[], rights: MenuRights): MenuGroup[] =>
  cards
    .map(({ keyObj, title, data }) => {
      // `needs` names a right that must be held, `unless` one that must not be.
      const allowed = entries.filter(
        ({ group, needs, unless }) => group === keyObj && (!needs || rights[needs]) && !(unless && rights[unless]),
      )
      // A key that is unknown, not allowed or of a joining entry gives an empty list and so drops
      // out.
      const chosen = (data ?? []).flatMap(({ keyApp, title }) => {
        const entry = allowed.find(({ key, joins }) => key === keyApp && !joins)
        return entry ? [{ ...entry, title: title || entry.title }] : []
      })
      // Joining entries come last. `always` can keep a card alive alone; `others` needs a chosen
      // entry beside it.
      const joining = allowed.filter(({ joins }) => joins === 'always' || (joins === 'others' && chosen.length > 0))
      return { keyObj, title, data: [...chosen, ...joining] }
    })
    .filter(({ data }) => data.length > 0)
