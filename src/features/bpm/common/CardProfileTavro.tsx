import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { type Colleague, EEmployeeWorkingStatus } from '@/services/hr/employee'
import { useColleague, useName } from '@/services/hr/useColleague'

type CardProfileTavroProps = {
  zeniId?: number
  /** Stands there until the person is known, and when they can't be read. */
  name?: string
  /** The same for the line under the name, so that a list doesn't grow beneath a finger. */
  info?: string
  nameTextStyle?: StyleProp<TextStyle>
  disablePress?: boolean
  /** A row with picture and job title, in place of the name alone. */
  showInfo?: boolean
  /** Says when somebody is away or has left. */
  showStatus?: boolean
  showUserId?: boolean
  showIconOnly?: boolean
  iconSize?: number
  addComma?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

function statusOf({ mainPosition, isOutOfOffice }: Colleague) {
  if (mainPosition?.status === EEmployeeWorkingStatus.notWorking) return 'Đã nghỉ việc'
  if (mainPosition?.status === EEmployeeWorkingStatus.temporaryNotWorking) return 'Tạm nghỉ'
  return isOutOfOffice ? 'Nghỉ phép hôm nay' : ''
}

/** A person by user id: by default their name, fit to stand in a sentence. A press opens their card. */
export function CardProfileTavro({ zeniId = 0, iconSize = 40, nameTextStyle, ...props }: CardProfileTavroProps) {
  const person = useColleague(zeniId)
  const found = useName(zeniId, '-')
  const name = person?.fullName || props.name || found
  const onPress = props.disablePress || !zeniId ? undefined : () => showPerson(zeniId)
  if (!props.showInfo && !props.showIconOnly) {
    return (
      <Text {...(onPress && { onPress, role: 'link' })} color={colors.text.accent} style={[styles.name, nameTextStyle]}>
        {props.addComma ? `${name}, ` : name}
      </Text>
    )
  }
  const Box = onPress ? Pressable : View
  const info = person
    ? [props.showUserId && person.userId, person.mainPosition?.jobtitleName].filter(Boolean).join(' - ')
    : props.info
  const status = props.showStatus && person && statusOf(person)
  return (
    <Box
      {...(onPress && { onPress, 'aria-label': props.showIconOnly ? name : undefined })}
      style={[styles.row, props.containerStyle]}
    >
      <Avatar size={iconSize} picture={getAvatar(zeniId, 'small')} name={person?.fullName ?? props.name} />
      {!props.showIconOnly && (
        <View style={styles.texts}>
          <Text
            preset="App/Body/16 - Regular"
            color={colors.text.accent}
            style={[styles.name, nameTextStyle]}
            text={name}
          />
          {!!info && <Text color={colors.text.tertiary} text={info} />}
          {!!status && <Text preset="App/Caption/12 - Regular" color={colors.labels.warning} text={status} />}
        </View>
      )}
    </Box>
  )
}

const styles = StyleSheet.create({
  name: { fontWeight: '500' },
  row: { ...commonStyle.rowCenter, gap: 12 },
  texts: { flex: 1 },
})
