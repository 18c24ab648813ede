import { Image, StyleSheet, View } from 'react-native'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { Button } from '@/kit/buttons/Button'
import { imageApp } from '@/kit/pictures/imageApp'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

/** Says that the store has a newer version. Without `onCloseHandler` nobody may put it off. */
export const VersionView = ({ onCloseHandler }: { onCloseHandler?: () => void }) => (
  <View style={styles.panel}>
    <Image source={imageApp.iconUpdate} style={styles.picture} accessible={false} />
    <Text preset="App/Heading/H1" style={styles.text} text="Đã có phiên bản mới!" />
    <Text
      color={colors.labels.secondary}
      style={styles.text}
      text="Nhấn cập nhật ngay để trải nghiệm phiên bản Quorvane nhanh, ổn định hơn với nhiều tính năng hấp dẫn"
    />
    <Button text="Cập nhật ngay!" onPress={OpenLinkBrowser.openLinkToAppFeedback} style={styles.button} />
    {onCloseHandler && (
      <Button text="Để sau" hierarchy="secondary-gray" onPress={onCloseHandler} style={styles.button} />
    )}
  </View>
)

const styles = StyleSheet.create({
  panel: { width: '100%', alignItems: 'center', padding: 24, gap: 12 },
  picture: { width: 48, height: 48 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 12 },
})
