import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { EFilterComment } from './core/filter'
import { ESortComment, type Thread } from './useComments'

const sorts = [
  { id: ESortComment.newest, title: 'Mới nhất' },
  { id: ESortComment.oldest, title: 'Cũ nhất' },
]
export const dataOptionFilter = [
  { id: EFilterComment.shortList, title: 'Bình luận liên quan' },
  { id: EFilterComment.fullList, title: 'Tất cả bình luận' },
]

/** Which comments are listed, and from which end. */
export const ThreadChoices = ({ thread }: { thread: Thread }) => (
  <View style={styles.row}>
    <Chooser title="Bộ lọc" options={dataOptionFilter} value={thread.setting.filter} onChange={thread.setFilter} />
    <Chooser title="Sắp xếp bình luận" options={sorts} value={thread.sort} onChange={thread.setSort} />
  </View>
)

type ChooserProps<Id> = {
  title: string
  options: { id: Id; title: string }[]
  value: unknown
  onChange: (id: Id) => void
}

function Chooser<Id extends string | number>({ title, options, value, onChange }: ChooserProps<Id>) {
  const [isOpen, setIsOpen] = useState(false)
  const items = options.map(({ id, title: name }) => ({ id, name }))
  const chosen = items.find(({ id }) => id === value)
  return (
    <>
      <Pressable aria-label={`${title}: ${chosen?.name}`} onPress={() => setIsOpen(true)} style={styles.button}>
        <Text color={colors.text.secondary} text={chosen?.name} />
        <Icon name="chevron_down" size={16} color={colors.text.tertiary} />
      </Pressable>
      <ChoiceSheet
        title={title}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        items={items}
        chosen={chosen}
        onChoose={({ id }) => onChange(id)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.flexRowCenterBetween, flexWrap: 'wrap', columnGap: 12 },
  button: { ...commonStyle.rowCenter, gap: 4, minHeight: 36 },
})
