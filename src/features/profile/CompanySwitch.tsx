/*
 * Leads from a link through a list of companies to a question, and switches only once that is
 * confirmed. Choosing merely stores the id; the question waits for the list's `onClosed`, so the
 * two sheets are never open together.
 */
import { useState } from 'react'
import { Pressable } from '@/kit/buttons/Pressable'
import { CompanySheet, switchTo } from '@/kit/people/CompanySheet'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'

/** The link to a person's other companies. Its question comes up once its list has gone. */
export function CompanySwitch() {
  const [sheet, setSheet] = useState<'list' | 'question'>()
  // It is compared with undefined, so even a falsy id would lead on to the question.
  const [chosenId, setChosenId] = useState<Id>()
  // The id has to go too: if it stayed, closing the list next time without a choice would bring
  // the question up again.
  const forget = () => {
    setSheet(undefined)
    setChosenId(undefined)
  }
  return (
    <>
      <Pressable onPress={() => setSheet('list')} style={{ paddingVertical: 12, marginBottom: -8 }}>
        <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text="Chuyển công ty" />
      </Pressable>
      <CompanySheet
        isOpen={sheet === 'list'}
        onChoose={({ id }) => setChosenId(id)}
        onClose={() => setSheet(undefined)}
        onClosed={() => chosenId !== undefined && setSheet('question')}
      />
      <ConfirmSheet
        isOpen={sheet === 'question'}
        onClose={forget}
        title="Xác nhận thay đổi"
        text="Khi thay đổi công ty, dữ liệu sẽ được cập nhật theo công ty mới. Bạn có chắc chắn muốn thay đổi công ty?"
        confirmText="Xác nhận"
        onConfirm={() => switchTo(chosenId!)}
      />
    </>
  )
}
