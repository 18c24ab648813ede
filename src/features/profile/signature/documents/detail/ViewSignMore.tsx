/*
 * Draws the controls for a walk through the signature positions, without any state of its own:
 * what it shows and nearly all it does comes from the `signing` object of `useSigning`. The upper
 * row moves between positions and counts the signed ones. The lower part offers signing until
 * everything is signed, then gives way to the one button that calls `onFinish`.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { useSigning } from './useSigning'

/**
 * `signing` is the whole result of `useSigning`, so a member renamed there has to be renamed here
 * too.
 */
type ViewSignMoreProps = { signing: ReturnType<typeof useSigning>; isBusy: boolean; onFinish: () => void }

/** The bar with which the user goes from position to position and signs them. */
export function ViewSignMore({ signing, isBusy, onFinish }: ViewSignMoreProps) {
  // `index` counts from 0 and the text from 1: index 1 of 3 positions reads "Vị trí 2/3", and the
  // right arrow is disabled at index 2.
  const { index, positionsLength, signedLength, isCurrentSigned, isShowFinish, onChangePosition } = signing
  // The button that sends comes to stand under the finger that signed the last position.
  useNoSecondTap(isShowFinish)
  // Without positions the upper row is left out, and since 0 signed equals 0 positions, only the
  // finishing button remains.
  return (
    <View style={styles.bar}>
      {positionsLength > 0 && (
        <View style={styles.row}>
          <Arrow
            icon="chevron_left"
            label="Vị trí trước"
            disabled={index === 0}
            onPress={() => onChangePosition('previous')}
          />
          <View aria-live="polite" style={commonStyle.flexCenter}>
            <Text preset="App/Body/14 - Semi Bold" text={`Vị trí ${index + 1}/${positionsLength}`} />
            <Text
              preset="App/Caption/12 - Regular"
              color={colors.labels.tertiary}
              text={`Đã ký ${signedLength}/${positionsLength}`}
            />
          </View>
          <Arrow
            icon="chevron_right"
            label="Vị trí sau"
            disabled={index === positionsLength - 1}
            onPress={() => onChangePosition('next')}
          />
        </View>
      )}
      {isShowFinish ? (
        <Button text="Hoàn tất ký" isLoading={isBusy} onPress={onFinish} />
      ) : (
        <View style={styles.row}>
          <Button text="Ký tất cả" hierarchy="secondary-gray" onPress={signing.onSignAllPosition} style={styles.half} />
          <Button
            text={isCurrentSigned ? 'Vị trí chưa ký' : 'Ký vị trí này'}
            onPress={isCurrentSigned ? signing.goToUnsigned : signing.onSign}
            style={styles.half}
          />
        </View>
      )}
    </View>
  )
}

type ArrowProps = { icon: 'chevron_left' | 'chevron_right'; label: string; disabled: boolean; onPress: () => void }

/**
 * `disabled` stays in `rest`, since it is needed twice: by the button itself and for the colour of
 * its icon.
 */
const Arrow = ({ icon, label, ...rest }: ArrowProps) => (
  <Button
    {...rest}
    aria-label={label}
    hierarchy="secondary-gray"
    size="40"
    icon={<Icon name={icon} size={20} color={rest.disabled ? colors.gray40 : colors.labels.primary} />}
  />
)

const styles = StyleSheet.create({
  bar: { flex: 1, gap: 12 },
  row: { ...commonStyle.rowCenter, gap: 12 },
  half: { flex: 1 },
})
