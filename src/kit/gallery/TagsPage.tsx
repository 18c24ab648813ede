/*
 * Shows tags in their colours, a sheet for picking and creating tags, and the empty-state
 * pictures. `TagTS` previews one status colour beside matching sample code. `TagSheet` keeps both
 * the known tags and the chosen ones, passes them to the sheet and takes changes back through
 * callbacks. Nothing is stored beyond the component's state.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { BottomSheetTags } from '@/published/kit/labels/BottomSheetTags'
import { Button } from '../buttons/Button'
import { Illustrations } from '../icons/Illustrations'
import { Tag, type TagColor, tagColors } from '../labels/Tag'
import { Screen } from '../page/Screen'
import type { SheetHandle } from '../sheets/useSheetHandle'
import { NoData } from '../states/NoData'
import { Choices } from './examples/switches'
import { PreviewCode, Section, ViewContent } from './parts'

const statusColors = ['neutral', 'inProcess', 'negative', 'positive', 'new', 'noticed'] as const
/**
 * Drops the first six keys by position, not by name, so it relies on `tagColors` listing the
 * status colours first. Keep the two orders in step when adding a colour.
 */
const labelColors = (Object.keys(tagColors) as TagColor[]).slice(statusColors.length)

export function TagTS() {
  const [color, setColor] = useState<(typeof statusColors)[number]>('neutral')
  return (
    <View>
      <Choices title="Color" values={statusColors} value={color} onChange={setColor} />
      <ViewContent title="Preview">
        <Tag text={color} color={color} />
      </ViewContent>
      <PreviewCode codeString={`import { Tag } from '../labels/Tag'\n\n<Tag text="${color}" color="${color}" />`} />
    </View>
  )
}

function TagSheet() {
  const sheet = useRef<SheetHandle>(null)
  // The casts widen `color` to `TagColor`; otherwise a created tag of another colour might not fit
  // the state's type.
  const [tags, setTags] = useState([
    { id: 1, name: 'Gấp', color: 'Red' as TagColor },
    { id: 2, name: 'Hợp đồng', color: 'Blue' as TagColor },
  ])
  // Starts with the second tag chosen, so the button first reads "Nhãn: Hợp đồng".
  const [chosen, setChosen] = useState(tags.slice(1))
  return (
    <>
      <Button
        text={`Nhãn: ${chosen.map(({ name }) => name).join(', ')}`}
        hierarchy="secondary-gray"
        onPress={() => sheet.current?.onShow()}
      />
      <BottomSheetTags
        ref={sheet}
        data={tags}
        selectedTemps={chosen}
        multiple
        isCreateTag
        onPutTags={setChosen}
        onCreateTag={(name, color, onSuccess, onError) => {
          // Names are compared exactly, so "gấp" is accepted beside "Gấp". Returning here keeps a
          // duplicate from being added and from also reporting success.
          if (tags.some(tag => tag.name === name)) return onError('Nhãn này đã có.')
          // The next id is the length plus one, so the third tag gets 3. This stays unique because
          // tags are added here but never removed.
          setTags([...tags, { id: tags.length + 1, name, color }])
          onSuccess()
        }}
      />
    </>
  )
}

/**
 * The name "unknown" is appended to the illustration names to show `NoData` with an icon name from
 * outside that list.
 */
export default function TagsPage() {
  return (
    <Screen title="Nhãn và trang trống" scrolls isWhite>
      <Section title="Tag" isWide>
        <TagTS />
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 }}>
          {labelColors.map(color => (
            <Tag key={color} type="custom" text={color} color={color} />
          ))}
          <Tag type="custom" color="Blue" text="Kỹ thuật phần mềm và dữ liệu" />
        </View>
      </Section>
      <Section title="TagPicker, BottomSheetTags">
        <TagSheet />
      </Section>
      <Section title="NoData">
        {[...Object.keys(Illustrations), 'unknown'].map(name => (
          <NoData key={name} icon={name} content={name} containerStyle={{ paddingVertical: 12 }} />
        ))}
      </Section>
    </Screen>
  )
}
