import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Spoken } from '@/kit/messages/Spoken'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

/** `isSuccess` is missing where the answer got lost: nobody knows. */
export type Outcome = { isSuccess?: boolean; textMessage: string }

const lookOf = ({ isSuccess }: Outcome) => {
  if (isSuccess === undefined)
    return { title: 'Chưa rõ kết quả', icon: 'alert_circle', color: colors.orange60 } as const
  return isSuccess
    ? ({ title: 'Chỉ định thành công', icon: 'check_circle_fill', color: colors.green60 } as const)
    : ({ title: 'Chỉ định không thành công', icon: 'x_circle_fill', color: colors.red60 } as const)
}

/** How an assignment goes. Until its outcome is known, nothing closes the sheet. */
export function ModalStatus({ outcome, onClosed }: { outcome?: Outcome; onClosed: () => void }) {
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(!outcome)
  const look = outcome && lookOf(outcome)
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      onClosed={onClosed}
      label="Kết quả chỉ định"
      pull={outcome ? 'anywhere' : 'nowhere'}
    >
      <View aria-live="polite" style={[styles.body, !outcome && styles.waiting]}>
        <Spoken isOutcome text={look && `${look.title}. ${outcome.textMessage}`} />
        {look ? (
          <>
            <Icon name={look.icon} size={56} color={look.color} />
            <Text preset="App/Heading/H2" text={look.title} />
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
