/*
 * Draws the sections of a form and mounts their controls step by step, so that a long form appears
 * early. The number of controls allowed starts small and grows in transitions up to Infinity,
 * while the folded sections are kept by id. Through the ref a caller hands in a validation error,
 * which unfolds the section, lifts the limit and marks the control that is sought. The mark is a
 * ScrollHere in front of that control, which scrolls once it is mounted and then has itself
 * removed.
 */
import {
  Fragment,
  memo,
  type Ref,
  type RefObject,
  startTransition,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { type ScrollViewInstance, View, type ViewInstance } from 'react-native'
import { toggled } from '@/core/toggled'
import { commonStyle } from '@/kit/tokens'
import { EControlType } from '@/services/tavro/enums'
import type { FormValidationError } from '@/services/tavro/form'
import { cellsOf, sectionsOf } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { isSectionShown } from '../engine/useForm'
import { ControlTable } from '../tables/ControlTable'
import { openTableEditor } from '../tables/openTable'
import { ItemLine } from './ItemLine'
import { ItemSection } from './ItemSection'

type Place = Pick<FormValidationError, 'controlId' | 'tableId' | 'lineId'>
export type FormSectionsHandle = { focusErrorControl: (error: Place) => void }

type FormSectionsProps = {
  session: FormSession
  ref?: Ref<FormSectionsHandle>
  /** Of the page that the sections stand in. */
  scrollRef?: RefObject<ScrollViewInstance | null>
}

/** So many controls come into sight at first; the others follow in batches that a key or a tap can get between. */
const firstCounts = { detail: 4, creating: 8 }
const batch = 24

/**
 * Each batch and each fold draws all sections again. A table whose session and id stay the same is
 * left out of that.
 */
const Table = memo(ControlTable)

/** All sections of a form, for handling it and for writing it. */
export function FormSections({ session, ref, scrollRef }: FormSectionsProps) {
  const [count, setCount] = useState<number>(firstCounts[session.variant])
  const [folded, setFolded] = useState<string[]>([])
  const [sought, setSought] = useState<string>()

  // Each section notes how many controls of shown sections come before it. Sections of 3, 5 and 4
  // controls start at 0, 3 and 8. A hidden section adds nothing, so it uses up none of the limit.
  let total = 0
  const sections = sectionsOf(session.form).map(section => {
    const cells = cellsOf(section)
    const start = total
    if (isSectionShown(session, section)) total += cells.length
    return { section, cells, start }
  })
  useEffect(() => {
    // Each new count runs the effect again until Infinity ends it. With 60 controls on a form
    // being handled, the count goes 4, 28, 52 and then Infinity, because 52 + 24 is no longer
    // below 60.
    if (count < Infinity) startTransition(() => setCount(old => (old + batch < total ? old + batch : Infinity)))
  }, [count])

  // Without a dependency list the handle is made anew on each draw, so it searches the sections as
  // they were last drawn.
  useImperativeHandle(ref, () => ({
    focusErrorControl(error) {
      // For an error inside a table the table itself is sought, since it is the table that stands
      // among the cells of a section.
      const id = error.tableId || error.controlId
      const home = sections.find(({ cells }) => cells.some(cell => cell.id === id))
      if (!home) return
      setFolded(old => old.filter(other => other !== home.section.id))
      // A control beyond the current count isn't mounted, and neither is one in a folded section.
      // Without both steps ScrollHere would have no place to stand.
      setCount(Infinity)
      setSought(id)
      if (error.tableId) openTableEditor(session, error.tableId, error as FormValidationError)
    },
  }))

  return (
    <View style={commonStyle.apart}>
      {sections.map(
        ({ section, cells, start }) =>
          start < count && (
            <ItemSection
              key={section.id}
              session={session}
              id={section.id}
              isExpanded={!folded.includes(section.id)}
              onToggle={() => setFolded(old => toggled(old, section.id))}
            >
              {cells.slice(0, count - start).map(({ id, type }, index) => (
                <Fragment key={id}>
                  {id === sought && <ScrollHere scrollRef={scrollRef} onDone={() => setSought(undefined)} />}
                  {type === EControlType.table ? (
                    <Table session={session} id={id} />
                  ) : (
                    <ItemLine session={session} id={id} isLast={index === cells.length - 1} />
                  )}
                </Fragment>
              ))}
            </ItemSection>
          ),
      )}
    </View>
  )
}

/** Takes no room, and brings its place into sight. So no line has to report where it stands. */
function ScrollHere({ scrollRef, onDone }: Pick<FormSectionsProps, 'scrollRef'> & { onDone: () => void }) {
  const mark = useRef<ViewInstance>(null)
  // Runs once per mark. Each way out calls onDone, also when there is no page or the measuring
  // fails, because only that clears the sought id and lets the same control be sought again later.
  useEffect(() => {
    const page = scrollRef?.current
    const content = page?.getInnerViewRef?.()
    if (!page || !content) return onDone()
    // Leaves 60 above the control: one at 500 scrolls the page to 440, and one at 30 scrolls it to
    // 0 and not below.
    const scroll = (_: number, y: number) => {
      page.scrollTo({ y: Math.max(0, y - 60), animated: true })
      onDone()
    }
    mark.current?.measureLayout(content, scroll, onDone)
  }, [])
  // An empty view may be flattened away on Android, and then there would be nothing to measure.
  // collapsable={false} keeps it.
  return <View ref={mark} collapsable={false} />
}
