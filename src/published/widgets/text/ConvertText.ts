import { encode } from '@/kit/html/entities'

/** What the comment box holds while somebody writes. */
type RichText = {
  component: 'text'
  content: { tag: 'body'; text: string; size: number; marks: string[]; isNewLine: boolean }[]
}

const changeValue = (text: string): RichText => ({
  component: 'text',
  content: [{ tag: 'body', text, size: 20, marks: [], isNewLine: true }],
})

/** Between what people typed and the markup that the services store. */
export const ConvertText = {
  getInitialObject: () => changeValue(''),
  changeValue,
  convertToHtmlString: ({ content }: RichText) =>
    `<div>${content.map(({ text }) => `<p><span>${encode(text).replace(/\r?\n/g, '<br/>')}</span></p>`).join('')}</div>`,
}
export const ConvertHTML = ConvertText
