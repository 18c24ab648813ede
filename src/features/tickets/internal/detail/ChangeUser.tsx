/*
 * A sheet for picking one member of the request's handling department and giving the request to
 * them. The outer component supplies only the sheet; the inner one loads the members page by page
 * and holds the choice. The choice stays local until the button hands it to onChoose, and the
 * sheet closes only if that resolves to something truthy, so after a failure the choice is still
 * there.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { useAction } from '@/core/load/useAction'
import { usePagedList } from '@/core/load/usePagedList'
import { Button } from '@/kit/buttons/Button'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { PagedList } from '@/kit/lists/PagedList'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { dimensions } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { KnownRequest } from '../shared/requestRow'

/**
 * onChoose is the whole action and not just a function: the button calls it and also reads its
 * isBusy.
 */
type ChangeUserProps = {
  isOpen: boolean
  onClose: () => void
  request: KnownRequest
  onChoose: ReturnType<typeof useAction<[zeniId: number], object>>
}

/** Gives a request to somebody of its handling department. */
export const ChangeUser = (props: ChangeUserProps) => (
  <Sheet isOpen={props.isOpen} onClose={props.onClose} title="Chọn người xử lý" height={dimensions.windowHeight * 0.7}>
    <Members {...props} />
  </Sheet>
)

function Members({ request, onChoose, onClose }: ChangeUserProps) {
  // The fallback keeps the filter a number when the request has no handling department.
  const departmentId = request.departmentHandling?.department_Id ?? 0
  const members = usePagedList(page => VelmoraHr.getListCompanystructure(page, [{ departmentId }]), [departmentId])
  const handler = request.handler?.user_Id
  // Starts with the present handler, whose row is therefore marked at first. With handler 7 the
  // button stays disabled until somebody else, say 9, is chosen, and choosing 7 again disables it.
  // The initial value is read on mount only, so a handler that changes later doesn't move the
  // choice.
  const [chosen, setChosen] = useState(handler)
  return (
    <>
      <View role="radiogroup" aria-label="Người xử lý" style={styles.list}>
        <PagedList
          list={members}
          emptyIcon="users"
          emptyText="Bộ phận này chưa có nhân viên"
          renderItem={({ zeniId, fullName, mainPosition }) =>
            // Staff without an account can't be given anything.
            zeniId ? (
              <ChoiceRow
                type="radio"
                item={{ id: zeniId, name: fullName, description: mainPosition?.jobtitleName }}
                isChosen={zeniId === chosen}
                onPress={() => setChosen(zeniId)}
              />
            ) : null
          }
        />
      </View>
      <SheetFooter>
        <Button
          text="Giao xử lý"
          disabled={!chosen || chosen === handler}
          isLoading={onChoose.isBusy}
          onPress={async () => (await onChoose(chosen!)) && onClose()}
        />
      </SheetFooter>
    </>
  )
}

/**
 * The list takes the height that the footer leaves in the sheet.
 */
const styles = StyleSheet.create({ list: { flex: 1 } })
