import { type ReactNode, useRef } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { CreateTaskContent, type FieldsProps, useUpload } from './CreateTaskContent'
import type { PeopleChoices } from './PeopleRows'

type NewTaskPageProps = FieldsProps &
  PeopleChoices & {
    title: string
    backIcon?: 'x_close'
    right?: ReactNode
    /** Something would be lost by leaving. */
    isChanged: boolean
    submit: { text: string; isLoading: boolean; onPress: () => void }
    children?: ReactNode
  }

/** A task that the service doesn't have yet, with the button that ends the work on it. */
export function NewTaskPage({ title, backIcon, right, isChanged, submit, children, ...content }: NewTaskPageProps) {
  const upload = useUpload(content.onChange, 'last')
  const scrollRef = useRef<ScrollViewInstance>(null)
  return (
    <Screen
      title={title}
      backIcon={backIcon}
      right={right}
      scrolls
      scrollRef={scrollRef}
      footer={<Button {...submit} disabled={!content.form.name.trim() || upload.isBusy} />}
    >
      <CreateTaskContent {...content} upload={upload} scrollRef={scrollRef} />
      {children}
      <AskBeforeLeaving when={isChanged} cancelText="Huỷ" />
    </Screen>
  )
}
