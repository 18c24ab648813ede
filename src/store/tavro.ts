import { flags, reset, set, setEntry, slice } from './slice'

/** What the workflow screens share. A form that is open lives in its `FormSession`, not here. */
export const tavro = slice({
  reload: [flags(null, 'formList', 'formDetail', 'followerList', 'formDraftList'), setEntry('setReload', 'SET_RELOAD')],
  entities: [
    { jobtitle: [], department: [] } as Record<'jobtitle' | 'department', unknown[]>,
    setEntry('setEntities', 'SET_ENTITIES'),
    reset('resetEntities', 'RESET_ENTITIES'),
  ],
  followerEntities: [[] as unknown[], set('setFollowerEntities', 'SET_FOLLOWER_ENTITIES')],
})
