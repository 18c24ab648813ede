/*
 * The notice above the trash list, saying that mails there are deleted after 30 days, with a
 * button to empty it at once. The parent decides whether the button is shown and is told when the
 * trash has been emptied.
 */
import { StyleSheet, View } from 'react-native'
import { useBusy } from '@/core/load/useBusy'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { emptyTrash } from '../shared/mailActions'

type TrashBannerProps = {
  /** Not while only some of the mails are shown: all of them would go. */
  canEmpty: boolean
  /**
   * Called only when `emptyTrash` reports success; the main screen empties its list here, so after
   * a failure the mails stay visible.
   */
  onEmptied: () => void
}

/**
 * The warning stays when `canEmpty` is false; just the button goes.
 */
export function TrashBanner({ canEmpty, onEmptied }: TrashBannerProps) {
  const run = useBusy()
  return (
    <View style={styles.banner}>
      <View style={styles.line}>
        <Icon name="alert_triangle" size={20} color={colors.orange} />
        <Text preset="App/Body/14 - Regular" color={colors.text.secondary} style={styles.text}>
          {'Thư trong thùng rác sẽ tự động bị xóa sau '}
          <Text preset="App/Body/14 - Semi Bold" color={colors.labels.negative} text="30 ngày" />
        </Text>
      </View>
      {canEmpty && (
        <Button
          text="Làm sạch thùng rác ngay bây giờ"
          hierarchy="secondary-gray"
          size="32"
          inSecondary
          isLoading={run.isBusy}
          onPress={() => run(emptyTrash, hasWorked => hasWorked && onEmptied())}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    gap: 12,
    marginHorizontal: 16,
    marginTop: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.background.secondary,
  },
  line: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
})
