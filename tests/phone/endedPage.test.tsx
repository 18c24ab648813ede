import { File, Paths } from 'expo-file-system'
import { AppRegistry, Platform } from 'react-native'
import { Editor } from '@/kit/editor/Editor'
import { PdfView } from '@/kit/media/PdfView'
import { WebFrame } from '@/kit/page/WebFrame'
import { settled } from '../application'
import { renderer, send, views } from './display'
import { go } from './phone'

const ending = Platform.OS === 'ios' ? 'topContentProcessDidTerminate' : 'topRenderProcessGone'
const command = jest.spyOn(renderer, 'dispatchCommand')
const pages = () => views().filter(({ name }) => /WebView/.test(name))

test('pages that the system has ended meanwhile are there again, with what was written', async () => {
  AppRegistry.registerComponent('pages', () => () => (
    <>
      <Editor initialHTML="<p>Chào</p>" onChangeText={() => {}} />
      <WebFrame address="https://a.example/slides" />
      <PdfView url="https://a.example/lesson.pdf" />
    </>
  ))
  AppRegistry.runApplication('pages', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const old = pages()
  send(old[0]!, 'topMessage', { data: JSON.stringify({ html: '<p>Chào chị Lan</p>' }) })
  await go('background')
  for (const page of old) send(page, ending)
  await settled()
  expect(pages().map(({ tag }) => tag)).toEqual(old.map(({ tag }) => tag))
  await go('active')
  const drawn = pages()
  expect(drawn.filter(({ tag }) => old.some(page => page.tag === tag))).toEqual([])
  expect(drawn.slice(0, 2).map(({ props }) => JSON.stringify(props.newSource))).toEqual([
    expect.stringContaining('Chào chị Lan'),
    expect.stringContaining('https://a.example/slides'),
  ])
  // An iPhone tells of the old ones once more when they are taken away.
  for (const page of old) send(page, ending)
  await settled()
  expect(pages().map(({ tag }) => tag)).toEqual(drawn.map(({ tag }) => tag))
  // People who go to and fro come back to them each time.
  await go('background')
  for (const page of drawn) send(page, ending)
  await go('active')
  expect(pages().filter(({ tag }) => drawn.some(page => page.tag === tag))).toEqual([])
})

test('a large document reaches its page in pieces for which a cheap phone has memory', async () => {
  const content = '%PDF'.repeat(600_000)
  await new File(Paths.document, 'slides.pdf').write(content)
  AppRegistry.registerComponent('document', () => () => (
    <PdfView url="https://a.example/slides.pdf" keptAs="slides.pdf" />
  ))
  AppRegistry.runApplication('document', { rootTag: 1, initialProps: {} } as never)
  await settled()
  let text = ''
  for (let piece = '-'; piece; text += piece) {
    const data = { actionId: 'read', uid: text.length, args: [text.length] }
    send(pages()[0]!, 'topMessage', { data: JSON.stringify({ type: '$$native_action', data }) })
    await settled()
    const answer = String((command.mock.lastCall as unknown[])[2])
    expect(answer.length).toBeLessThan(2 ** 21)
    piece = atob(/"result":"(.*?)"/.exec(answer)![1]!)
  }
  expect(text === content).toBe(true)
})
