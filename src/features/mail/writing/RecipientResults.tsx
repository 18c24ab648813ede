/*
 * Lists whom a typed text may stand for, in a fixed order of preference. Colleagues who can get
 * mail come first; only without any are outside addresses offered, as the organisation's setting
 * permits; failing both, an empty state is shown. Either kind of row hands `onPick` the same type
 * of entry, so the caller needn't tell them apart.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { wordsFirst } from '@/core/text/foldText'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Row } from '@/kit/lists/Row'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { MailOrgSetting } from '@/services/ic/mailSending'
import { isMailAddress } from '../shared/Utils_mail'
import { canGetMail, fromAddress, fromContact, offeredAddresses, type PickedRecipient } from './recipients'

type ResultsProps = {
  search: string
  /**
   * Undefined until it has loaded, and after a failure.
   */
  setting?: MailOrgSetting
  /**
   * Marks the rows that are already recipients; they stay pressable and still call `onPick`.
   */
  chosen: PickedRecipient[]
  onPick: (entry: PickedRecipient) => void
}

/** The colleagues whom a text finds; without any, the outside addresses that it may stand for. */
export function RecipientResults({ search, setting, chosen, onPick }: ResultsProps) {
  // Asks again for each new search text.
  const found = useLoad(() => VelmoraHr.getTotalEmploy(search), [search])
  if (found.isLoading)
    return <ActivityIndicator accessibilityLabel="Đang tìm" color={colors.blue} style={styles.state} />

  // Filtered before the count below: if the only matches can't get mail, the outside addresses get
  // their turn.
  const people = found.value?.data?.filter(canGetMail)
  if (people?.length) {
    return wordsFirst(people, search, person => person.fullName).map(person => {
      const entry = fromContact(person)
      // Compared by key, as `fromContact` makes a new object on each render.
      const isChosen = chosen.some(({ key }) => key === entry.key)
      return (
        <Row
          key={person.id}
          aria-pressed={isChosen}
          left={<Avatar size={36} name={person.fullName} picture={getAvatarDefault(person.zeniId)} />}
          title={entry.label}
          text={`${person.userId ?? ''}${person.jobtitleName ? ` - ${person.jobtitleName}` : ''}`}
          onPress={() => onPick(entry)}
        >
          {isChosen && <SvgCP.icon_toast_success />}
        </Row>
      )
    })
  }

  // Reached after a failed search too, so an outside address can still be picked then.
  const addresses = offeredAddresses(search, setting)
  if (addresses.length) {
    return addresses.map(address => (
      <Row key={address} title={address} text="Email bên ngoài Quorvane" onPress={() => onPick(fromAddress(address))} />
    ))
  }

  // The company's refusal is named only when it is certain: the setting is known, the search
  // didn't fail and the text is a whole address. "lan@x" gets just the general line.
  return (
    <View style={styles.state}>
      <SvgCP.no_data />
      <Text color={colors.text.tertiary} text="Không tìm thấy nhân viên" />
      {setting && !found.failure && isMailAddress(search) && (
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          style={styles.reason}
          text={`Công ty không cho phép gửi thư đến ${search}`}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: 8, padding: 24 },
  reason: { textAlign: 'center' },
})
