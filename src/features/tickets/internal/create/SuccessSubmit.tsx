import { useEffect } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { boundActions } from '@/store'

function loadDraft() {
  boundActions.task.checkDraftTK({ draft: true })
  goBack()
}

/** Stands in place of the form once a request is sent. */
export default function SuccessSubmit() {
  useEffect(() => Keyboard.dismiss(), [])
  return (
    <Screen isWhite scrolls bar={<View />}>
      <View style={styles.column}>
        <SvgCP.ticketSuccess />
        <Text role="heading" style={styles.title} text="Cảm ơn bạn đã gửi góp ý" />
        <Text
          color={colors.text.secondary}
          style={styles.message}
          text="Ý kiến của bạn sẽ được phản hồi trong thời gian sớm nhất. Hãy theo dõi thông báo của Quorvane để nhận thông tin bạn nhé."
        />
        <Button text="Đóng" size="40" style={styles.button} onPress={loadDraft} />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 12, paddingTop: 48, paddingHorizontal: 32 },
  title: { marginTop: 12, fontSize: 20, lineHeight: 28, fontWeight: '500', textAlign: 'center' },
  message: { textAlign: 'center' },
  button: { minWidth: 90, marginTop: 12, alignSelf: 'center' },
})
