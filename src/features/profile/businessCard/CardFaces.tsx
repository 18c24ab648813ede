/*
 * Draws the two faces of a business card in the colours its configuration gives, with defaults
 * where one is missing. The front carries the code and the owner's details, the back only the
 * company name, and both may have a pattern behind them. The front also serves as the source of
 * the saved picture, so whatever is drawn inside its outer view, the set-up button included,
 * belongs to that view.
 */
import type { Ref } from 'react'
import { type HostInstance, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { BusinessCardIcons } from '@/kit/icons/BusinessCardIcons'
import { Icon } from '@/kit/icons/Icon'
import { QrCode } from '@/kit/media/QrCode'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { type CardLook, cardLink } from '@/services/hr/contacts/bizcard'
import type { Colleague } from '@/services/hr/employee'
import type { CardState } from './initData'

const width = dimensions.width_32

/**
 * An empty colour string falls back as well, since `||` is used and not `??`. The ground below
 * follows the same rule, so a card without any colours still gets pale ink on a dark ground.
 */
export const inkOf = (config: CardLook) => config.bizCardTextColor || colors.gray10
const groundOf = (config: CardLook) => ({ backgroundColor: config.bizCardBackgroundColor || colors.blue80 })

/**
 * `frontRef` is owned by the caller, and `onSetUp` is reachable only while the code is not set up
 * and no request is waiting.
 */
type CardFrontProps = { card: CardState; owner: Colleague; frontRef: Ref<HostInstance>; onSetUp: () => void }

/** Its corners are square, since a JPEG of it would make round ones black. */
export function CardFront({ card, owner, frontRef, onSetUp }: CardFrontProps) {
  // These two flags give three looks. With `isShowConfig` the code is solid and bare; without it
  // the code fades to 0.2 opacity under either a chip, when a request is waiting, or the set-up
  // button. `hasRequest` therefore changes nothing here once `isShowConfig` is true.
  const { config, id, isShowConfig, hasRequest } = card
  const ink = inkOf(config)
  // Any of these may be missing and is then left out without a gap. The index can serve as key
  // because the four places never change order.
  const lines = [owner.mainPosition?.jobtitleName, owner.phone, owner.email, config.bizCardCompanyName]
  // `collapsable={false}` keeps React Native from flattening this view away on Android, which
  // would leave the ref without a native view to take a picture of. The pattern comes first, so
  // that everything after it is painted on top.
  return (
    <View ref={frontRef} collapsable={false} style={[styles.front, groundOf(config)]}>
      {!!config.bizCardPatternColor && (
        <View style={styles.pattern}>
          {BusinessCardIcons.front_card_business_icon(width, config.bizCardPatternColor)}
        </View>
      )}
      <View style={styles.band}>
        <Text role="heading" preset="App/Heading/H2" color={ink} text="Kết nối với tôi" />
      </View>
      <View style={styles.code}>
        <QrCode text={cardLink(id)} color={isShowConfig ? colors.baseWhite : 'rgba(247, 248, 249, 0.2)'} />
        {!isShowConfig && (
          <View style={[StyleSheet.absoluteFill, commonStyle.center]}>
            {hasRequest ? (
              <View style={styles.chip}>
                <Icon name="info_hexagon" size={18} color={colors.text.secondary} />
                <Text preset="App/Body/14 - Semi Bold" color={colors.text.secondary} text="Chưa khả dụng" />
              </View>
            ) : (
              <Button text="Thiết lập ngay" hierarchy="secondary-color" size="40" onPress={onSetUp} />
            )}
          </View>
        )}
      </View>
      {!isShowConfig && <Text color={ink} style={styles.centred} text="Bạn chưa thiết lập mã QR cho danh thiếp" />}
      <View>
        <Text preset="App/Heading/H3" color={ink} style={styles.centred} text={owner.fullName} />
        {lines.map((line, index) => !!line && <Text key={index} color={ink} style={styles.centred} text={line} />)}
      </View>
    </View>
  )
}

/**
 * Takes no ref and no owner: it shows only what the configuration holds. The pattern precedes the
 * name so that the name is painted over it.
 */
export const CardBack = ({ config }: { config: CardLook }) => (
  <View style={[commonStyle.flexCenter, groundOf(config)]}>
    {!!config.bizCardPatternColor && (
      <View style={styles.pattern}>{BusinessCardIcons.back_card_business_icon(width, config.bizCardPatternColor)}</View>
    )}
    <Text preset="App/Heading/H1" color={inkOf(config)} style={styles.company} text={config.bizCardCompanyName} />
  </View>
)

/**
 * The sizes of the company name follow the card's width: at a width of 300 the name gets 200 to
 * wrap in and a margin of 210 beneath it.
 */
const styles = StyleSheet.create({
  front: { padding: 16, paddingBottom: 24, gap: 20 },
  // Pale, or its lines would run through the dots of the code.
  pattern: { position: 'absolute', right: 0, bottom: 0, opacity: 0.3 },
  band: { minHeight: 48, justifyContent: 'center', paddingLeft: 8, opacity: 0.85 },
  code: { alignSelf: 'center' },
  chip: {
    ...commonStyle.rowCenter,
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: colors.gray20,
  },
  centred: { textAlign: 'center' },
  // It stands over the pattern, not in it.
  company: { width: width - 100, marginBottom: width * 0.7, textAlign: 'center' },
})
