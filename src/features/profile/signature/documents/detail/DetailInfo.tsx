/*
 * Shows the signing order of a document as a numbered timeline. `getListOrderByDate` groups the
 * steps by deadline, each group becomes a row with its number and deadline, and each step in it
 * becomes a `SignerCard` with the signer, their state and the places they sign. Above it, one
 * sentence tells the state of the whole document. The document comes in the route's parameters and
 * nothing is loaded, so the screen shows it as it was when opened.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Icon } from '@/kit/icons/Icon'
import { Tag } from '@/kit/labels/Tag'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { E_SignatureEntityStatus as Step } from '@/services/hr/eSignatureCodes'
import type { SignatureDocument, SignatureOrder } from '@/services/hr/signatureDocument'
import { useAppState } from '@/store'
import { colorListOrder, GET_TAG_ENTITY_BY_STATUS, GET_TAG_GENERATE_BY_STATUS, SignerAvatar, timeText } from '../looks'
import { getExtendInfo, getListOrderByDate, positionsOf } from '../rules'

/**
 * The time is read as UTC and moved to the device's zone before the days are compared. At UTC+7,
 * Monday 18:00 UTC is Tuesday 01:00, so it counts as today on Tuesday. No time is never today.
 */
const isToday = (time?: string) => !!time && dayjs.utc(time).local().isSame(dayjs(), 'day')
const caption = { preset: 'App/Caption/12 - Regular', color: colors.labels.tertiary } as const

/** Who signs by when, and how far they are. */
export default function DetailInfo({ route: { params } }: ScreenProps<'detailInfo'>) {
  const { document } = params
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  // A status without an entry in the table leaves out the whole box, including the details that
  // follow the status.
  const status = GET_TAG_GENERATE_BY_STATUS[document.status ?? 0]
  const groups = getListOrderByDate(document)
  // The parts of `getExtendInfo` are nested in one text so that they wrap as a single sentence;
  // names are set bolder and times are formatted. In the timeline, each badge shows its place plus
  // one, and the connecting line is left out under the last: three groups give 1, 2 and 3, with
  // lines below 1 and 2. A group without a deadline says so in words.
  return (
    <Screen title="Trình tự ký" backIcon="x_close" scrolls isWhite>
      {status && (
        <View style={styles.status}>
          <Text {...caption}>
            <Text preset="App/Caption/12 - Semi Bold" text={status.text} />
            {getExtendInfo(document, zeniId).map(([words, kind, value]) => (
              <Fragment key={words}>
                {`${words} `}
                <Text
                  preset={kind === 'name' ? 'App/Caption/12 - Semi Bold' : 'App/Caption/12 - Regular'}
                  color={colors.labels.primary}
                  text={kind === 'time' ? timeText(value) : value}
                />
              </Fragment>
            ))}
          </Text>
        </View>
      )}
      {!groups.length && <StateView icon="pen_tool" title="Tài liệu chưa có người ký" />}
      {groups.map(({ date, listOrder }, place) => (
        <View key={date ?? ''} style={styles.group}>
          <View style={styles.rail}>
            <View style={styles.badge}>
              <Text preset="App/Caption/12 - Semi Bold" color={colors.blue80} text={String(place + 1)} />
            </View>
            {place < groups.length - 1 && <View style={styles.down} />}
          </View>
          <View style={styles.steps}>
            <View>
              <Text {...caption} text="Thời hạn" />
              <Text
                preset="App/Body/14 - Semi Bold"
                color={isToday(date) ? colors.labels.warning : colors.labels.primary}
                text={timeText(date) || 'Không có'}
              />
            </View>
            {listOrder.map(step => (
              <SignerCard key={step.index} document={document} step={step} />
            ))}
          </View>
        </View>
      ))}
    </Screen>
  )
}

/**
 * `index` is the step's own number, carried along from the grouping. It serves as the key and
 * picks the colour, so a signer's colour doesn't depend on the group they land in.
 */
function SignerCard({ document, step }: { document: SignatureDocument; step: SignatureOrder & { index: number } }) {
  // `reverse` changes the array it is called on, so `positionsOf` has to return a new one on each
  // call; a shared array would change order with every render.
  const positions = positionsOf(document, step).reverse()
  const tag = GET_TAG_ENTITY_BY_STATUS[step.status ?? 0]
  // The remainder makes the colours start over when there are more steps than colours: with 5
  // colours, index 7 takes the one at 2. The tick follows the step's status, so a signer's
  // positions are ticked all together or not at all.
  return (
    <View style={styles.card}>
      <View style={[styles.stripe, { backgroundColor: colorListOrder[step.index % colorListOrder.length] }]} />
      <View style={styles.line}>
        <SignerAvatar user={step.user} size={20} />
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} style={styles.fill} text={step.user?.name} />
        {tag && <Tag {...tag} preset="App/Caption/12 - Semi Bold" style={styles.tag} />}
      </View>
      <Text {...caption} text={`Vị trí ký (${positions.length || ''})`} />
      {positions.map(({ itemCode, page }) => (
        <View key={itemCode} style={styles.line}>
          <Text style={styles.fill} text={`Trang ${page} · Ký điện tử`} />
          {step.status === Step.Completed && <Icon name="check_circle" size={18} color={colors.labels.secondary} />}
        </View>
      ))}
    </View>
  )
}

/**
 * The space between groups is padding inside `steps` and not a margin on `group`. The rail
 * stretches to the full height of its row, so `down` fills that space too and reaches the next
 * badge without a gap.
 */
const styles = StyleSheet.create({
  status: {
    margin: 16,
    marginTop: 0,
    padding: 12,
    borderRadius: borderRadius.element,
    backgroundColor: colors.background.secondary,
  },
  group: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  rail: { alignItems: 'center' },
  badge: { ...commonStyle.center, width: 24, height: 24, borderRadius: 12, backgroundColor: colors.blue20 },
  down: { flex: 1, width: 2, backgroundColor: colors.separator.opaque },
  steps: { flex: 1, gap: 8, paddingBottom: 24 },
  card: {
    gap: 6,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.separator.nonOpaque,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
  },
  stripe: { position: 'absolute', left: 0, top: 12, width: 3, height: 24, borderRadius: 2 },
  line: { ...commonStyle.rowCenter, gap: 8 },
  fill: { flex: 1 },
  tag: { paddingHorizontal: 0 },
})
