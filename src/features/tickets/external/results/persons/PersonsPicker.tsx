import { useEffect } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { BarText } from '@/kit/page/BarText'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { Avatar } from '@/kit/people/Avatar'
import { Sheet } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { DepartmentHandling, ExternalTicket, ResponsiblePerson } from '@/services/tasks/external/records'
import type { Shown } from '../BlocksSheet'
import { ticketOf } from '../ticketOf'
import { type Candidate, candidatesOf } from './candidates'

type PickerProps = Shown & {
  data_props: DepartmentHandling
  /** Without it the picker asks for the ticket itself. */
  data_detail?: ExternalTicket
  completed_list: (list: ResponsiblePerson[]) => void
}

const title = 'Người chịu trách nhiệm'

/** Who answers for a department's case. Keep it mounted: the ticks outlast closing, and a save that fails. */
export default function PersonsPicker({ visible, close, data_props, data_detail, completed_list }: PickerProps) {
  const saved = data_props.responsiblePersons ?? []
  const [ticked, setTicked, latest] = useAhead(saved)
  useEffect(() => setTicked(saved), [JSON.stringify(saved)])
  const candidates = useLoad(async () => {
    const ticket = data_detail ?? dataOf(await ticketOf(data_props))
    return { data: await candidatesOf(data_props.departmentId, ticket.reflectorParcel?.reflectedAt) }
  }, [data_props.id])
  const rows = candidates.value?.rows ?? []
  const failure = candidates.failure ?? candidates.value?.failure

  const isTicked = ({ zeniId }: Candidate) => ticked.some(({ user_Id }) => isSameId(user_Id, zeniId))
  const seleItem = ({ zeniId, fullName }: Candidate) =>
    setTicked(
      toggled(latest.current, { user_Id: zeniId, user_Name: fullName ?? '' }, (one, other) =>
        isSameId(one.user_Id, other.user_Id),
      ),
    )
  return (
    <Sheet
      isOpen={visible}
      onClose={close}
      pull="top"
      height={dimensions.windowHeight}
      label={title}
      title={
        <TopBar
          left={<BackButton icon="x_close" onPress={close} />}
          title={title}
          right={<BarText text="Xong" onPress={() => completed_list(latest.current)} />}
        />
      }
    >
      {failure && rows.length > 0 && (
        <SectionMessage
          leftIcon="alert_triangle"
          info={failure.message}
          actions={[{ text: 'Thử lại', size: '32', onPress: candidates.reload }]}
          containerStyle={styles.failure}
        />
      )}
      <FlatList
        role="group"
        data={rows}
        extraData={ticked}
        keyExtractor={({ zeniId }) => String(zeniId)}
        initialNumToRender={14}
        renderItem={({ item }) => <Person {...item} isChosen={isTicked(item)} onPress={() => seleItem(item)} />}
        ListEmptyComponent={
          candidates.isLoading ? (
            <RowPlaceholders count={5} />
          ) : failure ? (
            <StateView failure={failure} onRetry={candidates.reload} />
          ) : (
            <StateView icon="users" title="Danh sách đang trống" />
          )
        }
      />
    </Sheet>
  )
}

type PersonProps = Candidate & { isChosen: boolean; onPress: () => void }

const Person = ({ zeniId, fullName, mainPosition: at, isChosen, onPress }: PersonProps) => (
  <ChoiceRow type="checkbox" item={{ id: zeniId, name: fullName ?? '' }} isChosen={isChosen} onPress={onPress}>
    <View style={styles.person}>
      <Avatar size={30} name={fullName} picture={getAvatarDefault(zeniId)} />
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text={fullName || '--'} />
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text={`${at?.jobtitleName || '--'} - ${at?.departmentName || '--'}`}
        />
      </View>
    </View>
  </ChoiceRow>
)

const styles = StyleSheet.create({
  failure: { alignSelf: 'center', marginBottom: 8 },
  person: { ...commonStyle.rowCenter, gap: 10 },
  texts: { flex: 1 },
})
