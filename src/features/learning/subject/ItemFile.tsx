/*
 * Shows one attachment as a list row: an icon chosen by its URL, its name on one line and its size
 * below.
 */
import { DocumentIcon } from '@/kit/icons/sets/DocumentIcon'
import { Row } from '@/kit/lists/Row'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { getNameImage } from '@/services/avatars'
import type { AttachmentItem } from '@/services/files/attachment'
import { getSizeFile } from './subjectRules'

/**
 * An empty name counts as missing, so the title falls back to what getNameImage makes of the URL,
 * and then to 'Tệp'.
 */
export const ItemFile = ({
  item,
  onItemPress,
}: {
  item: AttachmentItem
  /**
   * Left out, the row gets undefined as its onPress, not a handler that does nothing.
   */
  onItemPress?: (item: AttachmentItem) => void
}) => (
  <Row
    left={<DocumentIcon ext={getNameImage(item.url)} />}
    title={
      <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} text={item.name || getNameImage(item.url) || 'Tệp'} />
    }
    text={<Text color={colors.labels.tertiary} numberOfLines={1} text={getSizeFile(item.size)} />}
    onPress={onItemPress && (() => onItemPress(item))}
  />
)
