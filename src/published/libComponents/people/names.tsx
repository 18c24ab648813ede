/*
 * Shows colleagues by name or as a row and opens their card through the store. A person is either
 * handed over or looked up by `zeniId`; a press then calls `setUserCardProfile`, which is the only
 * thing these components change.
 */
import type { ComponentProps } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { colors, dimensions } from '@/kit/people/card/theme'
import { ProfileEmployee as KitProfileEmployee } from '@/kit/people/ProfileEmployee'
import { Text } from '@/kit/text/Text'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { Colleague, Id } from '@/services/hr/employee'
import { useColleague } from '@/services/hr/useColleague'
import { boundActions } from '@/store'

type TouchableUserCardProfileProps = {
  colleague?: Partial<Colleague>
  /** Wins over `colleague`. */
  zeniId?: Id
  textStyle?: StyleProp<TextStyle>
  /** Of the dash that stands there while nobody is known. */
  emptyStyle?: StyleProp<TextStyle>
}

const size = dimensions.txt_14

/** A colleague's name, which opens their card. */
export function TouchableUserCardProfile({
  colleague,
  zeniId,
  textStyle = { fontSize: size, color: colors.blue },
  emptyStyle = { fontSize: size, color: colors.text.accent },
}: TouchableUserCardProfileProps) {
  // Called even without an id, because a hook may not depend on a condition; its result is then
  // ignored.
  const loaded = useColleague(zeniId)
  // With an id, `colleague` is not used even while nothing is loaded yet, so the dash stands there
  // until `loaded` has a person.
  const person = zeniId ? loaded : colleague
  if (!person) return <Text style={emptyStyle} text="-" />
  // Hands over the person already known along with the id, which is taken from that person and not
  // from the prop.
  return (
    <Pressable reach={32} onPress={() => boundActions.setUserCardProfile({ colleague: person, zeniId: person.zeniId })}>
      <Text numberOfLines={1} ellipsizeMode="tail" style={textStyle} text={person.fullName} />
    </Pressable>
  )
}

export const CardProfileUser = ({ zeniId }: { zeniId: Id }) => <TouchableUserCardProfile zeniId={zeniId} />

/**
 * Takes away the three props that the wrapper fills in. Its press passes only the id, and does
 * nothing when there is none.
 */
type ProfileEmployeeProps = Omit<
  ComponentProps<typeof KitProfileEmployee>,
  'getAvatar' | 'getColleagueApi' | 'openCardProfile'
>

/** The kit's row, which finds the employee and the picture by itself. */
export const ProfileEmployee = (props: ProfileEmployeeProps) => (
  <KitProfileEmployee
    {...props}
    getAvatar={getAvatar}
    getColleagueApi={VelmoraHr.getColleague}
    openCardProfile={() => props.zeniId && boundActions.setUserCardProfile({ zeniId: props.zeniId })}
  />
)
