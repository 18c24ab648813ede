import { StyleSheet, View } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { BonusBadge, bonusLook } from '../pieces/bonusIcons'
import { mainStyles } from '../pieces/Money'
import { BonusKinds } from './BonusKinds'

/** The company's bonus kinds, in its own words. */
export default function FormulaSalary() {
  return (
    <Screen title="Thưởng bán hàng là gì?" backIcon="x_close" tools={<View style={mainStyles.lined} />} isWhite scrolls>
      <BonusKinds>
        {kinds =>
          kinds.map(({ icon, name, description }, index) => (
            <View key={index} style={styles.kind}>
              <BonusBadge {...bonusLook(icon, index)} />
              <View style={mainStyles.wide}>
                <Text role="heading" preset="App/Heading/H3" text={name} />
                <Text color={colors.labels.secondary} text={description} />
              </View>
            </View>
          ))
        }
      </BonusKinds>
    </Screen>
  )
}

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
})
