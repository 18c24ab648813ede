import type { ReactElement } from 'react'
import { renderToStaticMarkup } from 'react-dom/server'
import { Icon as LibraryIcon, Icons as LibraryIcons } from '@/published/libComponents/Icon'
import { BusinessCardIcons } from './BusinessCardIcons'
import { ColorIcons } from './ColorIcons'
import { face } from './faces'
import { fileSheet } from './fileSheets'
import { Icon, iconNamed } from './Icon'
import { Icons } from './Icons'
import { Illustrations } from './Illustrations'
import { ModuleColorIcons } from './ModuleColorIcons'
import { given, notAbsent, notNull } from './member'
import { disc, line, mark } from './shapes'

test.each(Object.entries({ Icons, ColorIcons, ModuleColorIcons, BusinessCardIcons, Illustrations, LibraryIcons }))(
  'every name of %s draws',
  (_, icons) => {
    const broken = Object.entries(icons).filter(([, draw]) => {
      const drawing = renderToStaticMarkup(draw())
      return !drawing.includes(' d="M') || /NaN|undefined|="null"/.test(drawing)
    })
    expect(broken.map(([name]) => name)).toEqual([])
  },
)

const arrow = line('arrow_right', given('size', 24), given('color', '#000000'))
const down = disc('arrow_down', notNull('size', 24), notNull('color', '#2979FF'))
const radio = mark('radio', 20, notAbsent('color', '#007AFF'))
const more = line('dots_vertical', 22, ({ focused }) => (focused ? '#155EEF' : '#9198A6'))

test.each<[string, ReactElement, size: string, colours: string]>([
  ['a line icon', Icons.check(), '24x24', '#1C1D1F'],
  ['with size and colour', Icons.check(32, '#10182866'), '32x32', '#10182866'],
  ['by name in the kit', <Icon key="" name="check" />, '18x18', '#1C1D1F'],
  ['by name in the library', <LibraryIcon key="" name="check" />, '24x24', '#1C1D1F'],
  ['size 0', <Icon key="" name="check" size={0} />, '0x0', '#1C1D1F'],
  ['a tab', Icons.tabbar_home(), '25x24', '#475467'],
  ['a tab with fixed colours', Icons.tabbar_mail(18, 'red'), '19x18', '#475467'],
  ['a menu tile', <Icon key="" name="menu_create_tasks" color="red" />, '19x18', '#EFF4FF #155EEF #F79009'],
  ['the blank tile', Icons.menu_blank(), '38x38', '#F9FAFB #D0D5DD'],
  ['own default size', Icons.editor_undo(), '20x20', '#344054'],
  ['own default colour', Icons.star_01_fill(30), '30x30', '#ff9500'],
  ['one part recoloured', Icons.editor_quote(undefined, 'red'), '24x24', 'red #101828'],
  ['a fixed size', Icons.quote(10, 'red'), '132x72', '#1D2939'],
  ['higher than wide', Icons.icon_ninja(30), '30x31', '#81899B'],
  ['a colour picture', ColorIcons.avatarQVNs(24, '#00B837'), '24x24', '#00B837 white'],
  ['a file', ColorIcons.file_text(undefined, 'red'), '32x32', '#0077FF white'],
  ['a module', ModuleColorIcons.module_task('48', 'red'), '48x48', '#2161CC #7FAFFF #5494FF #A9C9FF #FDBD41'],
  ['a card', BusinessCardIcons.back_card_business_icon('300'), '300x243', '#B7AC9D'],
  ['an illustration', Illustrations.add_user_1(48), '200x124', '#EAEEF9 white #B0BACC'],
  ['a display mode', <LibraryIcon key="" name="display_list" size={20} />, '44x80', '#98A2B3'],
  ['a member without properties', arrow(), '24x24', '#000000'],
  ['as an element', arrow({ size: '15', color: 'red' }), '15x15', 'red'],
  ['empty properties', arrow({ size: 0, color: '' }), '24x24', '#000000'],
  ['a size alone', arrow(20), '20x20', '#000000'],
  ['a colour alone', arrow('#021337'), '24x24', '#021337'],
  ['size and colour', arrow(18, '#81899B'), '18x18', '#81899B'],
  ['only null is missing', down({ size: 0, color: null }), '0x0', '#2979FF white'],
  ['null counts', radio({ color: null }), '20x20', ''],
  ['a state', more({ focused: 1, size: 40 }), '22x22', '#155EEF'],
  ['a folded sheet', fileSheet('ZIP', '#81899B', { sheet: 'page' })(), '30x36', '#81899B white'],
  ['a face', face('smile')(40), '40x40', '#27304E'],
])('%s', (_, drawing, size, colours) => {
  const drawn = renderToStaticMarkup(drawing)
  const [, width, height] = /<svg[^>]*? width="([^"]*)" height="([^"]*)"/.exec(drawn) ?? []
  const paints = [...drawn.matchAll(/ (?:fill|stroke)="((?!none|url)[^"]+)"/g)].map(([, paint]) => paint)
  expect([`${width}x${height}`, [...new Set(paints)].sort()]).toEqual([size, colours.split(' ').filter(Boolean).sort()])
})

test('names from services', () => {
  expect(['check', 'Check', 'download_01', 'constructor', '__proto__', '', null].map(iconNamed)).toEqual([
    'check',
    ...Array(6).fill(undefined),
  ])
  const unknown = renderToStaticMarkup(<Icon name={'constructor' as 'check'} containerStyle={{ width: 40 }} />)
  expect(unknown).toMatch(/^<div[^>]*width:40px[^>]*><\/div>$/)
})
