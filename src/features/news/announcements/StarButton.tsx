/*
 * Toggles the star of one announcement without waiting for the service. The prop only gives the
 * first state; from then on the button keeps its own and doesn't follow later values of
 * `isStarred`.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { answerOf, failureTexts } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { commonStyle } from '@/kit/tokens'
import { VelmoraIc } from '@/services/ic'

/** Turns at once, and each tap is sent. When all have answered it shows what the service last agreed to. */
export function StarButton({ id, isStarred: atFirst }: { id: string; isStarred: boolean }) {
  const [isStarred, setIsStarred] = useState(atFirst)
  // One object shared by the handlers of all renders, since taps that overlap have to count on the
  // same numbers.
  const sent = useRef({ open: 0, agreed: atFirst }).current

  async function handelStatusStar() {
    const wanted = !isStarred
    setIsStarred(wanted)
    sent.open++
    try {
      answerOf(await VelmoraIc.statusStar(id, wanted))
      sent.agreed = wanted
      ToastShow('success', wanted ? 'Đánh dấu sao thành công' : 'Bỏ đánh dấu sao thành công')
    } catch {
      ToastShow('error', failureTexts.system)
    }
    // Two quick taps on an empty star send on, then off. If only the second fails, `agreed` is on,
    // and the star lights up again once `open` is back at 0.
    if (!--sent.open) setIsStarred(sent.agreed)
  }

  return (
    <Pressable
      aria-label={isStarred ? 'Bỏ đánh dấu sao' : 'Đánh dấu sao'}
      onPress={handelStatusStar}
      style={styles.star}
    >
      {isStarred ? <SvgCP.icon_star_noti_yellow /> : <SvgCP.icon_star_noti />}
    </Pressable>
  )
}

const styles = StyleSheet.create({ star: { ...commonStyle.center, width: 48, height: 48 } })
