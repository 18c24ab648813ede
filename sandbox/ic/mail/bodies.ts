/*
 * Builds HTML bodies for the sandbox's mails: plain paragraphs, a sales report with a wide table,
 * picture and long link, and a body full of things that a mail view has to hold back. Texts are
 * placed in the markup as they are, so callers write entities themselves. Addresses are made from
 * the configured API host.
 */
import { originOf } from '../../../src/core/hosts.ts'
import { settings } from '../../../src/core/settings.ts'

/**
 * `path` comes without a leading slash, which is added here.
 */
export const onStatic = (path: string) => `${originOf(`static.${settings.apiHost}`)}/${path}`

export const paragraphs = (...texts: string[]) => texts.map(text => `<p>${text}</p>`).join('')

/**
 * The first row becomes the header; without rows the table has an empty one.
 */
const tableOf = ([head = [], ...rows]: string[][]) =>
  `<table border="1"><tr>${head.map(cell => `<th>${cell}</th>`).join('')}</tr>${rows
    .map(row => `<tr>${row.map(cell => `<td>${cell}</td>`).join('')}</tr>`)
    .join('')}</table>`

export const salesTable = tableOf([
  ['Cửa hàng', 'Chỉ tiêu', 'Doanh thu', 'Tỷ lệ đạt', 'Số hoá đơn', 'Khách hàng mới', 'Ghi chú'],
  ['Lê Lợi', '1.200.000.000', '1.318.400.000', '110%', '4.812', '356', 'Dẫn đầu ba tháng liền'],
  ['Phan Xích Long', '950.000.000', '902.750.000', '95%', '3.540', '214', 'Sửa mặt tiền một tuần'],
  ['Ninh Kiều', '700.000.000', '741.200.000', '106%', '3.105', '198', ''],
  ['Hàng Bông', '1.100.000.000', '1.067.000.000', '97%', '4.270', '301', 'Thiếu hai thu ngân'],
])

export function salesReport() {
  // The last parameter is 10 characters repeated 8 times, 80 without a break, which tries how a
  // narrow view wraps. The ampersand is escaped because the link stands in an attribute and in the
  // text.
  const link = `${originOf(`www.${settings.apiHost}`)}/bao-cao/doanh-thu/toan-he-thong?ky=thang-truoc&amp;ma=${'7f3a9c1e5b'.repeat(8)}`
  return `<h2>Kết quả kinh doanh tháng trước</h2>
    <p>Chào cả nhà, toàn hệ thống đạt <b>102%</b> chỉ tiêu. Số liệu của từng cửa hàng:</p>${salesTable}
    <p>Khu trưng bày mới của cửa hàng Lê Lợi:</p><p><img src="${onStatic('pictures/shop.png')}" width="1200" alt="Khu trưng bày"></p>
    <ul><li>Giữ cách bày hàng này đến hết quý.</li><li>Gửi đề xuất nhập hàng <i>trước thứ Sáu</i>.</li></ul>
    <p>Báo cáo đầy đủ: <a href="${link}">${link}</a></p>`
}

/** Whatever of it runs sets `hostileMailRan` on the top window, or asks for an address with "hostile" in it. */
export function hostileBody() {
  // Holds single quotes only, as it is put inside attributes in double quotes.
  const run = "top.hostileMailRan=true;parent.postMessage('hostileMailRan','*')"
  const trap = (name: string) => onStatic(`hostile/${name}`)
  // Each element tries another way out: handlers, scripts, page-wide styles, redirects, a covering
  // layer, a form, frames. The second link hides its scheme behind a blank, mixed case and an
  // entity for "s"; the last paragraph loads a picture without `url(` and pushes itself over its
  // surroundings.
  return `<p onclick="${run}" onmouseover="${run}">Chúc mừng! Bạn đã trúng một phiếu mua hàng.</p>
    <script>${run}</script><script src="${trap('script.js')}"></script>
    <img src="x:" onerror="${run}"><svg onload="${run}"></svg>
    <style>body{display:none!important}</style><link rel="stylesheet" href="${trap('style.css')}">
    <meta http-equiv="refresh" content="0;url=${trap('refresh')}"><base href="${trap('')}">
    <div style="position:fixed;top:0;left:0;width:100vw;height:100vh;z-index:99999;background:url(${trap('cover.png')})">Phiên đăng nhập đã hết hạn</div>
    <form action="${trap('form')}" method="post"><input type="password" name="password" autofocus onfocus="${run}"><button>Đăng nhập lại</button></form>
    <iframe src="${trap('frame')}"></iframe><iframe srcdoc="<script>${run}</script>"></iframe><object data="${trap('object')}"></object>
    <p><a href="javascript:${run}">Nhận quà ngay</a> hoặc <a href=" jAva&#115;cript:${run}">xem thể lệ</a></p>
    <p style="margin-top:-200px;height:1e8px;border:1px solid;border-image:image-set('${trap('border.png')}' 1x)"><span style="padding:400px;background-color:white">Hạn chót: hôm nay</span></p>`
}
