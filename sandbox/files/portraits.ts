// The drawings behind png/women and png/men. After a change: `npm run pictures`.

const skins = [
  ['#F5CFB1', '#E5B594'],
  ['#F0C6A4', '#E2AD87'],
  ['#FADCC5', '#EBC1A3'],
  ['#E8B792', '#D6A07A'],
  ['#DBA580', '#C68D69'],
] as const
const darkHair = ['#2B2230', '#1F2230', '#4A2C26', '#35241F', '#5C372A', '#2B2230'] as const
const greyHair = ['#8A8691', '#B4B0B9', '#6B6670'] as const
const clothes = [
  '#F8FAFC',
  '#343D4F',
  '#508DFF',
  '#F78F24',
  '#10AE76',
  '#9580E8',
  '#F86E6D',
  '#1FB0CF',
  '#F2C31F',
] as const
const walls = ['#D6E5FF', '#D7F2E5', '#FEE7CA', '#FFDDDB', '#E6E2FE', '#CCF1FA', '#FFF1C4', '#E4F5C5'] as const

/** From the ear over the crown to the other ear; each style adds its own hairline. */
const crown = 'M31 51C28 28 37 18 50 18S72 28 69 51'

type Hair = { behind: string; front: string }

const womens: Hair[] = [
  // long, swept to one side
  {
    behind: '<path d="M26 84V46C26 27 36 17 50 17S74 27 74 46V84Z"/>',
    front: `${crown}C69 42 64 36 57 31 52 40 43 47 31 50Z`,
  },
  // bob with a straight fringe
  {
    behind: '<path d="M28 62V44C28 27 37 17 50 17S72 27 72 44V62Q72 65 69 65H31Q28 65 28 62Z"/>',
    front: `${crown}L67 41 61 33H39L33 41Z`,
  },
  // bun
  { behind: '<circle cx="50" cy="15" r="9"/>', front: `${crown}C67 40 61 31 50 30S33 40 31 51Z` },
  // down to the shoulders, parted in the middle
  {
    behind:
      '<path d="M24 72C27 62 25 56 27 44 28 27 37 17 50 17S72 27 73 44C75 56 73 62 76 72 73 79 64 80 60 80H40C36 80 27 79 24 72Z"/>',
    front: `${crown}C66 46 54 42 50 27 46 42 34 46 31 51Z`,
  },
  // ponytail over the shoulder
  {
    behind: '<path d="M66 34C80 38 82 56 77 74 76 82 70 86 67 85 71 72 69 60 64 52Z"/>',
    front: `${crown}C68 42 62 33 44 30 40 38 35 44 31 51Z`,
  },
]
const womensOlder: Hair[] = [
  // a short perm
  {
    behind:
      '<circle cx="31" cy="49" r="8"/><circle cx="69" cy="49" r="8"/><circle cx="30" cy="37" r="9"/><circle cx="70" cy="37" r="9"/><circle cx="38" cy="25" r="10"/><circle cx="62" cy="25" r="10"/><circle cx="50" cy="21" r="10"/>',
    front: `${crown}C67 42 60 35 53 32 47 37 38 38 31 51Z`,
  },
  womens[2]!,
  womens[1]!,
]

const sides = '<path d="M32 48C29 28 38 19 50 19S71 28 68 48Z"/>'
const mens: Hair[] = [
  // side parting
  {
    behind: sides,
    front: 'M32 48C28 28 38 17 52 17 67 17 72 30 68 48 68 43 67 39 65 36 55 37 45 35 40 30 38 36 33 40 32 48Z',
  },
  // cropped
  {
    behind: sides,
    front: 'M32 46C30 28 38 19 50 19S70 28 68 46C67 40 66 36 63 33 55 31 45 31 37 33 34 36 33 40 32 46Z',
  },
  // brushed up
  {
    behind: sides,
    front:
      'M32 47C30 38 31 32 34 28 33 18 46 13 57 15 66 16 71 23 68 30 69 36 69 41 68 47 67 41 66 37 63 34 54 35 44 33 37 34 34 38 33 42 32 47Z',
  },
  // parted in the middle
  {
    behind: sides,
    front:
      'M31 50C28 28 37 17 50 17S72 28 69 50C67 47 66 44 65 41 58 39 53 34 50 28 47 34 42 39 35 41 34 44 33 47 31 50Z',
  },
  // curls
  {
    behind: sides,
    front:
      'M32 47C27 43 28 37 31 34 28 28 33 22 38 23 40 17 47 15 51 18 56 14 63 17 64 22 70 22 73 29 69 34 72 38 72 44 68 47 68 42 66 39 64 37 60 39 56 37 54 35 50 38 46 37 43 35 40 38 37 38 35 38 33 41 33 44 32 47Z',
  },
]
const mensOlder: Hair[] = [
  // thin on top
  {
    behind: '<path d="M31 51C27 44 28 35 34 31H66C72 35 73 44 69 51Z"/>',
    front: 'M39 31C45 27 56 27 62 32 54 29.5 47 29.5 39 31Z',
  },
  mens[0]!,
  mens[1]!,
]

