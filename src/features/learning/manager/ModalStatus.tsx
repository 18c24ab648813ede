import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

export type Outcome = { isSuccess: boolean; textMessage: string }

/** How an assignment goes. Until its outcome is known, nothing closes the sheet. */
export function ModalStatus({ outcome, onClosed }: { outcome?: Outcome; onClosed: () => void }) {
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(!outcome)
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      onClosed={onClosed}
      label="Kết quả chỉ định"
      pull={outcome ? 'anywhere' : 'nowhere'}
    >
      <View aria-live="polite" style={[styles.body, !outcome && styles.waiting]}>
        {outcome ? (
          <>
            <Icon
              name={outcome.isSuccess ? 'check_circle_fill' : 'x_circle_fill'}
              size={56}
              color={outcome.isSuccess ? colors.green60 : colors.red60}
            />
            <Text
              preset="App/Heading/H2"
              text={outcome.isSuccess ? 'Chỉ định thành công' : 'Chỉ định không thành công'}
            />
            <Text color={colors.labels.secondary} style={styles.text} text={outcome.textMessage} />
          </>
        ) : (
          <>
            <ActivityIndicator size="large" color={colors.blue} />
            <Text color={colors.labels.secondary} text="Đang chỉ định…" />
          </>
        )}
      </View>
      {outcome && (
        <SheetFooter>
          <Button text="Đóng" hierarchy="secondary-gray" onPress={close} />
        </SheetFooter>
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  body: { ...commonStyle.center, gap: 8, minHeight: 162, padding: 16 },
  waiting: { minHeight: 230 },
  text: { textAlign: 'center' },
})
