import { useState } from 'react'
import { View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import type { MediaItem } from '@/kit/media/mediaItem'
import { LoadView } from '@/kit/states/LoadView'
import { finish } from '@/navigation/navigate'
import { LongText } from '@/record/page/AnswerFields'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { type Answer, answerTo, isChoice, newAnswers, withAnswer } from '../shared/answers'
import { completionFields, entriesOf } from '../shared/dependentFields'
import type { FormParams } from '../shared/records'
import { FormPage } from './FormPage'
import { FieldPlaceholders, Item, positionAt } from './Item'
import { Pictures } from './Pictures'
import { needsResultPicture, uploadPictures } from './requests'
import { PICTURE_MISSING } from './submitCheck'
import type { FormVariant } from './variants'

type FinishFormProps = { variant: FormVariant; ticket: CampaignTicket; onFinish: FormParams['onFinish'] }

/** Collects the result of a ticket. The handler's page saves it. */
export function FinishForm({ variant, ticket, onFinish }: FinishFormProps) {
  const needsPicture = useLoad(() => needsResultPicture(variant), [])
  const [note, setNote] = useState('')
  const [attachments, setAttachments] = useState<MediaItem[]>([])
  const [edited, setEdited] = useState<Answer[]>()
  const answers = edited ?? ticket.additionalInfo ?? []

  const given = () =>
    newAnswers(ticket.additionalInfo, answers).map(({ key, value }) =>
      value || answerTo(ticket.additionalInfo, key) ? { key, value } : { key, value, isPlace: true as const },
    )
  const updateTask = useAction(
    async () => ({
      isSaved: await onFinish?.({
        value: note.trim(),
        listUrl: await uploadPictures(attachments, true),
        ...(variant.hasExtraFields && { additionalInfo: given() }),
      }),
    }),
    ({ isSaved }) => isSaved && finish(),
  )
  const submit = () => (needsPicture.value && !attachments.length ? ToastShow('error', PICTURE_MISSING) : updateTask())

  return (
    <FormPage
      title="Hoàn tất xử lý"
      cancelQuestion={variant.cancelUpdateQuestion}
      hasEntries={!!(note || attachments.length || edited)}
      button={{ text: 'Hoàn tất', isLoading: updateTask.isBusy, disabled: needsPicture.isLoading, onPress: submit }}
    >
      <LongText label="Ghi chú" placeholder={variant.notePlaceholder} value={note} onChangeText={setNote} />
      {variant.hasExtraFields && <ExtraFields variant={variant} answers={answers} onChange={setEdited} />}
      <Pictures
        emptyText={variant.noPictureText}
        isRequired={needsPicture.value}
        value={attachments}
        onChange={setAttachments}
      />
    </FormPage>
  )
}

type ExtraFieldsProps = { variant: FormVariant; answers: Answer[]; onChange: (answers: Answer[]) => void }

function ExtraFields({ variant, answers, onChange }: ExtraFieldsProps) {
  const { type } = variant.profile
  const form = useLoad(() => rootOf(VelmoraTask.getFromCreate(type)), [type])
  return (
    <LoadView load={form} waiting={<FieldPlaceholders />}>
      {fields => {
        const rows = completionFields(fields, answers)
        return (
          rows.length > 0 && (
            <View>
              {rows.map(({ field, options, value }, place) => (
                <Item
                  key={field.id}
                  variant={variant}
                  item={field}
                  position={positionAt(place, rows.length)}
                  options={options}
                  value={isChoice(field) ? value : answerTo(answers, field.id)}
                  onAnswer={({ value }) => onChange(withAnswer(entriesOf(fields, answers), { key: field.id, value }))}
                />
              ))}
            </View>
          )
        )
      }}
    </LoadView>
  )
}
