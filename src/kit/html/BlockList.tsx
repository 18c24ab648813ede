import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import type { Block, PictureBlock } from './blocks'
import { FilmView } from './FilmView'
import { PictureView } from './PictureView'
import { TableView } from './TableView'
import { TextView } from './TextView'

type Presses = { onPressLink: (address: string) => void; onPressPicture: (picture: PictureBlock) => void }

export const BlockList = ({ blocks, ...presses }: { blocks: Block[] } & Presses) => (
  <View style={styles.blocks}>
    {blocks.map((block, place) => (
      <BlockView key={place} block={block} {...presses} />
    ))}
  </View>
)

const BlockView = memo(function BlockView({ block, ...presses }: { block: Block } & Presses) {
  const { onPressLink, onPressPicture } = presses
  switch (block.kind) {
    case 'text':
      return <TextView text={block} onPressLink={onPressLink} style={block.isContinued && styles.continued} />
    case 'picture':
      return (
        <PictureView picture={block} onPress={() => (block.link ? onPressLink(block.link) : onPressPicture(block))} />
      )
    case 'film':
      return <FilmView film={block.film} onPress={() => onPressLink(block.film.address)} />
    case 'quote':
      return (
        <View style={styles.quote}>
          <BlockList blocks={block.blocks} {...presses} />
        </View>
      )
    case 'table':
      return <TableView rows={block.rows} draw={blocks => <BlockList blocks={blocks} {...presses} />} />
    case 'line':
      return <View role="separator" style={styles.line} />
    case 'list':
      return (
        <View role="list" style={styles.list}>
          {block.items.map((item, place) => (
            <View key={place} role="listitem" style={styles.item}>
              <Text style={styles.mark} text={block.first === undefined ? '•' : `${block.first + place}.`} />
              <View style={styles.content}>
                <BlockList blocks={item} {...presses} />
              </View>
            </View>
          ))}
        </View>
      )
  }
})

const gap = 8
const styles = StyleSheet.create({
  blocks: { gap },
  continued: { marginTop: -gap },
  quote: { paddingLeft: 12, borderLeftWidth: 3, borderLeftColor: colors.gray30 },
  line: { height: 1, marginVertical: 4, backgroundColor: colors.separator.opaque },
  list: { gap: 4 },
  item: { flexDirection: 'row', gap: 4 },
  mark: { ...commonStyle.evenDigits, minWidth: 18, textAlign: 'center' },
  content: { flex: 1 },
})
