/*
 * Draws a document entry as a row that works in two ways, decided by whether isChosen is given.
 * Without it the row can carry a menu button; with it, even as false, the row is a checkbox with a
 * mark and the menu is gone. That is why the code compares with undefined instead of testing for
 * truth.
 */
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { DocumentIcon } from '@/kit/icons/sets/DocumentIcon'
import { Row } from '@/kit/lists/Row'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { DocumentItem } from '@/services/ic/documents'
import { factsOf } from './facts'

type ItemProps = {
  item: DocumentItem
  /** In place of size and date. */
  facts?: string
  /**
   * Without it the name is drawn in the paler tertiary colour, as for an entry that can't be
   * opened or chosen here.
   */
  onPress?: () => void
  /** Opens its menu. */
  onMore?: () => void
  /** Draws a mark for the choice of several. */
  isChosen?: boolean
}

/** One entry of the drive. */
export const Item = ({ item, facts = factsOf(item), onPress, onMore, isChosen }: ItemProps) => (
  <Row
    left={<DocumentIcon type={item.type} ext={item.ext} />}
    title={
      <Text
        preset="App/Body/14 - Semi Bold"
        color={onPress ? colors.text.primary : colors.text.tertiary}
        numberOfLines={2}
        text={item.name}
      />
    }
    text={<Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1} text={facts} />}
    onPress={onPress}
    action={
      isChosen === undefined &&
      onMore && (
        <BarButton
          icon="dots_vertical"
          size={40}
          color={colors.labels.tertiary}
          aria-label={`Tuỳ chọn cho ${item.name}`}
          onPress={onMore}
        />
      )
    }
    {...(isChosen !== undefined && { role: 'checkbox', 'aria-checked': isChosen })}
  >
    {isChosen !== undefined && <ChoiceMark type="checkbox" isOn={isChosen} />}
  </Row>
)
