/*
 * Draws the cards for a flow and for a draft, and the placeholders shown before they arrive. Both
 * cards share a head with a star and a foot with one button, and both buttons lead to the same
 * creating screen: a flow passes its id, a draft passes itself. Only the flow's card can also be
 * pressed, to read its details.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { timeSince } from '@/core/time/timeAgo'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { SvgTavro } from '@/kit/icons/sets/SvgTavro'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ListedFlow } from '@/services/tavro/flow'
import type { ListedForm } from '@/services/tavro/form'

/**
 * Declared at module level because the button takes a component, not an element: one made during
 * rendering would be a new type each time and be mounted again.
 */
const Arrow = () => <Icon name="arrow_right" size={18} color={colors.text.accent} />
const Caption = ({ text }: { text: string }) => (
  <Text preset="App/Caption/12 - Regular" color={colors.labels.secondary} text={text} />
)

/**
 * The star is grey for a draft and blue otherwise; the text beside it takes the remaining width.
 */
export const FlowHead = ({ isDraft, children }: { isDraft?: boolean; children: ReactNode }) => (
  <View style={styles.head}>
    {SvgTavro.iconItemFlowStar({ color: isDraft ? colors.gray50 : '#005ED9' })}
    <View style={styles.texts}>{children}</View>
  </View>
)

/**
 * Many cards carry the same button text, so the label read aloud adds what it belongs to, as in
 * "Tạo phiếu: " and the flow's title. Without a name it is just the text.
 */
const Foot = ({ text, of, onPress }: { text: string; of: string; onPress: () => void }) => (
  <View style={styles.foot}>
    <Button
      text={text}
      aria-label={of ? `${text}: ${of}` : text}
      hierarchy="secondary-color"
      size="40"
      RightAccessory={Arrow}
      onPress={onPress}
      style={styles.button}
    />
  </View>
)

/**
 * The foot lies outside the pressable body, so its button doesn't open the details as well. The
 * details get the whole listed flow, which lets that screen show the title before its own load
 * ends. memo skips a row while it is given the same flow object.
 */
export const ItemFlow = memo(({ data: flow }: { data: ListedFlow }) => (
  <View style={styles.card}>
    <Pressable onPress={() => open('FlowDetailScreen', { flow })} style={styles.body}>
      <FlowHead>
        <Text preset="App/Heading/H3" text={flow.title} />
        <Caption text={`Phụ trách bởi ${flow.listDeptInCharge?.[0]?.departmentName ?? ''}`} />
      </FlowHead>
      {!!flow.description && <Text color={colors.text.secondary} numberOfLines={3} text={flow.description} />}
    </Pressable>
    <Foot text="Tạo phiếu" of={flow.title} onPress={() => open('FlowCreatingScreen', { id: flow.id })} />
  </View>
))

/** A draft. Of several of one flow, what its writer has noted tells which it is, or else the time. */
export const ItemFormInList = memo(({ data: form }: { data: ListedForm }) => {
  // A description of nothing but spaces is trimmed to an empty string and falls through to the
  // time. With neither there is no mark, and its line is left out.
  const mark =
    form.description?.trim() || (form.createdAt ? `Tạo lúc ${formatTime(form.createdAt, 'HH:mm DD/MM/YYYY')}` : '')
  // The mark is also part of the button's label, so two drafts of one flow can be told apart by
  // ear. If title or mark is missing, the filter keeps a stray comma out.
  return (
    <View style={styles.card}>
      <View style={styles.body}>
        <FlowHead isDraft>
          <Caption text={form.createdAt ? `Đã lưu nháp ${timeSince(form.createdAt)} trước` : 'Đã lưu nháp'} />
          <Text preset="App/Heading/H3" text={form.flowTitle} />
        </FlowHead>
        {!!mark && <Text color={colors.text.secondary} numberOfLines={2} text={mark} />}
      </View>
      <Foot
        text="Tiếp tục tạo phiếu"
        of={[form.flowTitle, mark].filter(Boolean).join(', ')}
        onPress={() => open('FlowCreatingScreen', { form })}
      />
    </View>
  )
})

/**
 * A single progressbar role on the wrapper announces the wait once, not for each of the five
 * cards.
 */
export const FlowPlaceholders = () => (
  <View role="progressbar" aria-label="Đang tải" style={styles.waiting}>
    {[1, 2, 3, 4, 5].map(key => (
      <View key={key} style={[styles.card, styles.placeholder]}>
        <View style={styles.body}>
          <Skeleton w={247} h={12} rounded={6} />
          <Skeleton w={56} h={14} rounded={6} />
          <Skeleton w={247} h={12} rounded={6} />
        </View>
        <View style={styles.foot}>
          <Skeleton w={132} h={40} rounded={20} />
        </View>
      </View>
    ))}
  </View>
)

/**
 * The placeholders may shrink and are clipped, so five cards don't push past a short screen. Each
 * is 166 high: the body needs 82 (28 padding, 38 bars, 16 gaps) and the foot 65, and space-between
 * puts the remaining 19 between them.
 */
const styles = StyleSheet.create({
  card: commonStyle.card,
  body: { gap: 8, padding: 16, paddingBottom: 12 },
  head: { ...commonStyle.rowCenter, gap: 12 },
  texts: { flex: 1 },
  foot: {
    alignItems: 'flex-end',
    marginHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  button: { minWidth: 132 },
  waiting: { flexShrink: 1, overflow: 'hidden', paddingTop: 12 },
  placeholder: { height: 166, justifyContent: 'space-between' },
})
