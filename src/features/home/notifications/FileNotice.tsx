/*
 * Shows one dialog in two states, driven by `notice` alone: an endless bar for `fetching`, a
 * broken link and a button for `expired`. With no notice the dialog is closed. It keeps no state
 * of its own, so `onClose` has to make the owner change `notice`.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Motion } from '@/kit/Motion'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Notice } from './useOpening'

/**
 * The bar is 80 wide, so at -80 it lies just left of the track, and at 200, the track's width,
 * just right of it. The track clips both ends, which hides the jump when the motion repeats. These
 * numbers must change together with the widths in the styles.
 */
const passing = { '0%': { transform: [{ translateX: -80 }] }, '100%': { transform: [{ translateX: 200 }] } }

/** While the service looks for an exported file, and when it is gone. */
export function FileNotice({ notice, onClose }: { notice?: Notice; onClose: () => void }) {
  const isExpired = notice === 'expired'
  // Serves as the dialog's label, the visible text and the name of the progress bar.
  const text = isExpired ? 'Link tải file đã hết hạn' : 'Đang tải file, vui lòng chờ'
  return (
    <Dialog isOpen={isExpired || notice === 'fetching'} onClose={onClose} label={text} style={styles.card}>
      <View style={styles.picture}>
        <Icon name={isExpired ? 'link_broken_01' : 'download_cloud'} size={32} color={colors.blue} />
      </View>
      <Text preset="App/Body/16 - Regular" style={styles.text} text={text} />
      {isExpired ? (
        <Button text="Đóng" hierarchy="secondary-gray" onPress={onClose} style={styles.button} />
      ) : (
        <View role="progressbar" aria-label={text} style={styles.track}>
          <Motion frames={passing} duration={1200} isEndless style={styles.bar} />
        </View>
      )}
    </Dialog>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 24, gap: 16 },
  picture: { ...commonStyle.center, width: 64, height: 64, borderRadius: 32, backgroundColor: colors.blue10 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
  track: { width: 200, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.blue20 },
  bar: { width: 80, height: 4, borderRadius: 2, backgroundColor: colors.blue },
})
