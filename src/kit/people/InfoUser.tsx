import { useMemo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import type { Id } from '@/services/hr/employee'
import { useColleague } from '@/services/hr/useColleague'
import { boundActions } from '@/store'
import { Pressable } from '../buttons/Pressable'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'

type InfoUserProps = {
  zeniId?: Id | null
  /** Known already: then nothing is asked for. */
  fullName?: string | null
  /** The employee code too, when the person had to be asked for. */
  isShowUserId?: boolean
  /** Right after the name: "," between the names of a list. */
  character?: string
  textStyleProps?: StyleProp<TextStyle>
  propsStyle?: StyleProp<ViewStyle>
}

/** A name that opens the person's card. */
export function InfoUser({
  zeniId,
  fullName,
  isShowUserId,
  character = '',
  textStyleProps,
  propsStyle,
}: InfoUserProps) {
  // The first name stays for as long as the person does.
  const given = useMemo(() => fullName, [zeniId || fullName])
  const person = useColleague(given ? undefined : zeniId)
  const name = given || person?.fullName
  const code = isShowUserId && person ? ` - ${person.userId}` : ''
  return (
    <Pressable
      disabled={!zeniId}
      reach={32}
      onPress={() => boundActions.setCardProfile({ zeniId: Number(zeniId), dataUser: person })}
      style={[styles.name, propsStyle]}
    >
      <Text numberOfLines={1} style={[{ fontSize: settingApp.txt_14, color: settingApp.blueSky }, textStyleProps]}>
        {name && `${name}${character}${code}\u00a0`}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({ name: { flexShrink: 1 } })
