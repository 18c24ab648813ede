/*
 * Lets the user pick a resource in a sheet without touching the calendars until it is confirmed.
 * The sheet takes the types from a load and hands them to Choice, which keeps the shown type and
 * the picked resource in its own state. The button then passes the pick to onChoose and closes the
 * sheet. Closing it any other way calls onClose alone, so the caller keeps what it had.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import type { Load } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { Chip } from '@/kit/labels/Chip'
import { Strip } from '@/kit/page/Strip'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import type { Resource, ResourceType } from '@/services/ic/booking'
import { noResources, typeOf } from './resources'

type ChoiceProps = {
  types: ResourceType[]
  chosen?: Resource
  onChoose: (resource: Resource) => void
  onClose: () => void
}

/**
 * The types are left out of the props because they come from the load, once it has a value.
 */
type ResourceSheetProps = Omit<ChoiceProps, 'types'> & { isOpen: boolean; load: Load<{ types: ResourceType[] }> }

/** Chooses whose bookings the calendars show: first the type, then one of its resources. */
export const Bt_Sheet_Main = ({ isOpen, load, ...props }: ResourceSheetProps) => (
  <Sheet isOpen={isOpen} onClose={props.onClose} title="Chọn tài nguyên">
    <LoadView load={load}>{({ types }) => <Choice {...props} types={types} />}</LoadView>
  </Sheet>
)

function Choice({ types, chosen, onChoose, onClose }: ChoiceProps) {
  // Starts at the type that holds the chosen resource, else at the first one. With no types at all
  // this is undefined, which the next lines allow for.
  const [type, setType] = useState(typeOf(types, chosen?.id) ?? types[0])
  // A draft of the choice. Going to another type leaves it as it is, so the button stays enabled
  // while the list shows other resources.
  const [picked, setPicked] = useState(chosen)
  const resources = type?.resources ?? []
  return (
    <>
      <View>
        <Strip contentContainerStyle={styles.types}>
          {types.map(one => (
            <Chip
              key={one.id}
              text={one.name}
              longest={40}
              state={one === type ? 'active' : 'default'}
              onPress={() => setType(one)}
            />
          ))}
        </Strip>
      </View>
      {!resources.length && <StateView title={noResources} />}
      <ScrollView role="radiogroup">
        {resources.map((resource, index) => (
          <ChoiceRow
            key={resource.id}
            item={resource}
            type="radio"
            isChosen={!!picked && isSameId(picked.id, resource.id)}
            isLast={index === resources.length - 1}
            onPress={() => setPicked(resource)}
          />
        ))}
      </ScrollView>
      <SheetFooter>
        <Button
          text="Xem lịch"
          disabled={!picked}
          onPress={() => {
            // The button is disabled without a pick, which is what makes the assertion hold.
            onChoose(picked!)
            onClose()
          }}
        />
      </SheetFooter>
    </>
  )
}

const styles = StyleSheet.create({ types: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 } })
