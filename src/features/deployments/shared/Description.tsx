/*
 * Draws one titled block: a table hint, then the HTML or, when that is null or empty, `emptyText`,
 * then the files. The files stand outside that choice, so they show even without any HTML.
 */
import { SafeHtml } from '@/kit/html/SafeHtml'
import { TableHint } from '@/kit/html/TableHint'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import type { AttachmentItem } from '@/services/files/attachment'
import { Files } from './Files'

type DescriptionProps = { title: string; html?: string | null; emptyText: string; files?: AttachmentItem[] | null }

/** What a programme or a work is about, with its files. */
export const Description = ({ title, html, emptyText, files }: DescriptionProps) => (
  <Block title={title}>
    <TableHint html={html} hint="* Nếu bảng dữ liệu trong nội dung bị che, nhấn vào " />
    {html ? <SafeHtml html={html} /> : <Text color={colors.text.tertiary} text={emptyText} />}
    <Files title="File đính kèm" items={files} />
  </Block>
)
