/** Prints the sandbox's documents to sign into sandbox/pdf: `node scripts/samplePdfs.mjs`. */
import { chromium as browser } from '@playwright/test'
import { papers, places } from '../sandbox/files/documentsToSign.ts'
import { chromium } from './chromium.mjs'

const closing = [
  [
    'Giải quyết vướng mắc',
    'Mọi vướng mắc được các bên trao đổi trực tiếp trên tinh thần hợp tác. Nếu không thống nhất được, Phòng Nhân sự chủ trì buổi làm việc trong vòng bảy ngày kể từ khi nhận đề nghị.',
  ],
  [
    'Hiệu lực',
    'Văn bản có hiệu lực kể từ khi người cuối cùng ký. Bản ký điện tử có giá trị như bản giấy, mỗi bên được tải và lưu giữ một bản.',
  ],
]

const clause = ([title, text], index) => `<h3>Điều ${index + 1}. ${title}</h3><p>${text}</p>`
const captions = (texts, { y, width }) =>
  texts
    .map(
      (text, column) =>
        `<b class="caption" style="left:${places.columns[column] * 100}%;bottom:${101 - y * 100}%;width:${width * 100}%">${text}</b>`,
    )
    .join('')

function html({ title, clauses }) {
  const all = [...clauses, ...closing].map(clause)
  const pages = [
    `<center><b>CỘNG HÒA XÃ HỘI CHỦ NGHĨA VIỆT NAM<br>Độc lập - Tự do - Hạnh phúc</b><h1>${title}</h1>Tập đoàn An Phú</center>${all.slice(0, 2).join('')}${captions(['Ký nháy', 'Ký nháy', 'Ký nháy'], places.initials)}`,
    all.slice(2, -1).join(''),
    `${all.at(-1)}<p>Các bên đã đọc, hiểu rõ và cùng ký tên dưới đây.</p>${captions(['Người ký thứ nhất', 'Người ký thứ hai', 'Người ký thứ ba'], places.signature)}`,
  ]
  return `<meta charset="utf-8"><style>
    body { margin: 0; font: 21px/1.6 serif }
    section { position: relative; box-sizing: border-box; height: 296mm; padding: 22mm; break-after: page }
    h1 { font-size: 28px; margin: 36px 0 0; text-transform: uppercase } h3 { margin-bottom: 0 } p { margin-top: 6px; text-align: justify }
    .caption, footer { position: absolute; text-align: center; font-size: 18px } footer { inset: auto 0 10mm }
  </style>${pages.map((page, index) => `<section>${page}<footer>${index + 1}/${pages.length}</footer></section>`).join('')}`
}

const window = await browser.launch({ executablePath: chromium() })
const page = await window.newPage()
for (const [name, paper] of Object.entries(papers)) {
  await page.setContent(html(paper))
  await page.pdf({ path: `sandbox/pdf/${name}.pdf`, format: 'A4' })
}
await window.close()
