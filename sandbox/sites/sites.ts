/*
 * Serves the home page, an illustrated magazine and two plain www pages. The magazine's list and
 * its story pages are both built from `stories`, whose keys are the last segment of a story's
 * address. The home and magazine pages end with `follow`, which posts their address to the parent
 * window, so a new page in the frame needs it too. The www pages don't report theirs.
 */
import { html } from 'hono/html'
import { serviceOrigin } from '../../src/core/hosts.ts'
import { tokens } from '../identity/tokens.ts'
import { service } from '../service.ts'
import { page } from './pages.ts'

/** Tells the application which page its frame shows: browsers don't. */
const follow = html`<script>parent.postMessage({ address: location.href }, '*')</script>`

// The root address has the path `/`, which `pathOf` turns into `/localhost/`, so the slash at the
// end is needed. The magazine's close link leads here, and the application learns of it through
// `follow`.
service.get('/localhost/', c => c.html(page('An Phú', follow)))

/**
 * The order within an entry matters, since both routes take it apart by position: the picture's
 * name, the title, then any number of paragraphs.
 */
const stories = {
  'can-tin': [
    'food',
    'Người dậy sớm nhất căng tin',
    'Bốn giờ sáng, cô Hạnh đã nhóm bếp. Nồi nước dùng cần ba tiếng, nên ai ăn lúc bảy giờ cũng là nhờ cô dậy từ bốn giờ.',
    'Cô nhớ ai không ăn hành, ai thích thêm chanh. Hỏi bí quyết, cô chỉ cười: nấu như nấu cho nhà mình.',
  ],
  'le-loi': [
    'shop',
    'Cửa hàng Lê Lợi sau một tháng thay áo',
    'Quầy bánh dời ra cạnh cửa, lối đi rộng thêm nửa mét. Khách quen đứng lại lâu hơn, khách mới thì hỏi đường ít đi.',
    'Cả cửa hàng làm việc ấy trong ba đêm, sau giờ đóng cửa. Đêm cuối có bún bò của anh Bình.',
  ],
  'hai-cay-so': [
    'team',
    'Hai cây số đầu tiên của chị Lan',
    'Chị bắt đầu bằng cách đi bộ đến cửa hàng. Ba tháng sau chị chạy hết vòng hồ, chậm nhưng không dừng.',
    'Nhóm Chạy bộ mỗi sáng hẹn nhau lúc 5 giờ 30. Chị nói ai cũng theo kịp, vì người nhanh nhất luôn quay lại đón.',
  ],
  'tu-sach': [
    'library',
    'Năm cuốn sách mỏng cho một chuyến xe dài',
    'Tủ sách tầng 3 vừa có thêm bốn mươi đầu sách. Chúng tôi chọn năm cuốn đọc xong trước khi xe tới bến.',
    'Mượn hai cuốn trong hai tuần, và nhớ kẹp lại một tờ giấy nhỏ cho người đọc sau.',
  ],
} as const

const look = html`<style>
  h1 { margin: 0 0 4px; line-height: 1.4 }
  .close { float: right; padding: 10px 0 10px 16px; text-decoration: none }
  .story { display: block; margin-top: 16px; overflow: hidden; background: #fff; border-radius: 12px; color: inherit; text-decoration: none }
  .story b { display: block; padding: 12px 16px 16px; font-weight: 600 }
  img { display: block; width: 100%; aspect-ratio: 16 / 9; object-fit: cover }
  article img { margin: 16px 0; border-radius: 12px }
</style>`
/**
 * The alternative text is empty because the title beside the picture already says what it belongs
 * to.
 */
const picture = (name: string) => html`<img src="${serviceOrigin('static')}/pictures/${name}.png" alt="">`

service.get('/localhost/lifestyle', c => {
  // The reader only changes the greeting; without one the list still opens.
  const reader = tokens.owner(c.req.query('access_token'))
  return c.html(
    page(
      'Tạp chí An Phú',
      html`${look}<a class="close" href="/">Đóng tạp chí</a>
        <p>${reader ? `Chào ${reader.fullName}, số mới của bạn đây.` : 'Số mới của tháng này.'}</p>
        ${Object.entries(stories).map(
          ([path, [image, title]]) =>
            html`<a class="story" href="/lifestyle/${path}">${picture(image)}<b>${title}</b></a>`,
        )}${follow}`,
    ),
  )
})
service.get('/localhost/lifestyle/:story', c => {
  const story = stories[c.req.param('story') as keyof typeof stories]
  // This runs the service's own not-found handler, which replies 404 in plain text. It records
  // only paths under `/api/` or `/call/` as unanswered, so a mistyped story name isn't recorded.
  if (!story) return c.notFound()
  const [image, title, ...paragraphs] = story
  return c.html(
    page(
      title,
      html`${look}<article>${picture(image)}${paragraphs.map(text => html`<p>${text}</p>`)}</article>
        <p><a href="/lifestyle">Các bài khác</a></p>${follow}`,
    ),
  )
})

service.get('/www/', c => c.html(page('Quorvane', html`<p>Mọi việc trong ngày, gọn trong một ứng dụng.</p>`)))
service.get('/www/terms', c =>
  c.html(page('Điều khoản sử dụng', html`<p>Bản đầy đủ của các điều khoản sử dụng dịch vụ.</p>`)),
)
