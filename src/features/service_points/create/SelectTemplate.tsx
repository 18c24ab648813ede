/*
 * Offers the templates handed over in the params, narrowed by kind and by the typed name, and
 * returns the tapped one to the scoring form. Nothing is loaded here. Choosing a different
 * template also clears the employee, whereas tapping the marked one again leaves the employee as
 * it was.
 */
import { useState } from 'react'
import { searchASCII } from '@/core/text/foldText'
import { returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { asList, PickPage } from './PickPage'

/** By which template is scored. */
export default function SelectTemplate({ route: { params } }: ScreenProps<'SelectTemplate'>) {
  const { template: chosen, typeApplyTo, dataTemplate = [] } = params
  const [query, setQuery] = useState('')
  const offered = dataTemplate.filter(one => one.typeApplyTo === typeApplyTo && searchASCII(one.name, query))
  return (
    <PickPage
      title="Mẫu chấm điểm"
      list={asList(offered)}
      query={query}
      onSearch={setQuery}
      emptyText="Không có mẫu chấm điểm nào"
      keyOf={({ id }) => id}
      chosen={chosen?.id}
      rowOf={({ name }) => ({ title: name })}
      // Each template has its own employees.
      onChoose={template =>
        returnTo('CreatePointScreen', { template, ...(template.id !== chosen?.id && { employee: undefined }) })
      }
    />
  )
}