const collars = [
  // round neck
  '',
  // shirt
  '<path fill="#fff" d="M41 73 50 83 59 73 63 77 56 90 50 83 44 90 37 77Z"/>',
  // jacket over a white shirt
  '<path fill="#fff" d="M39.5 76.5Q50 74 60.5 76.5L50 100Z"/>',
  // badge on a ribbon
  '<path fill="none" stroke="#155EEF" stroke-width="2" d="M39 76 50 94 61 76"/><rect x="45" y="92" width="10" height="12" rx="1.5" fill="#fff"/>',
]

const glasses =
  '<g fill="#fff" fill-opacity=".35" stroke="#343D4F" stroke-width="1.5"><circle cx="42.5" cy="49" r="5.5"/><circle cx="57.5" cy="49" r="5.5"/><path fill="none" d="M48 48.5Q50 47 52 48.5M37 48 33.5 47M63 48 66.5 47"/></g>'

/** The same choices for the same number, whenever it is asked. */
const choicesOf = (number: number) => {
  let state = number % 2147483647 || 1
  const next = () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
  for (let i = 0; i < 9; i++) next()
  return {
    one: <T>(options: readonly T[]) => options[Math.floor(next() * options.length)]!,
    chance: (share: number) => next() < share,
  }
}

type Kind = 'women' | 'men'

/** Somebody down to the shoulders, 100 units wide and high, and the colour of the wall behind them. */
export const bust = (id: number, kind?: Kind) => {
  const { one, chance } = choicesOf(id)
  const isWoman = kind ? kind === 'women' : chance(0.5)
  const isOlder = chance(0.15)
  const [skin, shade] = one(skins)
  const wall = one(walls)
  const hair = one(isWoman ? (isOlder ? womensOlder : womens) : isOlder ? mensOlder : mens)
  const hairColour = one(isOlder ? greyHair : darkHair)
  const shirt = one(clothes)
  const collar = one(collars)
  const drawing = `<g fill="${hairColour}">${hair.behind}</g>
<path fill="${shirt}" d="M10 104C14 84 30 75 50 75S86 84 90 104Z"/>
${collar}
<path fill="${shade}" d="M41.5 58H58.5V74Q58.5 79 50 79T41.5 74Z"/>
${isWoman ? '' : `<g fill="${shade}"><circle cx="33" cy="49" r="3.5"/><circle cx="67" cy="49" r="3.5"/></g>`}
<ellipse cx="50" cy="47" rx="17" ry="19" fill="${skin}"/>
<path fill="${hairColour}" d="${hair.front}"/>
${chance(isOlder ? 0.5 : 0.25) ? glasses : ''}`
  return { wall, drawing }
}

const faces = 24
const womensNames = ['An', 'Hà', 'Yến', 'Lan', 'Ánh', 'Tâm', 'Châu', 'Linh', 'Trân', 'Vy', 'Thảo']
const nameOf = (id: number, kind: Kind) => `${kind}/${id % faces}`

/** The name of somebody's portrait, always the same for the same person. */
export const portraitOf = (id: number, fullName?: string) => {
  const isWoman = fullName ? womensNames.includes(fullName.split(' ').at(-1)!) : choicesOf(id).chance(0.5)
  return nameOf(id, isWoman ? 'women' : 'men')
}

/** Every portrait with its name. The company's first people have a face each; the others share them. */
export const portraits = () =>
  (['women', 'men'] as const).flatMap(kind =>
    Array.from({ length: faces }, (_, index) => {
      const id = 200000000101 + index
      const { wall, drawing } = bust(id, kind)
      return [
        nameOf(id, kind),
        `<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192" viewBox="0 0 100 100"><path fill="${wall}" d="M0 0H100V100H0Z"/>${drawing}</svg>`,
      ]
    }),
  )
