import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Strip } from '@/kit/page/Strip'
import { AvatarCustom } from '@/kit/people/AvatarDefault'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getNameHomePage } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { Birthday } from '@/services/hr/birthday'
import { boundActions, useAppState } from '@/store'
import { card } from './card'
import { useKept } from './memory'

/** Colleagues whose birthday is today. */
export function ListBirthDay() {
  const orgId = useAppState(state => state.app.colleague?.orgId)
  const today = dayjs().format('YYYY/MM/DD')
  const { value, isWaiting } = useKept('birthdays', async () => {
    const { data } = dataOf(await VelmoraHr.listBirthday(1, orgId ?? '', today, today))
    return { data: { day: today, people: data ?? [] } }
  })
  const people = value?.day === today ? value.people : undefined
  if (!people && !isWaiting) return null
  return (
    <View style={[card, styles.card]}>
      <Text preset="App/Caption/12 - Semi Bold" color={colors.text.tertiary} style={styles.title}>
        Sinh nhật hôm nay
      </Text>
      {people?.length ? (
        <Strip contentContainerStyle={styles.people}>
          {people.map(person => (
            <ItemBirthDay key={person.id} {...person} />
          ))}
        </Strip>
      ) : (
        <View style={styles.nobody}>
          {people && (
            <>
              <SvgCP.no_birth_day />
              <Text color={colors.text.tertiary} text="Không có" />
            </>
          )}
        </View>
      )}
    </View>
  )
}

function ItemBirthDay({ zeniId, fullName }: Birthday) {
  const { shortName, photo } = getNameHomePage({ zeniId, fullName })
  const width = 52 * useFontScale()
  return (
    <Pressable
      aria-label={fullName}
      onPress={() => boundActions.setCardProfile({ zeniId })}
      style={[styles.person, { width }]}
    >
      <View style={styles.ring}>
        <View style={StyleSheet.absoluteFill}>{Svg_v2.icon_cover_avatar()}</View>
        <AvatarCustom userInfo={{ name: shortName, picture: photo }} size={36} fontSize={16} />
      </View>
      <Text preset="App/Caption/12 - Regular" numberOfLines={1} text={shortName} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { paddingVertical: 16 },
  title: { textTransform: 'uppercase', paddingHorizontal: 16, marginBottom: 12 },
  people: { gap: 16, paddingHorizontal: 16 },
  person: { alignItems: 'center', gap: 4 },
  ring: { ...commonStyle.center, width: 46, height: 46 },
  nobody: { ...commonStyle.center, minHeight: 64 },
})
