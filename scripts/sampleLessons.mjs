/** Makes the sandbox's lesson files in sandbox/lessons: `node scripts/sampleLessons.mjs`. Needs ffmpeg, or FFMPEG set. */
import { execFileSync } from 'node:child_process'
import { writeFileSync } from 'node:fs'
import { chromium as browser } from '@playwright/test'
import { chromium } from './chromium.mjs'

const steps = [
  ['Chào đón', 'Mỉm cười và chào khách trong năm giây đầu tiên.', '#155EEF'],
  ['Lắng nghe', 'Nhìn vào khách, hỏi câu hỏi mở và nhắc lại ý chính.', '#087B51'],
  ['Tư vấn', 'Gợi ý hai lựa chọn phù hợp, nói rõ lợi ích của từng món.', '#6744C0'],
  ['Cảm ơn', 'Luôn nói lời cảm ơn và hẹn gặp lại khi khách ra về.', '#A65100'],
]

const base = '<meta charset="utf-8"><style>body { margin: 0; font-family: sans-serif }</style>'
const slide = ([title, text, color], index) =>
  `<section style="box-sizing:border-box;width:640px;height:360px;padding:56px;background:${color};color:white;break-after:page">
    <p style="font-size:20px;margin:0">Bước ${index + 1}/${steps.length}</p><h1 style="font-size:56px;margin:16px 0">${title}</h1>
    <p style="font-size:28px;line-height:1.4;margin:0">${text}</p></section>`
const chapter = ([title, text, color], index) =>
  `<h2 style="color:${color}">${index + 1}. ${title}</h2><p>${text}</p><p style="${index === 1 ? 'break-after:page' : ''}">Hãy tập bước này cùng một đồng nghiệp trước ca làm việc, rồi nhờ trưởng ca góp ý.</p>`

const certificate = (ink, paper, line) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="400" viewBox="0 0 640 400" font-family="sans-serif" text-anchor="middle"><rect width="640" height="400" fill="${paper}"/><rect x="20" y="20" width="600" height="360" rx="12" fill="none" stroke="${ink}" stroke-width="4"/><path d="M296 290l-14 66 38-18 38 18-14-66z" fill="${ink}" opacity=".5"/><circle cx="320" cy="270" r="42" fill="${ink}"/><path d="M300 270l14 14 26-28" fill="none" stroke="${paper}" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/><text x="320" y="130" font-size="52" font-weight="bold" fill="${ink}">CHỨNG NHẬN</text><text x="320" y="180" font-size="26" fill="#343D4F">${line}</text></svg>\n`

const to = name => `sandbox/lessons/${name}`
const ffmpeg = (args, input) =>
  execFileSync(process.env.FFMPEG ?? 'ffmpeg', ['-y', '-v', 'error', ...args.split(' ')], { input })

const window = await browser.launch({ executablePath: chromium(), args: ['--disable-lcd-text'] })
const page = await window.newPage({ viewport: { width: 640, height: 400 } })
async function shot(html, path, height = 360) {
  await page.setContent(base + html)
  return page.screenshot({ path, clip: { x: 0, y: 0, width: 640, height } })
}

const frames = []
for (const [index, step] of steps.entries()) frames.push(await shot(slide(step, index)))
await shot(
  slide(['Học tập', 'Mỗi ngày một bài, giỏi nghề hơn hôm qua.', '#053A9A'], 0).replace(/Bước [\d/]+/, '&nbsp;'),
  to('subject.png'),
)
await shot(certificate('#A65100', '#FFF7DB', 'Đã hoàn thành chương trình đào tạo'), to('certificate.png'), 400)
await shot(certificate('#646C7D', '#F4F6F9', 'Hoàn thành các môn học để nhận'), to('certificate-suggested.png'), 400)
writeFileSync(to('certificate.svg'), certificate('#014AC8', '#EEF4FF', 'Đã hoàn thành chương trình đào tạo'))

await page.setContent(base + steps.map(slide).join(''))
await page.pdf({ path: to('slides.pdf'), width: '640px', height: '360px', printBackground: true })
await page.setContent(
  `${base}<main style="font-size:24px;line-height:1.6"><h1>Sổ tay nhân viên cửa hàng</h1>${steps.map(chapter).join('')}</main>`,
)
await page.pdf({ path: to('handbook.pdf'), format: 'A4', margin: { top: 70, right: 70, bottom: 70, left: 70 } })
await window.close()

ffmpeg(
  `-f image2pipe -framerate 1/3 -i - -vf fps=5 -c:v libx264 -profile:v baseline -pix_fmt yuv420p -crf 28 -movflags +faststart ${to('video.mp4')}`,
  Buffer.concat(frames),
)
ffmpeg(
  `-f lavfi -i aevalsrc=0.3*sin(2*PI*(523+131*mod(floor(t)\\,3))*t)*exp(-4*mod(t\\,1)):d=12:s=22050 -b:a 24k ${to('sound.mp3')}`,
)
