import type { LabelChanges, MailInfo, MailLabel } from '@/services/ic/mail'

const has = (labels: MailLabel[] | null | undefined, { id }: MailLabel) => !!labels?.some(one => one.id === id)

/** The labels that every one of the mails carries. */
export const sharedLabels = (infos: Pick<MailInfo, 'internalLabel'>[]) =>
  (infos[0]?.internalLabel ?? []).filter(label => infos.every(info => has(info.internalLabel, label)))

/** Only a label that all the mails had can be taken off. */
export const labelChanges = (shared: MailLabel[], ticked: MailLabel[]): LabelChanges => ({
  labelAdd: ticked.map(({ id }) => id),
  labelDelete: shared.filter(label => !has(ticked, label)).map(({ id }) => id),
})

export const relabelled = (
  labels: MailLabel[] | null | undefined,
  ticked: MailLabel[],
  { labelDelete }: LabelChanges,
) => [...(labels ?? []), ...ticked.filter(label => !has(labels, label))].filter(({ id }) => !labelDelete.includes(id))
