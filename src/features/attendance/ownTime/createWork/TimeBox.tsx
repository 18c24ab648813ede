import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

/** A time of the form, narrow enough for two to stand side by side. */
export const TimeBox = ({ label, time, onPress }: { label: string; time?: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.box}>
    <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={label} />
    <View style={commonStyle.flexRowCenterBetween}>
      <Text
        preset="App/Body/16 - Regular"
        color={time ? undefined : colors.labels.placeholder}
        text={time || '--:--'}
      />
      <Icon name="clock" size={20} color="#4E5A73" />
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  box: {
    flex: 1,
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
})
