/*
 * Shows an employee as an avatar, a name and one line of details. Given a `fullName`, it draws
 * what it was passed; otherwise it asks `getColleagueApi` once after mounting and fills itself in.
 * The details live in the state of `Employee`, which is keyed by `zeniId`, so another employee
 * starts afresh while new props for the same one leave the texts as they are.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { type ApiResult, dataOf } from '@/core/load/result'
import type { Colleague, Id } from '@/services/hr/employee'
import { Pressable } from '../buttons/Pressable'
import { Text } from '../text/Text'
import { commonStyle } from '../tokens'
import { Avatar } from './Avatar'

type Details = Record<'fullName' | 'userId' | 'departmentName' | 'jobtitleName', string>

export type ProfileEmployeeProps = Partial<Details> & {
  zeniId?: Id
  size?: number
  /** Which details stand under the name. */
  arrayKeySub?: (keyof Details)[]
  /**
   * Brought by the caller and called only when there is a `zeniId`; otherwise the avatar gets an
   * empty picture.
   */
  getAvatar?: (zeniId: Id, size: 'medium') => string
  /** Asked for the employee when only their user id is known. */
  getColleagueApi?: (zeniId: Id) => Promise<ApiResult<{ data: Colleague }>>
  /** Under the avatar. */
  addtionalView?: ReactNode
  /**
   * Makes the row pressable; `openCardProfile` by itself doesn't.
   */
  isOpenCardProfile?: boolean
  openCardProfile?: () => void
  textTitleStyle?: StyleProp<TextStyle>
  containerStyle?: StyleProp<ViewStyle>
  contentViewStyle?: StyleProp<ViewStyle>
}

/** An employee with a line of details, as they were when the row first showed. New screens take `PersonRow`. */
export const ProfileEmployee = (props: ProfileEmployeeProps) => <Employee key={props.zeniId} {...props} />

function Employee({
  fullName = '',
  userId = '',
  departmentName = '',
  jobtitleName = '',
  zeniId,
  size = 48,
  arrayKeySub = ['userId', 'departmentName'],
  getAvatar,
  getColleagueApi,
  addtionalView,
  isOpenCardProfile,
  openCardProfile,
  textTitleStyle,
  containerStyle,
  contentViewStyle,
}: ProfileEmployeeProps) {
  // `fullName` decides whether the passed details are used at all. Without it the state begins
  // undefined, and name and line stay empty until an answer comes.
  const [details, setDetails] = useState<Details | undefined>(
    fullName ? { fullName, userId, departmentName, jobtitleName } : undefined,
  )
  useEffect(() => {
    // No request when the name is known, or when there is no id or nothing to ask with.
    if (fullName || !zeniId || !getColleagueApi) return
    // A rejection is swallowed by the second handler: the row simply stays without details and no
    // message appears.
    getColleagueApi(zeniId)
      .then(dataOf)
      .then(
        person =>
          setDetails({
            fullName: person.fullName,
            userId: person.userId,
            departmentName: person.mainPosition?.departmentName ?? '',
            jobtitleName: person.mainPosition?.jobtitleName ?? '',
          }),
        () => {},
      )
  }, [])
  // Keeps the order of `arrayKeySub` and skips empty values: code "A1" with no department gives
  // "A1", with no separator left over. If nothing remains, the line isn't drawn.
  const line = arrayKeySub
    .map(key => details?.[key])
    .filter(Boolean)
    .join('・')
  const Box = isOpenCardProfile ? Pressable : View
  return (
    <Box {...(isOpenCardProfile && { onPress: openCardProfile })} style={[commonStyle.rowCenter, containerStyle]}>
      <View>
        <Avatar picture={zeniId ? getAvatar?.(zeniId, 'medium') : ''} size={size} name={details?.fullName} />
        {addtionalView}
      </View>
      <View style={[styles.texts, contentViewStyle]}>
        <Text preset="App/Heading/H2" style={textTitleStyle} text={details?.fullName} />
        {!!line && <Text preset="App/Caption/12 - Regular" text={line} />}
      </View>
    </Box>
  )
}

const styles = StyleSheet.create({ texts: { marginLeft: 12, flexShrink: 1 } })
