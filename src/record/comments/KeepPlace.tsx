import { Component, createRef, type ReactNode, type RefObject } from 'react'
import { type ScrollViewInstance, View, type ViewInstance } from 'react-native'
import { afterDrawing } from '@/core/device/screen/afterDrawing'

type KeepPlaceProps = { pages: number; scrollRef: RefObject<ScrollViewInstance | null>; children: ReactNode }

/**
 * Rows of a scrolling page, whose further pages come in above: those that were there stay where the reader has them.
 * A class, since no hook can measure just before a change.
 */
export class KeepPlace extends Component<KeepPlaceProps> {
  block = createRef<ViewInstance>()

  getSnapshotBeforeUpdate(before: KeepPlaceProps) {
    if (!before.pages || this.props.pages <= before.pages) return null
    const page = this.props.scrollRef.current?.getBoundingClientRect()
    const rows = this.block.current?.getBoundingClientRect()
    // Whoever has scrolled up from the rows meanwhile stays there.
    return page && rows && rows.top <= page.bottom ? rows.bottom : null
  }

  componentDidUpdate(_: KeepPlaceProps, __: unknown, oldBottom: number | null) {
    const page = this.props.scrollRef.current
    if (oldBottom === null || !page || !this.block.current) return
    const y = this.block.current.getBoundingClientRect().bottom - oldBottom + page.scrollTop
    afterDrawing(() => page.scrollTo({ y, animated: false }))
  }

  render() {
    return <View ref={this.block}>{this.props.children}</View>
  }
}
