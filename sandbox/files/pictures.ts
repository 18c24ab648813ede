// The drawings behind the pictures in png/. After a change: `npm run pictures`.

import { bust } from './portraits.ts'

/**
 * The viewBox keeps the units the shapes are drawn in, while the picture itself is twice as large
 * for sharpness: 360 by 202 units come out as 720 by 404 pixels.
 */
const drawing = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 2}" height="${height * 2}" viewBox="0 0 ${width} ${height}">${content}</svg>`

const sun = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="25" fill="#FCE2A4"/><circle cx="${x}" cy="${y}" r="17" fill="#FDCE6C"/>`

/**
 * Just the shapes; drawing wraps them later. What comes later covers what came before, so the sea
 * from y 94 down has to follow the hills. The hull reaches from 89 to 97 and so dips below that
 * horizon. The three pale strokes at y 99, 106 and 113 are centred on x 262, the same as the sun,
 * and have to move with it.
 */
const boat = `<path fill="#BED9FA" d="M0 0H360V202H0Z"/><path fill="#CFE2FC" d="M0 74H360V110H0Z"/>
${sun(262, 52)}
<path fill="#8FB3EB" d="M0 94C40 58 66 50 92 60 118 68 126 52 150 60 176 68 200 88 222 94Z"/>
<path fill="#6C9AE0" d="M0 94C30 74 50 78 70 84 100 92 120 92 140 94Z"/>
<path fill="#A7C6F3" d="M150 94C190 70 212 70 236 74 282 62 300 66 360 94Z"/>
<path fill="#4F86DC" d="M0 94H360V202H0Z"/>
<path fill="#fff" d="M118 56 140 86H118Z"/><path fill="#E8F0FE" d="M115 64V86H102Z"/>
<path fill="#1D3F86" d="M100 89H142Q138 97 132 97H110Q104 97 100 89Z"/>
<g stroke-width="3" stroke-linecap="round"><path stroke="#DDD2AC" d="M238 99H286M246 106H278M254 113H270"/>
<path stroke="#7FA8E8" stroke-width="2" d="M24 112H94M180 126H244M292 118H336M60 138H150M210 158H300M20 172H70M120 184H190"/></g>`

/**
 * The desk top begins at y 140, and the screen's foot and the mug both end there, so they move
 * together. The pot comes last and starts at y 152, where the leaves meet.
 */
const office = `<path fill="#E3EDFD" d="M0 0H360V202H0Z"/>
<rect x="30" y="22" width="132" height="92" rx="6" fill="#fff"/><path fill="#BED9FA" d="M36 28H93V108H36ZM99 28H156V108H99Z"/>
<path fill="#8FB3EB" d="M36 82H48V66H62V108H36ZM66 108V54H84V108ZM99 74H116V108H99ZM120 108V60H134V78H150V108Z"/>
<path fill="#C9D9F5" d="M0 160H360V202H0Z"/>
<rect x="206" y="62" width="96" height="62" rx="6" fill="#343D4F"/><rect x="211" y="67" width="86" height="52" rx="3" fill="#508DFF"/>
<path stroke="#fff" stroke-width="4" stroke-linecap="round" fill="none" d="M221 107V97M233 107V89M245 107V93M257 107V80"/><circle cx="281" cy="84" r="8" fill="#FDCE6C"/>
<path fill="#495365" d="M248 124H260L263 140H245Z"/>
<rect x="112" y="140" width="224" height="9" rx="3" fill="#C98F62"/><path fill="#A8734B" d="M126 149H134V190H126ZM314 149H322V190H314Z"/>
<path fill="#F86E6D" d="M146 126H162V136Q162 140 158 140H150Q146 140 146 136Z"/><path fill="none" stroke="#F86E6D" stroke-width="2.5" d="M162 129Q168 129 168 132.5T162 136"/>
<path fill="#10AE76" d="M66 152C46 140 46 116 54 108 64 118 68 134 66 152ZM66 152C64 126 74 108 88 104 92 120 84 142 66 152ZM66 152C74 140 88 132 98 136 94 148 80 154 66 152Z"/>
<path fill="#F78F24" d="M52 152H82L78 184H56Z"/>`

/**
 * Eight stripes of 26 units, red first, run from x 76 to 284 and stand out 6 units past the shop's
 * wall on both sides. The arc's radius of 13 is half a stripe, which makes each lower edge a full
 * half ellipse, hanging 11 units down; a new stripe width needs a new radius.
 */
const awning = Array.from(
  { length: 8 },
  (_, i) =>
    `<path fill="${i % 2 ? '#fff' : '#F86E6D'}" d="M${76 + i * 26} 62H${102 + i * 26}V84A13 11 0 0 1 ${76 + i * 26} 84Z"/>`,
).join('')
/**
 * The awning starts at y 62, right where the sign board ends, and hangs to 95, clear of the window
 * at 106. The goods in the window all stand on y 156, its lower edge. The sign's text is centred
 * on x 180, the middle of the picture.
 */
const shop = `<path fill="#D7F2E5" d="M0 0H360V202H0Z"/><path fill="#fff" d="M22 50A10 10 0 0 1 24 30 14 14 0 0 1 50 28 11 11 0 0 1 58 50Z"/>
<path fill="#A9DFC6" d="M0 166H360V202H0Z"/>
<rect x="82" y="40" width="196" height="134" fill="#FFF7E3"/><rect x="82" y="34" width="196" height="28" rx="4" fill="#343D4F"/>
<text x="180" y="53" text-anchor="middle" font-family="Inter, Arial, sans-serif" font-size="14" font-weight="600" fill="#fff">An Phú</text>
<rect x="94" y="106" width="98" height="50" rx="3" fill="#BED9FA"/><rect x="208" y="102" width="52" height="72" rx="3" fill="#508DFF"/><rect x="214" y="108" width="40" height="40" rx="2" fill="#BED9FA"/><circle cx="217" cy="156" r="2.5" fill="#fff"/>
<path fill="#F78F24" d="M102 156V138H118V156Z"/><path fill="#9580E8" d="M122 156V130H134V156Z"/><circle cx="148" cy="148" r="8" fill="#F86E6D"/><path fill="#10AE76" d="M162 156V142H184V156Z"/>
${awning}
<path fill="#10AE76" d="M304 150C288 138 292 112 308 106 324 112 328 138 312 150ZM34 156C22 146 24 126 36 120 50 126 52 146 42 156Z"/><path fill="#A8734B" d="M305 148H311V172H305ZM36 154H41V172H36Z"/>`

/**
 * The chopsticks come before the bowl, so the rim hides their lower ends. The rim is 96 units to
 * each side of x 180, which matches the bowl's own width of 84 to 276; the soup's ellipse is
 * smaller, and what floats in it is drawn after it.
 */
const food = `<path fill="#FEE7CA" d="M0 0H360V202H0Z"/><path fill="#F9D2A2" d="M0 172H360V202H0Z"/><ellipse cx="180" cy="176" rx="70" ry="6" fill="#EDBE88"/>
<path fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" d="M146 62C136 50 156 42 146 28M180 56C170 44 190 36 180 20M214 62C204 50 224 42 214 28"/>
<path stroke="#A8734B" stroke-width="5" stroke-linecap="round" d="M196 92 310 34M206 96 318 48"/>
<path fill="#F8FAFC" d="M84 96H276C276 140 246 168 222 174H138C114 168 84 140 84 96Z"/><path fill="#508DFF" d="M88 116H272L269 126H91Z"/>
<ellipse cx="180" cy="96" rx="96" ry="18" fill="#E8EDF5"/><ellipse cx="180" cy="97" rx="86" ry="13" fill="#F2B866"/>
<path fill="none" stroke="#FFF7E3" stroke-width="4" stroke-linecap="round" d="M112 98Q130 90 148 98T184 98 220 98M126 104Q144 97 162 104T198 104"/>
<path fill="#C4574F" d="M196 92Q212 84 230 92 222 102 204 101Z"/><path fill="#DB7F74" d="M222 96Q236 89 250 96 242 105 228 103Z"/>
<g fill="#10AE76"><circle cx="140" cy="91" r="4"/><circle cx="164" cy="89" r="3"/><circle cx="184" cy="92" r="4"/><circle cx="152" cy="100" r="3"/></g>
<path fill="#90BF2C" d="M42 176A20 20 0 0 1 82 176Z"/><path fill="#E4F5C5" d="M47 176A15 15 0 0 1 77 176Z"/>`

/** Any number gives a face; those at the back come first. */
const colleagues: [face: number, middle: number, size: number][] = [
  [54, 46, 1.05],
  [45, 314, 1.05],
  [35, 112, 1.2],
  [47, 248, 1.2],
  [58, 180, 1.4],
]
/**
 * A bust is 100 units wide and high, so taking off size * 50 centres it on its middle, and 204 -
 * size * 100 puts its foot 2 units below the picture's edge. The last one, size 1.4 at 180, moves
 * to x 110 and y 64. No kind is given, so the face number alone decides everything, and any change
 * to the order of choices in bust changes this picture too.
 */
const team = `<path fill="#E6E2FE" d="M0 0H360V202H0Z"/><circle cx="180" cy="130" r="118" fill="#D5CEFC"/>
<g fill="#FDCE6C"><circle cx="50" cy="40" r="5"/><circle cx="316" cy="58" r="6"/></g><g fill="#F86E6D"><circle cx="92" cy="24" r="4"/><circle cx="286" cy="26" r="5"/></g><g fill="#508DFF"><circle cx="30" cy="84" r="4"/><circle cx="336" cy="100" r="4"/></g>
${colleagues.map(([face, middle, size]) => `<g transform="translate(${middle - size * 50} ${204 - size * 100}) scale(${size})">${bust(face).drawing}</g>`).join('')}`

/**
 * Unlike the scenes above, this returns a finished SVG. The sign is drawn in a box of 48 units:
 * moved to 276, 42 it keeps 12 units of white on each side of the 72 unit square. SVG text doesn't
 * wrap, so title and text have to fit between x 28 and the square at 264.
 */
const banner = (title: string, text: string, [wall, ring, disc]: [string, string, string], sign: string) =>
  drawing(
    360,
    124,
    `<path fill="${wall}" d="M0 0H360V124H0Z"/><circle cx="300" cy="70" r="78" fill="${ring}"/><circle cx="300" cy="70" r="54" fill="${disc}"/>
