import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'

/** A whole page for a failure nobody foresaw. The start of the application needs it, so it draws nothing heavy. */
export const ErrorView = ({ stringError = '', onReload }: { stringError?: string; onReload: () => void }) => (
  <View style={styles.page}>
    <View style={styles.top}>
      <Image
        source={require('../pictures/ladyBug.png')}
        style={styles.picture}
        resizeMode="contain"
        accessible={false}
      />
      <Text style={styles.title}>Có lỗi xảy ra, vui lòng thử lại</Text>
    </View>
    <ScrollView style={styles.middle} contentContainerStyle={styles.box}>
      <Text style={styles.details}>{stringError}</Text>
    </ScrollView>
    <View style={styles.bottom}>
      <Pressable onPress={onReload} style={styles.button}>
        <Text style={styles.label}>Tải lại trang</Text>
      </Pressable>
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: settingApp.white, paddingHorizontal: 16 },
  top: { flexGrow: 1, paddingTop: 100, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 100, height: 100 },
  title: {
    marginTop: 15,
    fontSize: settingApp.scale(20),
    fontWeight: '600',
    color: settingApp.color,
    textAlign: 'center',
  },
  middle: { flex: 4 },
  box: { backgroundColor: settingApp.backgrSecondary, padding: 12 },
  details: { fontSize: settingApp.txt_14, color: settingApp.color, textAlign: 'center' },
  bottom: { flex: 1, justifyContent: 'center' },
  button: {
    height: 50,
    borderRadius: 3,
    backgroundColor: '#21469B',
    alignItems: 'center',
    justifyContent: 'center',
    ...settingApp.shadow,
  },
  label: { fontSize: 14, fontWeight: '600', color: '#ffffff' },
})
