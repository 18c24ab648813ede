import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { RMConclusion } from '@/services/tasks/risk/records'

type RatesProps = { data: RMConclusion[]; departmentName: string }

/** A link to all rates of a section, where there is more than one to compare. */
export function LiabilityRates(props: RatesProps) {
  const [isShown, setIsShown] = useState(false)
  if (props.data.length < 2) return null
  return (
    <>
      <Pressable onPress={() => setIsShown(true)} style={styles.link}>
        <Text color={colors.text.accent} text={`Xem tỷ lệ trách nhiệm ${props.data.length} đơn hàng`} />
      </Pressable>
      <ModalLiabilityRate {...props} visibleModal={isShown} handleClose={() => setIsShown(false)} />
    </>
  )
}

type ModalLiabilityRateProps = RatesProps & { visibleModal: boolean; handleClose: () => void }

/** How much of each order a department answers for. */
export const ModalLiabilityRate = ({ data, departmentName, visibleModal, handleClose }: ModalLiabilityRateProps) => (
  <Sheet isOpen={visibleModal} onClose={handleClose} title={`Tỷ lệ trách nhiệm - ${departmentName}`}>
    <ScrollView contentContainerStyle={styles.rows}>
      {data.map(({ conclusionId, orderCode, isArrears, percentageOfResponsibility }) => (
        <View key={conclusionId} style={styles.row}>
          <Text preset="App/Body/16 - Regular" numberOfLines={1} style={styles.code} text={orderCode} />
          {isArrears ? (
            <Text
              preset="App/Body/16 - Semi Bold"
              style={commonStyle.evenDigits}
              text={`${percentageOfResponsibility ?? 0}%`}
            />
          ) : (
            <Text preset="App/Body/16 - Regular" color={colors.text.tertiary} text="Không truy thu" />
          )}
        </View>
      ))}
    </ScrollView>
  </Sheet>
)

const styles = StyleSheet.create({
  link: { justifyContent: 'center', alignSelf: 'flex-start', minHeight: 40 },
  rows: { paddingHorizontal: 16, paddingBottom: 16 },
  row: {
    ...commonStyle.flexRowCenterBetween,
    gap: 16,
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  code: { flexShrink: 1 },
})
