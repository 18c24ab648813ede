import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { type Ballot, nameOf, newBallot } from './ballots'

type BallotListProps = { ballots: Ballot[]; onChange: (change: (ballots: Ballot[]) => Ballot[]) => void }

/** The polls and questions that go with a new thread. */
export function BallotList({ ballots, onChange }: BallotListProps) {
  const add = (kind: Ballot['kind']) =>
    open('ThreadBallot', { ballot: newBallot(kind), onDone: written => onChange(old => [...old, written]) })
  const edit = (ballot: Ballot) =>
    open('ThreadBallot', {
      ballot,
      onDone: written => onChange(old => old.map(one => (one === ballot ? written : one))),
    })
  return (
    <View style={styles.list}>
      {ballots.map((ballot, place) => (
        <View key={place} style={styles.row}>
          <Pressable onPress={() => edit(ballot)} style={styles.ballot}>
            <Icon name={ballot.kind === 'poll' ? 'bar_chart' : 'help_circle'} size={20} color={colors.blue} />
            <Text numberOfLines={2} style={styles.wide} text={nameOf(ballot)} />
          </Pressable>
          <BarButton
            icon="x_close"
            aria-label={`Bỏ ${nameOf(ballot)}`}
            color={colors.text.tertiary}
            size={44}
            onPress={() => onChange(old => old.filter(one => one !== ballot))}
          />
        </View>
      ))}
      <View style={styles.buttons}>
        <Button text="Thêm bình chọn" {...small} onPress={() => add('poll')} />
        <Button text="Thêm bộ câu hỏi" {...small} onPress={() => add('quest')} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 8, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 },
  row: { ...commonStyle.rowCenter, borderRadius: 12, backgroundColor: colors.background.secondary },
  ballot: { ...commonStyle.rowCenter, flex: 1, gap: 8, minHeight: 44, paddingLeft: 12 },
  buttons: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1 },
})
const small = { size: '32', hierarchy: 'secondary-gray', style: styles.wide } as const
