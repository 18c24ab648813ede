import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ESearchEntityType } from '@/services/tavro/enums'
import { boundActions } from '@/store'
import { followerTypes } from '../common/looks'
import { Everybody, KindRow } from './KindRow'
import { countText } from './rules'
import { nameFollowers, useFollowers } from './useFollowers'

/** The kinds of followers: all of them to add some, or those that the form has. */
export default function FollowerScreen({ route }: ScreenProps<'FollowerScreen'>) {
  const { action, id, hasPermission, data } = route.params
  const isManageAction = action === 'manage'
  useLayoutEffect(() => {
    if (!data) return
    boundActions.tavro.setFollowerEntities(data)
    nameFollowers()
  }, [])
  const stored = useFollowers()
  const followers = data ? stored : []
  const form = { formId: id, isManageAction, hasPermission }

  function row({ value: type }: (typeof followerTypes)[number]) {
    if (type === ESearchEntityType.company) return (data || !isManageAction) && <Everybody key={type} {...form} />
    const count = followers.filter(one => one.type === type).length
    if (isManageAction && !count) return null
    return (
      <KindRow key={type} type={type} onPress={() => open('FollowerByTypeScreen', { type, ...form })}>
        <View style={styles.end}>
          {isManageAction && (
            <View style={styles.count}>
              <Text preset="App/Caption/12 - Semi Bold" text={countText(count)} />
            </View>
          )}
          <Icon name="chevron_right" size={20} color={colors.text.tertiary} />
        </View>
      </KindRow>
    )
  }

  return (
    <Screen title={isManageAction ? 'Đối tượng theo dõi' : 'Thêm đối tượng theo dõi'} isWhite scrolls>
      {followerTypes.map(row)}
      {isManageAction && !followers.length && <StateView icon="users" title="Hiện chưa có người theo dõi" />}
    </Screen>
  )
}

const styles = StyleSheet.create({
  end: { ...commonStyle.rowCenter, gap: 8 },
  count: {
    ...commonStyle.center,
    minWidth: 28,
    height: 28,
    paddingHorizontal: 6,
    borderRadius: 14,
    backgroundColor: colors.background.tertiary,
  },
})
