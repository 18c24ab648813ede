/*
 * Shows the two sheets in which a single answer of a ticket is changed: FieldSheet picks from
 * options, TextSheet takes typed text. Neither stores the answer itself; the new value goes to the
 * parent through onChoose, and the parent's draft comes back as answer. Text that was not
 * confirmed lives in TextSheet alone, so that sheet has to stay mounted while it is closed.
 */
import { useState } from 'react'
import { searchASCII } from '@/core/text/foldText'
import { Button } from '@/kit/buttons/Button'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LongText } from '@/record/page/AnswerFields'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import type { FieldOption } from '../shared/answers'
import { ModalGuild } from '../shared/pickers/ModalGuild'
import type { HandlingManner } from './manners'

type Props = {
  isOpen: boolean
  onClose: () => void
  field: TicketFormField | undefined
  answer: string
  onChoose: (option: FieldOption) => void
}

/** The options that a field offers after the answers before it. */
export function FieldSheet(props: Props & { options: FieldOption[]; manner: HandlingManner }) {
  const { field, answer, options, manner, ...sheet } = props
  const [query, setQuery] = useState('')
  const [isGuiding, setIsGuiding] = useState(false)
  // The value doubles as the id, which is what chosen is matched by. An option without a label
  // shows its value instead.
  const items = options.map(option => ({ ...option, id: option.value, name: option.label ?? option.value }))
  return (
    <ChoiceSheet
      {...sheet}
      title={field?.title || 'Nhóm yêu cầu'}
      items={items.filter(({ name }) => searchASCII(name, query))}
      chosen={{ id: answer }}
      onSearch={manner.hasSearch ? setQuery : undefined}
      searchPause={0}
      emptyText={items.length ? undefined : 'Chưa có lựa chọn nào. Vui lòng chọn mục trước đó.'}
    >
      {manner.hasGuide && !!field?.description && (
        <>
          <Button
            text="Xem hướng dẫn"
            hierarchy="link-color"
            size="32"
            LeftAccessory={() => <SvgCP.iconGuild />}
            onPress={() => setIsGuiding(true)}
          />
          <ModalGuild visible={isGuiding} close={() => setIsGuiding(false)} description={field.description} />
        </>
      )}
    </ChoiceSheet>
  )
}

/** The answer of a field that is typed. A tap outside keeps what was typed for each, and leaving the page asks about it. */
export function TextSheet({ field, answer, onChoose, ...sheet }: Props) {
  // Keyed by field id, so one sheet serves several fields. An entry exists just for text that
  // differed from its answer when typed, which makes an empty record mean that there is nothing to
  // ask about.
  const [typed, setTyped] = useState<Record<string, string>>({})
  const id = field?.id ?? ''
  const text = typed[id] ?? answer
  // Typing the answer back removes the entry: with the answer "a", "ab" is kept and a following
  // "a" drops it.
  const type = (next: string) =>
    setTyped(({ [id]: _, ...others }) => (next === answer ? others : { ...others, [id]: next }))
  return (
    <>
      <AskBeforeLeaving when={Object.keys(typed).length > 0} />
      <ConfirmSheet
        {...sheet}
        title={field?.title || 'Nhóm yêu cầu'}
        confirmText="Xác nhận"
        onCancel={() => type(answer)}
        onConfirm={() => {
          // Unchanged text is not reported. The call after it drops the entry, just as cancelling
          // does.
          if (text !== answer) onChoose({ value: text.trim() })
          type(answer)
        }}
      >
        <LongText
          autoFocus
          placeholder="Nhập nội dung"
          value={text}
          onChangeText={type}
          style={{ minHeight: 70, maxHeight: 120 }}
        />
      </ConfirmSheet>
    </>
  )
}
