import { memo, useEffect, useMemo, useState } from 'react'
import { MediaViewer } from '../media/MediaViewer'
import { BlockList } from './BlockList'
import type { Block, PictureBlock } from './blocks'
import { openTextLink } from './openTextLink'
import { toBlocks } from './toBlocks'

type SafeHtmlProps = {
  html: string | null | undefined
  /** Instead of opening what a pressed link leads to. */
  onPressLink?: (address: string) => void
  /** However long it is: as when it comes back to a page on which it has a place already. */
  isAtOnce?: boolean
}

const picturesIn = (blocks: Block[]): PictureBlock[] =>
  blocks.flatMap(block => {
    if (block.kind === 'picture') return block
    if (block.kind === 'quote') return picturesIn(block.blocks)
    if (block.kind === 'list') return picturesIn(block.items.flat())
    return block.kind === 'table' ? picturesIn(block.rows.flat().flatMap(cell => cell.blocks)) : []
  })

/** A long text begins at once, and goes on so many views at a time while people read. */
const step = 40

/**
 * Text with tags that somebody else wrote: `<SafeHtml html={thread.content} />`. It is as wide as its parent and as
 * high as it needs. Tags, styles and addresses have no effect unless we know them to be harmless.
 */
export const SafeHtml = memo(function SafeHtml({ html, onPressLink = openTextLink, isAtOnce }: SafeHtmlProps) {
  const blocks = useMemo(() => toBlocks(html ?? ''), [html])
  const [count, setCount] = useState(isAtOnce ? Number.POSITIVE_INFINITY : step)
  useEffect(() => {
    if (count >= blocks.length) return
    const timer = setTimeout(() => setCount(count + step))
    return () => clearTimeout(timer)
  }, [count, blocks])
  const [shown, setShown] = useState<PictureBlock>()
  const pictures = shown ? picturesIn(blocks) : []
  if (!blocks.length) return null
  return (
    <>
      <BlockList blocks={blocks.slice(0, count)} onPressLink={onPressLink} onPressPicture={setShown} />
      {shown && (
        <MediaViewer
          items={pictures.map(({ address, label }) => ({ uri: address, name: label || 'Ảnh', mediaType: 'photo' }))}
          index={pictures.indexOf(shown)}
          onClose={() => setShown(undefined)}
        />
      )}
    </>
  )
})
