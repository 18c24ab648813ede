import { StackActions } from '@react-navigation/native'
import { galleryPages } from '../kit/gallery/pages'
import { Pressable } from '../kit/Pressable'
import { Screen } from '../kit/Screen'
import { Text } from '../kit/Text'
import { colors } from '../kit/tokens'
import { navigation } from '../navigation/navigate'
import { widgetPages } from '../widgets/gallery/pages'

/** The way to the pages of the showcase. */
export default function GalleryScreen() {
  return (
    <Screen title="Bộ giao diện" scrolls>
      {[...galleryPages, ...widgetPages].map(({ name, title }) => (
        <Pressable key={name} onPress={() => navigation.dispatch(StackActions.push(name))} style={{ padding: 16 }}>
          <Text preset="App/Body/16 - Regular" color={colors.labels.accent} text={title} />
        </Pressable>
      ))}
    </Screen>
  )
}
