import { flags, reset, set, setEntry, slice } from './slice'

/** What the workflow screens share. A form that is open lives in its `FormSession`, not here. */
export const tavro = slice({
  reload: [flags(null, 'formList', 'formDetail', 'followerList', 'formDraftList'), setEntry('setReload')],
  entities: [
    { jobtitle: [], department: [] } as Record<'jobtitle' | 'department', unknown[]>,
    setEntry('setEntities'),
    reset('resetEntities'),
  ],
  followerEntities: [[] as unknown[], set('setFollowerEntities')],
})
