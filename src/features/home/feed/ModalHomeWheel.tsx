import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { box, canvas, circle, fill, stroke } from '@/kit/icons/picture'
import { Motion } from '@/kit/Motion'
import { BarButton } from '@/kit/page/TopBar'
import { settingApp } from '@/kit/settingApp'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraTask } from '@/services/tasks'
import { EHomepageKind } from '@/services/tasks/homepage'
import { useAppState } from '@/store'
import { useVisit } from './memory'

const { scale, width } = settingApp

/** Invites to the company's lucky wheel: once a day, while there is one. The game has a screen of its own. */
export default function ModalHomeWheel() {
  const orgId = useAppState(state => state.app.colleague?.orgId)
  const { shown, keep } = useVisit().memory
  const [isClosed, setIsClosed] = useState(false)
  const { bottom } = useInsets()
  const { value: games = [] } = useLoad(async () => {
    const today = dayjs().format('YYYY-MM-DD')
    if (!orgId || shown.wheel === today) return { data: [] }
    const data = dataOf(await VelmoraTask.get_homepage(orgId, EHomepageKind.wheel))
    keep({ wheel: today })
    return { data }
  }, [])
  const game = games.find(({ status }) => status === 1)
  const close = () => setIsClosed(true)
  const play = () => {
    close()
    openPlace({ route: 'GameWheelFortune' })
  }
  if (!game || isClosed) return null
  return (
    <Overlay label={game.name} onClose={close} onPressOutside={close} shade={styles.shade}>
      <Motion frames={appearing} duration={300} style={[styles.game, { bottom }]}>
        <View style={styles.wheel}>{wheel}</View>
        <View style={styles.title}>
          <Text style={styles.titleText} color="#DB4F30" text={game.name} />
        </View>
        <View style={styles.foot}>
          <Pressable onPress={play} style={styles.play}>
            <Text preset="App/Heading/H3" color={colors.baseWhite} text="Chơi ngay" />
          </Pressable>
        </View>
        <View style={styles.close}>
          <BarButton icon="x_close" aria-label="Đóng" size={44} color="#DB4F30" onPress={close} />
        </View>
      </Motion>
    </Overlay>
  )
}

const appearing = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

const [x, y, radius] = [180, 305, 112]
const at = (part: number, distance = radius) => {
  const angle = (part / 8) * 2 * Math.PI
  return `${x + distance * Math.sin(angle)} ${y - distance * Math.cos(angle)}`
}
const parts = ['#F86E6D', '#FDCE6C', '#508DFF', '#FFF7E3', '#10AE76', '#FDCE6C', '#9580E8', '#FFF7E3']
const star = Array.from({ length: 10 }, (_, i) => at(i * 0.8, i % 2 ? 9 : 20)).join('L')

/** It hangs on two wires from above: the sign with the title, the wheel in its frame, the pointer, the star. */
const wheel = canvas(
  [width, scale(541)],
  [360, 541],
  stroke('#FFF7E3', 'M90 0V70M270 0V70M110 150L130 215M250 150L230 215', 3),
  fill('#F78F24', box(47, 56, 266, 108, 18)),
  fill('#FFF7E3', box(51, 60, 258, 100, 14)),
  fill('#DB4F30', circle(x, y, radius + 16)),
  ...Array.from({ length: 16 }, (_, i) => {
    const [left, top] = at(i / 2, radius + 8)
      .split(' ')
      .map(Number)
    return fill(i % 2 ? '#FFF7E3' : '#FDCE6C', circle(left!, top!, 4))
  }),
  ...parts.map((colour, i) => fill(colour, `M${x} ${y}L${at(i)}A${radius} ${radius} 0 0 1 ${at(i + 1)}z`)),
  fill('#DB4F30', circle(x, y, 30)),
  fill('#FDCE6C', `M${star}z`),
  fill('#343D4F', `M${x - 12} ${y - radius - 24}h24L${x} ${y - radius + 8}z`),
)

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  /** On the upper right corner of the sign. */
  close: {
    position: 'absolute',
    top: -26,
    right: (width - scale(266)) / 2 - 22,
    borderRadius: 22,
    backgroundColor: '#FFF7E3',
  },
  game: { position: 'absolute', width, height: scale(481), alignItems: 'center', pointerEvents: 'box-none' },
  wheel: { position: 'absolute', top: -scale(60), pointerEvents: 'none' },
  title: { ...commonStyle.center, width: scale(258), height: scale(100), paddingHorizontal: 16 },
  titleText: { fontSize: scale(14), fontWeight: '600', textTransform: 'uppercase', textAlign: 'center' },
  foot: { position: 'absolute', bottom: 24, width: scale(258), alignItems: 'center' },
  play: {
    ...commonStyle.center,
    width: scale(170),
    height: scale(50),
    borderRadius: scale(25),
    backgroundColor: '#DB4F30',
  },
})
