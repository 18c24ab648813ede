/*
 * Draws one document as a row of the list, which can be opened, swiped for its actions or ticked.
 * `displayOf` decides what the user may do with it, and from this follow the swipe buttons,
 * whether it can be ticked and whether signing is offered. The row holds no state: the
 * multiple-choice mode is switched on in the store, while the ticks belong to the parent and are
 * changed through `onSelected`.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { SwipeableCustom } from '@/kit/lists/SwipeableCustom'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import type { SignatureDocument } from '@/services/hr/signatureDocument'
import { boundActions } from '@/store'
import type { KeyTab } from '../feature'
import { actionLooks, getIconByExt } from '../looks'
import { type DocumentAction, displayOf } from '../rules'
import { ItemContent } from './ItemContent'

type ItemSignatureProps = {
  item: SignatureDocument
  zeniId?: number
  keyTab: KeyTab
  /** Its list is in the multiple-choice mode. */
  isChoosing?: boolean
  /**
   * Shown as given; the row itself never remembers that it was ticked.
   */
  isSelected?: boolean
  /** A long press doesn't begin the multiple choice. */
  disableChooseMultiple?: boolean
  /** It can't be swiped, and doesn't begin the multiple choice. */
  disabledRightAction?: boolean
  /**
   * Without it the row can't be ticked, and a long press does nothing.
   */
  onSelected?: (item: SignatureDocument) => void
  onNavigateDetail: (item: SignatureDocument) => void
  onAction: (action: DocumentAction, item: SignatureDocument) => void
}

/**
 * Laid over a swipe button only if the look of its action is marked as destructive; the others
 * keep their default colours.
 */
const destructive = { iconColor: colors.red70, borderColor: colors.red20, textColor: colors.labels.negative }

export function ItemSignature(props: ItemSignatureProps) {
  const { item, zeniId, keyTab, isChoosing, isSelected = false, onSelected, onNavigateDetail, onAction } = props
  const display = displayOf(item, zeniId, keyTab)
  // The list counts its choosable documents with the same condition on the actions. If the two
  // drift apart, a row could be ticked that the list then leaves out of the batch.
  const canBeChosen = !!onSelected && display.actions.length > 1
  // A long press starts the mode only from outside it; within it the press ticks the row instead.
  const mayBeginChoosing = canBeChosen && !isChoosing && !props.disableChooseMultiple && !props.disabledRightAction
  // Switches the mode on and ticks the pressed row with it, so the choice starts with one
  // document. The list clears its ticks when the mode ends, not when it begins, so this one stays.
  const beginChoosing = () => {
    boundActions.signature.setIsChooseMultiple(true)
    onSelected?.(item)
  }
  // Hidden while choosing, when a press on the row should tick it and not open the document.
  const offersSigning = display.isMyTurn && !isChoosing
  return (
    <View style={styles.item}>
      <SwipeableCustom
        disabled={isChoosing || props.disabledRightAction}
        rightActions={display.actions.map(action => ({
          content: actionLooks[action].text,
          iconName: actionLooks[action].icon,
          ...(actionLooks[action].isDestructive && destructive),
          // Acts on this document alone, whatever else is ticked.
          onAction: () => onAction(action, item),
        }))}
      >
        <Pressable
          {...(isChoosing && { role: 'checkbox', 'aria-checked': isSelected, disabled: !canBeChosen })}
          onPress={() => (isChoosing ? onSelected?.(item) : onNavigateDetail(item))}
          // Also while choosing: without it, lifting the finger that has begun the choice would be a tap, and end it.
          onLongPress={isChoosing ? () => onSelected?.(item) : mayBeginChoosing ? beginChoosing : undefined}
          style={styles.row}
        >
          {isChoosing && <ChoiceMark type="checkbox" isOn={isSelected} disabled={!canBeChosen} />}
          <View style={[styles.card, isSelected && styles.chosen]}>
            <View style={styles.icon}>{getIconByExt(item.file?.fileExt)}</View>
            {display.state && (
              <View style={styles.content}>
                <Text preset="App/Heading/H3" text={item.file?.fileName ?? ''} />
                <ItemContent document={item} {...display} />
              </View>
            )}
          </View>
        </Pressable>
        {/* Over the card, since a button can't stand in a button. */}
        {offersSigning && (
          <View style={styles.sign}>
            <Button text="Ký ngay" hierarchy="secondary-gray" size="26" onPress={() => onNavigateDetail(item)} />
          </View>
        )}
      </SwipeableCustom>
    </View>
  )
}

/**
 * Uses the styles of the real row, so the card keeps its margins and padding when the document
 * replaces it.
 */
const ItemLoading = () => (
  <View style={[styles.item, styles.row]}>
    <View style={styles.card}>
      <Skeleton w={20} h={20} rounded={4} />
      <View style={styles.content}>
        <Skeleton w={200} h={20} rounded={4} />
        <Skeleton w={72} h={12} rounded={4} />
        <Skeleton w={124} h={12} rounded={4} />
      </View>
    </View>
  </View>
)

const styles = StyleSheet.create({
  item: { marginHorizontal: 16, marginBottom: 12 },
  row: { ...commonStyle.rowCenter, gap: 12 },
  card: {
    flex: 1,
    flexDirection: 'row',
    gap: 12,
    padding: 14,
    borderWidth: 1.5,
    borderColor: colors.background.primary,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
    ...topShadow.sm,
  },
  chosen: { borderColor: colors.blue },
  icon: { paddingTop: 2 },
  content: { flex: 1, gap: 8 },
  sign: { position: 'absolute', right: 16, bottom: 42 },
})

/**
 * Four placeholder rows for the first load, announced as busy. It is an element and not a
 * component, as it takes no props.
 */
export const loadingItems = (
  <View aria-busy aria-label="Đang tải" style={{ paddingTop: 12 }}>
    {[1, 2, 3, 4].map(key => (
      <ItemLoading key={key} />
    ))}
  </View>
)
