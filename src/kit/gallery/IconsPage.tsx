import { StyleSheet, View } from 'react-native'
import { BusinessCardIcons } from '../icons/BusinessCardIcons'
import { ColorIcons } from '../icons/ColorIcons'
import { Icons } from '../icons/Icons'
import { Illustrations } from '../icons/Illustrations'
import { ModuleColorIcons } from '../icons/ModuleColorIcons'
import { Screen } from '../Screen'
import { Text } from '../Text'
import { colors } from '../tokens'
import { Section } from './parts'

const sets = { ColorIcons, ModuleColorIcons, Illustrations, BusinessCardIcons, Icons }

export default function IconsPage() {
  return (
    <Screen title="Biểu tượng" scrolls isWhite>
      {Object.entries(sets).map(([title, icons]) => (
        <Section key={title} title={title}>
          <View style={styles.set}>
            {Object.entries(icons).map(([name, draw]) => (
              <View key={name} style={styles.icon}>
                {draw()}
                <Text preset="App/Caption/10 - Regular" style={styles.name} text={name} />
              </View>
            ))}
          </View>
        </Section>
      ))}
    </Screen>
  )
}

const styles = StyleSheet.create({
  set: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  // Some icons are nearly white.
  icon: { minWidth: 76, alignItems: 'center', padding: 8, gap: 4, borderRadius: 8, backgroundColor: colors.gray20 },
  name: { maxWidth: 76, textAlign: 'center' },
})
