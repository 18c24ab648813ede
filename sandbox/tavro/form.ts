/*
 * Keeps the stored forms and answers the requests that list, read, draft and delete them or change
 * their followers. Reads and changes of one form go through `formFor`, which refuses whoever
 * neither takes part in it nor follows it. The predicates in `lists` decide which lists a form
 * appears in, and one of them also gives followers their access. A draft is built by `written`,
 * stored by `keep` and sent out by `whole`; the same three steps serve the handling of forms.
 */
import { isSameId } from '../../src/core/isSameId.ts'
import { searchASCII } from '../../src/core/text/foldText.ts'
import {
  EFlowStatus,
  EFollowerFilter,
  type EFormListType,
  EFormStatus,
  ESearchEntityType,
} from '../../src/services/tavro/enums.ts'
import {
  type BpmForm,
  type FollowerEntity,
  type ListedForm,
  formOperations as operations,
} from '../../src/services/tavro/form.ts'
import { confirmersOf } from '../../src/services/tavro/process.ts'
import { collection, isAmong, pageOf } from '../collection.ts'
import type { Person } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { now } from '../time.ts'
import { systemSetting } from './flows/controls.ts'
import { copiesOf } from './flows/dependencies.ts'
import { formSeeds } from './formSeeds.ts'
import { flows, type StoredForm } from './records.ts'
import { actionsOf, blankForm, waitingFor } from './rounds.ts'

/**
 * Stored forms are changed in place, as `changeFollowers` does, so what `find` returns has to be
 * the stored object and not a copy.
 */
export const forms = collection<StoredForm>(formSeeds)

/**
 * One match among the main and acting positions is enough. Followers of type company match
 * everybody, and any type that isn't handled earlier is compared by `zeniId`.
 */
function standsFor({ type, zeniId, departmentId, jobtitleId }: FollowerEntity, me: Person) {
  const positions = [me.mainPosition, ...(me.actingPositions ?? [])]
  if (type === ESearchEntityType.department) return positions.some(at => isSameId(at?.departmentId, departmentId))
  if (type === ESearchEntityType.jobtitle) return positions.some(at => isSameId(at?.jobtitleId, jobtitleId))
  return type === ESearchEntityType.company || isSameId(zeniId, me.zeniId)
}
const followedThrough = (form: BpmForm, me: Person) =>
  form.followerSearchEntities?.filter(one => standsFor(one, me)) ?? []

const isDraft = (form: BpmForm) => form.status === EFormStatus.draft
const lists: Record<EFormListType, (form: BpmForm, me: Person) => boolean> = {
  waiting: (form, me) => waitingFor(form, me.zeniId).length > 0,
  // The first action is the creator's own round, which `submit` confirms in their name. Without
  // the slice, sending a form would already list it as handled by its creator.
  handled: (form, { zeniId }) =>
    actionsOf(form)
      .slice(1)
      .some(({ confirmationInfo: info }) => info?.confirmedBy === zeniId || info?.rejectedBy === zeniId),
  created: (form, me) => form.createdBy === me.zeniId && !isDraft(form),
  followed: (form, me) => followedThrough(form, me).length > 0 && !isDraft(form),
  draft: (form, me) => form.createdBy === me.zeniId && isDraft(form),
}

const oversees = (form: BpmForm, me: Person) =>
  me.roles.includes('admin') || !!flows.find(form.flowId)?.flow.personInChargeIds?.includes(me.zeniId)
/**
 * A draft belongs to its creator alone: even an admin or the person in charge of the flow takes
 * part only once it has been sent.
 */
const takesPart = (form: BpmForm, me: Person) =>
  form.createdBy === me.zeniId ||
  (!isDraft(form) && (oversees(form, me) || actionsOf(form).some(action => confirmersOf(action).includes(me.zeniId))))

/** A form that this person may see. */
export function formFor(id: string, me: Person) {
  const stored = forms.find(id)
  if (!stored) throw new Refusal('Phiếu không tồn tại hoặc đã bị xoá.')
  // Following is enough to read a form but doesn't count as taking part, which is why
  // `changeFollowers` asks `takesPart` again.
  if (!takesPart(stored.form, me) && !lists.followed(stored.form, me))
    throw new Refusal('Bạn không có quyền xem phiếu này.')
  return stored
}

/** A form as the service hands it out. */
export const whole = (form: BpmForm, me: Person): BpmForm => ({
  ...form,
  ...copiesOf(form.sections!),
  hasFormPermission: oversees(form, me),
  systemSetting,
})

/**
 * Takes the heavy parts off for a list row. The names are unpacked only to keep them out of `row`;
 * the stored form keeps them.
 */
function listed(form: BpmForm): ListedForm {
  const { sections, process, permission, allControls, costControl, usedBy, usedByGroupByLevel, guideline, ...row } =
    form
  return row
}

