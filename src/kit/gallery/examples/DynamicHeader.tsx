import { StyleSheet, View } from 'react-native'
import { Button } from '../../buttons/Button'
import { Icon } from '../../icons/Icon'
import { Avatar } from '../../people/Avatar'
import { colors, commonStyle, dimensions } from '../../tokens'
import { samplePicture } from '../people'

/** A header as it might be: nothing happens on a press. */
export const DynamicHeader = () => (
  <View style={styles.header}>
    <Icon name="QVNS_logo" size={32} />
    <View style={styles.right}>
      <Button
        hierarchy="secondary-gray"
        size="40"
        aria-label="Tìm kiếm"
        icon={<Icon name="search" />}
        style={styles.round}
      />
      <Avatar size={32} picture={samplePicture} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  header: {
    ...commonStyle.flexRowCenterBetween,
    minHeight: 56 + dimensions.statusBarHeight,
    paddingTop: dimensions.statusBarHeight + 8,
    paddingHorizontal: 16,
    backgroundColor: colors.green10,
  },
  right: { ...commonStyle.rowCenter, gap: 12 },
  round: { width: 40, height: 40, borderRadius: 20 },
})
