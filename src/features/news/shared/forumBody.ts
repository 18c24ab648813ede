import { GetBody } from '@/services/viewerContext'
import { store } from '@/store'

/** What goes with the calls to the forum: `VelmoraIc.GetListFeatured(await forumBody())`. */
export const forumBody = () => GetBody(store.getState().app.colleague)
