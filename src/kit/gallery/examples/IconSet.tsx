import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '../../text/Text'
import { colors } from '../../tokens'
import { Section } from '../parts'

type IconSetProps = { title: string; icons: Readonly<Record<string, () => ReactElement>> }

/** Long names may break between their words. */
const breakable = (name: string) => name.replace(/_|[a-z](?=[A-Z])/g, '$&\u200B')

/** All icons of a table with their names. */
export const IconSet = ({ title, icons }: IconSetProps) => (
  <Section title={title}>
    <View style={styles.set}>
      {Object.entries(icons).map(([name, draw]) => (
        <View key={name} style={styles.icon}>
          {draw()}
          <Text preset="App/Caption/10 - Regular" style={styles.name} text={breakable(name)} />
        </View>
      ))}
    </View>
  </Section>
)

const styles = StyleSheet.create({
  set: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  // Many icons are white.
  icon: {
    minWidth: 76,
    maxWidth: '100%',
    overflow: 'hidden',
    alignItems: 'center',
    padding: 8,
    gap: 4,
    borderRadius: 8,
    backgroundColor: colors.gray40,
  },
  name: { maxWidth: 76, textAlign: 'center' },
})
