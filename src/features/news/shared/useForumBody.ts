import { useMemo } from 'react'
import type { ForumBody } from '@/services/ic/group'
import { GetBody } from '@/services/viewerContext'
import { store } from '@/store'

/** What a screen sends with its calls, built once when first needed: `VelmoraIc.GetListFeatured(await body())`. */
export const useForumBody = () =>
  useMemo(() => {
    let built: Promise<ForumBody> | undefined
    return () => {
      built ??= GetBody(store.getState().app.colleague)
      return built
    }
  }, [])
