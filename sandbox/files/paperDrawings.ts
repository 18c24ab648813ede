// The drawings behind the pictures in png/papers/. After a change: `npm run pictures`.

import { renderSVG } from 'uqr'
import { sampleCard } from './sampleCard.ts'

/**
 * There is no viewBox, so one unit is one pixel. Texts inherit the font from here.
 */
const drawing = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="Inter">${content}</svg>`

/**
 * The white square comes first, since an SVG has no background of its own. An M inside the strokes
 * lifts the pen, so one path holds the whole signature.
 */
const signature = (strokes: string) =>
  drawing(
    240,
    240,
    `<path fill="#fff" d="M0 0H240V240H0Z"/><path d="${strokes}" fill="none" stroke="#005ED9" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

const card = (lines: string[], more = '') =>
  drawing(
    960,
    608,
    `<path fill="#DDF1EC" d="M0 0H960V608H0Z"/>${more}
    ${lines.map((line, place) => `<text x="48" y="${88 + place * 60}" font-size="28" font-weight="${line === line.toUpperCase() ? 600 : 400}">${line}</text>`).join('')}
    <text x="912" y="576" text-anchor="end" font-size="26" font-weight="600" fill="#CA4E4A">THẺ MẪU, KHÔNG CÓ GIÁ TRỊ</text>`,
  )

/**
 * Encoded because the quotes and # signs of an SVG would break the attribute or the address. The
 * code spans x 650 to 920 on a card 960 wide.
 */
const qr = `<image x="650" y="40" width="270" height="270" href="data:image/svg+xml,${encodeURIComponent(renderSVG(sampleCard.qr, { border: 3 }))}"/>`

/**
 * The two fronts share their text; the second adds the QR code.
 */
export const papers = {
  'papers/signature1': signature(
    'M50 70V160M50 72C100 60 100 108 56 114 112 108 104 168 48 158M112 124V156M130 156V126C150 114 152 136 152 156M172 80V156M172 132C196 112 196 140 196 156',
  ),
  'papers/signature2': signature(
    'M60 70 44 166M40 84C112 44 112 104 60 116 120 110 96 176 50 158 100 150 112 140 118 122 112 170 134 150 140 124 140 168 176 130 180 78 160 120 170 170 204 138',
  ),
  'papers/signature3': signature(
    'M70 62 44 160M32 92C110 30 130 92 64 112 124 104 92 170 52 150 96 150 110 134 116 118 112 160 134 140 140 118 142 160 182 110 178 70 156 110 166 160 208 124M30 186C90 166 160 162 214 164',
  ),
  'papers/signature4': signature(
    'M30 100C70 50 72 90 46 164M112 66C92 100 84 140 90 160M40 126 120 108M158 120C124 108 116 166 156 132 150 166 190 146 208 122M140 88 158 100M50 188 196 168',
  ),
  'papers/card-front': card(sampleCard.front),
  'papers/card-front-qr': card(sampleCard.front, qr),
  'papers/card-back': card(sampleCard.back),
}
