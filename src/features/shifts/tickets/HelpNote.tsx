import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'

const terms = [
  ['Nhân viên đổi', ' Nhân viên tiến hành đổi ca.'],
  ['Ca nguồn', ' Ca ban đầu của nhân viên tiến hành đổi ca'],
  ['Nhân viên được đổi', ' Nhân viên được chọn để đổi ca'],
  ['Ca đích', ' Ca làm việc muốn đổi của nhân viên được đổi.'],
]
const rules = [
  '+ Chỉ được đổi ca cho nhân viên cùng vị trí công việc, hoặc các vị trí công việc theo thiết lập của quản lý.',
  '+ Không được đổi các ca trong quá khứ.',
]

export default function HelpNote() {
  return (
    <Screen
      isWhite
      scrolls
      title="Hướng dẫn"
      backIcon="x_close"
      footer={<Button text="Thoát" onPress={goBack} style={styles.leave} textStyle={styles.leaveText} />}
    >
      <View style={styles.page}>
        <Text
          style={styles.text}
          text="Yêu cầu đổi ca giúp nhân viên có thể tự đổi ca làm việc cho nhau trên hệ thống."
        />
        {terms.map(([term, meaning]) => (
          <Text key={term} style={styles.text}>
            <Text style={styles.bold} text={`${term}:`} />
            {meaning}
          </Text>
        ))}
        <Text style={styles.bold} text="Lưu ý: " />
        {rules.map(rule => (
          <Text key={rule} style={styles.text} text={rule} />
        ))}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: 15 },
  text: { ...commonStyle.body_16_Regular, color: '#677187' },
  bold: { ...commonStyle.body_16_Emphasized, color: '#677187' },
  leave: { flex: 1, backgroundColor: '#E8EAED' },
  leaveText: { color: '#021337' },
})
