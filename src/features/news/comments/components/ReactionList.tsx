/*
 * Shows in a sheet who reacted, with chips that narrow the people to one reaction. The counts on
 * the chips and the rows below come from the same filter over `users`, so they agree. The choice
 * lives in `People`, inside the sheet, and the caller only opens and closes it.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Chip } from '@/kit/labels/Chip'
import { RowList } from '@/kit/lists/RowList'
import { PersonRow } from '@/kit/people/PersonRow'
import { Sheet } from '@/kit/sheets/Sheet'
import { dimensions } from '@/kit/tokens'
import { isReaction, type Reactor, reactionLabels, reactionNames } from '@/record/comments/core/reactions'
import { StillIcon } from '@/record/comments/core/StillIcon'

type ReactionListProps = { isOpen: boolean; onClose: () => void; users: Reactor[] }

/** Who reacted: everybody, or those of one reaction. */
export const ReactionList = ({ isOpen, onClose, users }: ReactionListProps) => (
  <Sheet isOpen={isOpen} onClose={onClose} title="Người bày tỏ cảm xúc" height={dimensions.height * 0.6} pull="top">
    <People users={users} />
  </Sheet>
)

function People({ users }: Pick<ReactionListProps, 'users'>) {
  // Undefined stands for everybody, which is also the value of the first chip, so that one is
  // active at the start.
  const [chosen, setChosen] = useState<string>()
  // Without a name everybody passes, also people whose type isn't a known reaction. Those get a
  // row without an icon and no chip: two likes and one unknown type give 3 on the first chip and 2
  // on the second.
  const having = (name?: string) => users.filter(({ type }) => !name || type === name)
  // The chips follow the order of `reactionNames`. `key={chosen}` mounts a new list for each
  // choice, so no scroll position carries over.
  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.chips}
      >
        {[undefined, ...reactionNames.filter(name => having(name).length)].map(name => (
          <Chip
            key={name ?? 'all'}
            state={name === chosen ? 'active' : 'default'}
            prefix={name && <Icon name={name} size={16} />}
            text={`${name ? reactionLabels[name] : 'Tất cả'} ${having(name).length}`}
            onPress={() => setChosen(name)}
          />
        ))}
      </ScrollView>
      <RowList
        key={chosen}
        rows={having(chosen)}
        keyOf={({ id }) => id}
        footer={<View style={styles.end} />}
        renderRow={({ id, name, type, jobtitleName }) => (
          <PersonRow zeniId={id} name={name} text={jobtitleName}>
            {isReaction(type) && <StillIcon name={type} size={24} />}
          </PersonRow>
        )}
      />
    </>
  )
}

/**
 * A ScrollView grows and shrinks by default; both are off so that the chips keep their own height
 * above the list.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  end: { height: 16 },
})
