import { Platform, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { ETypeBonus } from '@/services/hr/salary'
import { BonusBadge, bonusLook } from '../pieces/bonusIcons'
import { mainStyles } from '../pieces/Money'
import { BonusKinds } from './BonusKinds'
import { onMoveToDetail } from './links'

export default function BonusList() {
  return (
    <Screen title="Điểm thưởng" isWhite scrolls>
      <BonusKinds>
        {kinds => (
          <>
            <Text style={mainStyles.caption} text="Chọn loại thưởng để xem" />
            <View style={styles.tiles}>
              {kinds.map((kind, index) => (
                <Pressable key={index} onPress={() => onMoveToDetail(kind, index)} style={styles.tile}>
                  <BonusBadge {...bonusLook(kind.icon, index)} />
                  <View>
                    <Text preset="App/Body/14 - Semi Bold" text={kind.name} />
                    <Text
                      style={mainStyles.small}
                      text={kind.type === ETypeBonus.day ? 'Tính theo ngày' : 'Tính theo tháng'}
                    />
                  </View>
                </Pressable>
              ))}
            </View>
          </>
        )}
      </BonusKinds>
    </Screen>
  )
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: Platform.OS === 'ios' ? 50 : 80,
  },
  tile: {
    justifyContent: 'space-between',
    width: Math.floor((dimensions.width_32 - 12) / 2),
    minHeight: 152,
    padding: 14,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.separator.opaque,
  },
})