/** What a creator sent, on top of their draft or of a blank form. It isn't stored yet. */
export function written(sent: BpmForm, me: Person): StoredForm {
  const flow = flows.find(sent.flowId)?.flow
  // An unknown flow has no status here, so it is refused like an inactive one.
  if (flow?.status !== EFlowStatus.active) throw new Refusal('Bạn không thể tạo phiếu của quy trình này.')
  // A sent id must lead to a form that this person may see, and the next check refuses it unless
  // that form is still a draft.
  const draft = sent.id ? formFor(sent.id, me).form : undefined
  if (draft && !isDraft(draft)) throw new Refusal('Phiếu này đã được gửi.')
  // Starts again from the flow as it is now, so a saved draft takes over its current process and
  // settings. A draft keeps its id and creation time; without one, the undefined id lets
  // `blankForm` make a new one.
  const stored = blankForm(flow.id, me.zeniId, String(draft?.createdAt ?? now()), draft?.id)
  // Only these fields are taken from the request. Status, process, permissions and creator come
  // from the blank form, whatever was sent.
  const { sections, description = '', departmentInCharge, followerSearchEntities = [], structureVersion } = sent
  const changed = { updatedAt: now(), updatedBy: me.zeniId, structureVersion }
  Object.assign(stored.form, { sections, description, departmentInCharge, followerSearchEntities, ...changed })
  return stored
}

/** In place of its draft, at the top of the lists. */
export function keep(stored: StoredForm) {
  forms.remove(stored.id)
  return forms.add(stored)
}

answer(operations.getFormList)((asked, me) => {
  const { kind, followerFilter, createdAtFrom: from, createdAtTo: to } = asked
  // `hasOwn` also turns away inherited names such as "toString", which a plain lookup would find.
  if (!Object.hasOwn(lists, kind)) throw new Refusal('Không có danh sách này.')
  const isDirect = Number(followerFilter) === EFollowerFilter.direct
  // A form has to pass all the conditions. The creation times are compared as text, which follows
  // the order of time only while both sides are written in the same ISO format.
  const found = forms
    .all()
    .map(({ form }) => form)
    .filter(
      form =>
        lists[kind as EFormListType](form, me) &&
        searchASCII(`${form.code ?? ''} ${form.flowTitle} ${form.description}`, asked.query?.trim()) &&
        isAmong(asked.flowIds, form.flowId) &&
        isAmong(asked.personInCharges, form.personInCharge?.zeniId) &&
        isAmong(asked.departmentInCharges, form.departmentInCharge?.departmentId) &&
        isAmong(asked.currentActionIds, ...form.currentActions!.map(({ id }) => id)) &&
        isAmong(asked.actionStatusIds, ...form.currentActions!.map(({ status }) => status)) &&
        (!from || String(form.createdAt) >= from) &&
        (!to || String(form.createdAt) <= to) &&
        (!followerFilter ||
          followedThrough(form, me).some(({ type }) => (type === ESearchEntityType.user) === isDirect)),
    )
  const page = Number(asked.page) || 1
  // Without a page the caller gets up to 500 rows at once; with a page but no size, 20.
  const page_size = Number(asked.page_size) || (asked.page ? 20 : 500)
  const { data, totalCount } = pageOf(found, { page, page_size }).data
  // With 42 forms found and 20 to a page there are 3 pages: page 2 has a next one, page 3 hasn't.
  // On page 1 `prevPage` is 0.
  const totalPage = Math.ceil(totalCount / page_size)
  return { data: { data: data.map(listed), totalCount, totalPage, hasNextPage: page < totalPage, prevPage: page - 1 } }
})

answer(operations.getFormDetail)(({ id }, me) => ({ data: whole(formFor(id, me).form, me) }))
// `written` runs before `keep`, so a refusal leaves the earlier draft in place.
answer(operations.saveFormDraft)(({ form }, me) => ({ data: whole(keep(written(form, me)).form, me) }))
answer(operations.deleteForm)(({ formId }, me) => {
  // Since only its creator can see a draft, getting past both checks means that the creator is
  // asking.
  if (!isDraft(formFor(formId, me).form)) throw new Refusal('Chỉ xoá được bản nháp.')
  forms.remove(formId)
  return { data: true }
})

/**
 * Identifies a follower by type and id, as in "department 211", so that a name or other detail
 * that differs doesn't make two followers of one.
 */
const keyOf = ({ type, zeniId, departmentId, jobtitleId }: FollowerEntity) =>
  `${type} ${zeniId ?? departmentId ?? jobtitleId}`

/** Whoever only follows a form can't change who else does. */
function changeFollowers(formId: string, me: Person, change: (followers: FollowerEntity[]) => FollowerEntity[]) {
  const { form } = formFor(formId, me)
  if (!takesPart(form, me)) throw new Refusal('Bạn không có quyền thay đổi người theo dõi phiếu này.')
  form.followerSearchEntities = change(form.followerSearchEntities ?? [])
  return { data: true }
}

// For a duplicate key the Map keeps the first place but the last value, so adding a follower again
// refreshes the entry where it stands.
answer(operations.addEntityFollower)(({ formId, entities }, me) =>
  changeFollowers(formId, me, followers => [
    ...new Map([...followers, ...entities].map(one => [keyOf(one), one])).values(),
  ]),
)
answer(operations.deleteEntityFollower)(({ formId, entity }, me) =>
  changeFollowers(formId, me, followers => followers.filter(one => keyOf(one) !== keyOf(entity))),
)
