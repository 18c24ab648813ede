/*
 * Draws the bar under the booking calendars, two halves of equal width that each hand a press back
 * to the caller. It keeps no state: the left half calls actionLeft and the right one passes
 * today's date to setGoDate. That date is read from the clock at the press, so a screen left open
 * past midnight still goes to the right day.
 */
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Footer } from '@/kit/page/Footer'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'

type BottomProps = { hasResource: boolean; actionLeft: () => void; setGoDate: (day: string) => void }

/** The resource at the left, with a dot once one is chosen, and the way back to today. */
export function Bottom({ hasResource, actionLeft, setGoDate }: BottomProps) {
  // The inset becomes padding inside the bar, so its background runs on to the edge of the screen
  // while both halves keep their height.
  const { bottom } = useInsets()
  return (
    <Footer style={[styles.bar, { paddingBottom: bottom }]}>
      <Pressable aria-label="Chọn tài nguyên" onPress={actionLeft} style={styles.half}>
        <View>
          <SvgCP.icon_setting_Calenda />
          {hasResource && <View style={styles.dot} />}
        </View>
      </Pressable>
      <Pressable onPress={() => setGoDate(dayjs().format('YYYY-MM-DD'))} style={styles.half}>
        <Text preset="App/Body/16 - Semi Bold" color={settingApp.blueSky} text="Hôm nay" />
      </Pressable>
    </Footer>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.background.primary,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  half: { ...commonStyle.center, flex: 1, height: settingApp.scale(60) },
  dot: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: settingApp.redLigth,
  },
})