<rect x="264" y="30" width="72" height="72" rx="16" fill="#fff"/><g transform="translate(276 42)">${sign}</g>
<g font-family="Inter, Arial, sans-serif"><text x="28" y="57" font-size="17" font-weight="600" fill="#101829">${title}</text><text x="28" y="82" font-size="14" fill="#343D4F">${text}</text></g>`,
  )

/**
 * The white pulse line shows just where it crosses the heart, since the square behind the sign is
 * white as well.
 */
const heart =
  '<path fill="#EB4249" d="M24 42C10 33 4 26 4 17A11 11 0 0 1 24 11 11 11 0 0 1 44 17C44 26 38 33 24 42Z"/><path fill="none" stroke="#fff" stroke-width="3" stroke-linejoin="round" d="M2 23H14L18 14 25 31 30 19 32 23H46"/>'
/**
 * The right page mirrors the left one about x 24, so a change to one needs its twin.
 */
const book =
  '<path fill="#508DFF" d="M24 12C18 7 10 6 3 8V38C10 36 18 37 24 42Z"/><path fill="#155EEF" d="M24 12C30 7 38 6 45 8V38C38 36 30 37 24 42Z"/><path fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" d="M9 16Q14 15 18 18M9 23Q14 22 18 25M30 18Q34 15 39 16M30 25Q34 22 39 23"/>'
/**
 * The disc follows the ribbons to cover their lower ends.
 */
const medal =
  '<path fill="#F86E6D" d="M10 2H20L28 20 20 24Z"/><path fill="#508DFF" d="M38 2H28L20 20 28 24Z"/><circle cx="24" cy="31" r="14" fill="#F2C31F"/><path fill="#fff" d="M24 22 26.6 28 33 28.6 28.2 32.8 29.6 39 24 35.7 18.4 39 19.8 32.8 15 28.6 21.4 28Z"/>'

/** Stands for the photo of an identity card: shapes in place of anybody's data. */
const card = (content: string) =>
  drawing(
    240,
    150,
    `<path fill="#DDF5E9" d="M0 0H240V150H0Z"/><g stroke="#8FB3A0" stroke-width="6" stroke-linecap="round">${content}</g>`,
  )
/**
 * The group in card gives its stroke to everything inside, so the filled shapes have to switch it
 * off, and the red line replaces its colour.
 */
const cardFront = card(
  '<rect x="18" y="54" width="58" height="76" rx="4" fill="#BED9FA" stroke="none"/><circle cx="47" cy="82" r="13" fill="#6C9AE0" stroke="none"/><path fill="#6C9AE0" stroke="none" d="M24 130A23 28 0 0 1 70 130Z"/><path stroke="#EB4249" d="M70 26H170"/><path d="M94 62H200M94 82H216M94 102H170M94 122H206"/>',
)
/**
 * The circle sets a thinner stroke of 3 and no fill, as a shape without a fill of its own would
 * come out black.
 */
const cardBack = card(
  '<rect x="18" y="44" width="38" height="30" rx="5" fill="#FCCB68" stroke="none"/><path d="M21 24H150M76 50H130M76 68H116M21 100H219M21 116H219M21 132H219"/><circle cx="192" cy="48" r="20" fill="none" stroke-width="3"/>',
)

/** Pictures for news, and banners for the home page, by name. */
export const pictures: Record<string, string> = {
  boat: drawing(360, 202, boat),
  office: drawing(360, 202, office),
  shop: drawing(360, 202, shop),
  food: drawing(360, 202, food),
  team: drawing(360, 202, team),
  cardFront,
  cardBack,
  health: banner('Khám sức khoẻ định kỳ', 'Tuần này tại tầng 5', ['#FDF0CC', '#FCDD94', '#FCCB68'], heart),
  library: banner('Tủ sách An Phú', 'Mượn sách miễn phí tại tầng 3', ['#E3EDFD', '#C4DAFB', '#9CC1F8'], book),
  race: banner('Giải chạy mùa thu', 'Đăng ký cùng đội của bạn', ['#DDF5E9', '#B5E8D0', '#86D9B3'], medal),
}
