import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { keyStore, Storage } from '@/core/storage'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import { ownRecord } from '@/services/cache'
import { card } from './card'

const resetDataPoint = (data: unknown) =>
  openPlace({
    route: 'DetailPoint',
    params: { statusExpired: 4, statusPoint: 2, data, isCheckPoint: false, isFinishCheck: true },
  })

/** Offers to go on with a grading that was left in the middle. */
export function CheckPointPopup() {
  const [hasDraft, setHasDraft] = useState(false)
  const [isAsking, setIsAsking] = useState(false)
  // A scoring that couldn't be sent leaves its draft behind when it closes.
  useFocusEffect(
    useCallback(() => {
      ownRecord(keyStore.localPoint).then(({ kept }) => setHasDraft(!!kept))
    }, []),
  )
  const closeCheckPoint = async () => {
    await Storage.remove(keyStore.localPoint)
    setHasDraft(false)
  }
  const goToCheckPoint = () => {
    setHasDraft(false)
    openPlace({
      route: 'DetailCheckPoint',
      params: { continuePoint: true, statusPoint: 2, editTarget: false, resetData: resetDataPoint },
    })
  }
  return (
    hasDraft && (
      <View style={[card, styles.card]}>
        <View style={styles.head}>
          <Text style={styles.text} text="Bạn đang có 1 phiếu chấm điểm chưa hoàn thành" />
          <Pressable aria-label="Bỏ phiếu chấm điểm" onPress={() => setIsAsking(true)}>
            {Svg_v2.icon_cancel_process()}
          </Pressable>
        </View>
        <Button text="Tiếp tục chấm" size="40" onPress={goToCheckPoint} />
        <ConfirmSheet
          isOpen={isAsking}
          onClose={() => setIsAsking(false)}
          title="Bỏ phiếu chấm điểm này?"
          text="Những gì bạn đã chấm sẽ mất."
          confirmText="Bỏ phiếu"
          isDestructive
          onConfirm={closeCheckPoint}
        />
      </View>
    )
  )
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12 },
  head: { ...commonStyle.rowCenter, gap: 12 },
  text: { flex: 1 },
})
