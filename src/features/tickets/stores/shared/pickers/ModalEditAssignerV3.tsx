/*
 * Shows a sheet in which one person is picked from candidates that the caller has already loaded.
 * The sheet hands its props on to the inner list, whose only state is the search text. A tap runs
 * from the row through `choose` to the caller's `onChoose`; the mark on a row follows `chosenId`,
 * so it moves only when the caller passes a new one.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { searchASCII } from '@/core/text/foldText'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Sheet } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { dimensions } from '@/kit/tokens'
import type { Candidate } from '../records'
import { ItemUser } from './ItemUser'

type Props = {
  isOpen: boolean
  onClose: () => void
  candidates: Candidate[]
  chosenId?: number | null
  onChoose: (candidate: Candidate) => void
  /** Short rows, and no search. */
  isBrief?: boolean
}

/** Chooses a ticket's handler, and closes with the choice. */
export const ModalEditAssignerV3 = (props: Props) => (
  <Sheet
    isOpen={props.isOpen}
    onClose={props.onClose}
    title="Người phụ trách"
    height={props.isBrief ? undefined : dimensions.windowHeight * 0.75}
  >
    <Candidates {...props} />
  </Sheet>
)

function Candidates({ candidates, chosenId, onChoose, onClose, isBrief }: Props) {
  const [query, setQuery] = useState('')
  // `join` writes null and undefined as empty text, so a candidate without a title is still
  // searchable by name and never matches the word "undefined".
  const found = candidates.filter(({ fullName, user_Hr_Id, userId, jobtitleName }) =>
    searchASCII([fullName, user_Hr_Id ?? userId, jobtitleName].join(' '), query),
  )
  const choose = (candidate: Candidate) => {
    onChoose(candidate)
    // Closes without waiting for `onChoose`, so a caller that saves in the background has to
    // report a failure itself.
    onClose()
  }
  return (
    <>
      {!isBrief && <SearchBox value={query} onSearch={setQuery} pause={0} />}
      {found.length ? (
        <ScrollView role="radiogroup" keyboardShouldPersistTaps="handled">
          {found.map(item => (
            <ItemUser
              key={item.zeniId}
              item={item}
              isChosen={isSameId(item.zeniId, chosenId)}
              isBrief={isBrief}
              checkUser={choose}
            />
          ))}
        </ScrollView>
      ) : (
        <StateView title="Không tìm thấy người phụ trách" />
      )}
    </>
  )
}
