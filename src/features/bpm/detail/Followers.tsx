/*
 * Shows a form's followers as a row of overlapping circles in a card, with ways to add or manage
 * them. The list is read from the session, so whatever writes followers there redraws the row. A
 * `followerList` signal from the store fetches the form again and writes just the follower fields
 * back to the session. Both presses go through `show`, which opens the same screen with a
 * different action.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraTavro } from '@/services/tavro'
import type { FollowerEntity } from '@/services/tavro/form'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { CardProfileTavro } from '../common/CardProfileTavro'
import { followerTypes } from '../common/looks'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { followersOf } from '../followers/rules'
import { canManageFollowers } from './rules'

/**
 * How many faces fit before the rest becomes a number. With a `width_30` of 345, (345 - 55) / 40
 * is 7.25, so 7, and less one for the number's own circle 6: nine followers give six faces and
 * '+3', six give no number.
 */
const places = Math.floor((dimensions.width_30 - 15 - 40) / 40) - 1

export function Followers({ session }: { session: FormSession }) {
  const { id } = session.form
  const given = useFormValue(session, ({ form: { followers, followerSearchEntities } }) => ({
    followers,
    followerSearchEntities,
  }))
  const followers = followersOf(given)
  // Decides on the 'Thêm' button and goes along to the opened screen. The row itself can be
  // pressed without it.
  const hasPermission = canManageFollowers(session.form, session.colleague.zeniId)

  // Only the followers are taken from the answer: what the user has filled in stays.
  const turn = useRef(0)
  async function reload() {
    // Signals may come faster than answers. If a second reload starts while the first waits,
    // `turn.current` is 2 and the first, holding 1, is dropped below, so an older list can't
    // replace a newer one.
    const mine = ++turn.current
    const form = await dataIfAny(VelmoraTavro.getFormDetail(id))
    // Without a form in the answer the followers on show stay as they are.
    if (!form || mine !== turn.current) return
    session.setProps({ followers: form.followers, followerSearchEntities: form.followerSearchEntities })
  }
  useSignal(actions.tavro.setReload, reload, 'followerList')

  const show = (action: 'manage' | 'add') => {
    // The store gets the list before the screen opens, and the same list goes along in the params.
    boundActions.tavro.setFollowerEntities(followers)
    open('FollowerScreen', { action, id, hasPermission, data: followers })
  }
  return (
    <Card
      title="Người theo dõi"
      right={
        hasPermission && (
          <Pressable aria-label="Thêm người theo dõi" onPress={() => show('add')}>
            <Text color={colors.text.accent} text="Thêm" />
          </Pressable>
        )
      }
    >
      {followers.length ? (
        <Pressable
          aria-label={`${followers.length} đối tượng theo dõi`}
          onPress={() => show('manage')}
          style={styles.row}
        >
          {followers.slice(0, places).map((follower, index) => (
            <Face key={index} follower={follower} />
          ))}
          {followers.length > places && (
            <View style={styles.circle}>
              <Text preset="App/Body/14 - Semi Bold" text={`+${followers.length - places}`} />
            </View>
          )}
          <Icon name="chevron_right" size={20} color={colors.text.tertiary} containerStyle={styles.arrow} />
        </Pressable>
      ) : (
        <Text color={colors.text.tertiary} style={styles.none} text="Hiện chưa có người theo dõi" />
      )}
    </Card>
  )
}

function Face({ follower: { zeniId, type, name } }: { follower: FollowerEntity }) {
  // Used for followers without a `zeniId`. A type that isn't in `followerTypes` leaves an empty
  // circle in the default grey instead of failing.
  const look = followerTypes.find(({ value }) => value === type)
  return zeniId ? (
    <View style={styles.circle}>
      <CardProfileTavro zeniId={zeniId} name={name} showIconOnly iconSize={40} disablePress />
    </View>
  ) : (
    <View style={[styles.circle, look && { backgroundColor: look.backgroundColor }]}>
      {look && <Icon name={look.icon} size={20} color={colors.baseWhite} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, paddingBottom: 8 },
  circle: {
    ...commonStyle.center,
    width: 45,
    height: 45,
    marginRight: -10,
    borderRadius: 23,
    borderWidth: 2.5,
    borderColor: colors.baseWhite,
    backgroundColor: colors.background.tertiary,
  },
  arrow: { marginLeft: 'auto' },
  none: { paddingBottom: 8 },
})
