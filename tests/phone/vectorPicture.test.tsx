import { AppRegistry, processColor } from 'react-native'
import { VectorPicture } from '@/features/learning/home/items/VectorPicture'
import { settled } from '../application'
import { views } from './display'

const certificate = `<svg viewBox="0 0 64 40" text-anchor="middle"><style>.st0{fill:#014AC8}</style>
  <rect class="st0" width="64" height="40"/><text x="32" y="20">CHỨNG NHẬN</text></svg>`

test('a drawing keeps the place of its words and the colours that it names by class', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(certificate))
  AppRegistry.registerComponent('picture', () => () => <VectorPicture uri="https://a.example/a.svg" height={200} />)
  AppRegistry.runApplication('picture', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const part = (name: string) => views().find(view => view.name === `RNSVG${name}`)
  expect(part('Group')?.props.font).toMatchObject({ textAnchor: 'middle' })
  expect(part('Rect')?.props.fill).toMatchObject({ payload: processColor('#014AC8') })
})
