/*
 * Feeds formatted text of several kinds to the components that render HTML, and opens a web page
 * and a system message beside them. The sample strings are built once when the module loads, and
 * the announcement is shared by three components so their results can be compared. Two switches
 * hold back the heavier samples until a button is pressed. The last button works differently: it
 * puts a message into the store rather than into this page's state.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { Button } from '@/kit/buttons/Button'
import { Section } from '@/kit/gallery/parts'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { TableHint } from '@/kit/html/TableHint'
import { Screen } from '@/kit/page/Screen'
import { WebPage } from '@/kit/page/WebPage'
import { settingApp } from '@/kit/settingApp'
import { ContentExpander } from '@/kit/text/ContentExpander'
import { ParseHTML } from '@/kit/text/ParseHTML'
import { boundActions } from '@/store'

/**
 * One text covers many kinds of markup: a link to a profile, inline styles, a list nested in a
 * list item, a table of three columns with a header and two rows, a picture with a fixed width,
 * and two embedded frames, of which the second alone states a width. Both serviceOrigin calls run
 * at module load, so the addresses stay as they were at that moment.
 */
const announcement = `
<h2>Lịch nghỉ Tết Nguyên đán 2031</h2>
<p>Kính gửi <a href="${serviceOrigin('hr')}/colleague/profile/200000000102">Trần Văn Bình</a> và toàn thể anh chị em,</p>
<p>Công ty thông báo <b>lịch nghỉ Tết</b> từ thứ Ba, <u>21/01/2031</u> đến hết <i>thứ Hai, 27/01/2031</i>. Cửa hàng dưới 80 m<sup>2</sup> mở cửa lại từ mùng 4, <span style="color: #ce2732">không phải đăng ký</span>.</p>
<ol><li>Bàn giao công việc trước 17:00 ngày 20/01.</li><li>Khoá tủ, tắt điện:<ul><li>quầy thu ngân</li><li>kho lạnh (chỉ tắt đèn)</li></ul></li><li>Gửi ảnh niêm phong cho <a href="mailto:hc@example.vn">phòng Hành chính</a>.</li></ol>
<table><tbody><tr><th>Cửa hàng</th><th>Trực</th><th>Mở lại</th></tr><tr><td>An Phú</td><td>Ẩn, Ẵm, Ễnh</td><td>24/01</td></tr><tr><td>Nguyễn Thị Minh Khai</td><td>Hà</td><td>25/01</td></tr></tbody></table>
<div class="se-component se-image-container __se__float-none"><figure><img src="${serviceOrigin('static')}/pictures/boat.png" alt="Bến thuyền" style="width: 300px;"></figure></div>
<blockquote><p>Chúc mừng năm mới, an khang thịnh vượng!</p></blockquote>
<hr><iframe src="https://www.youtube.com/embed/abcdefghijk"></iframe>
<iframe width="300" src="https://www.tiktok.com/embed/v2/1234567890123456789"></iframe>`

/**
 * The broken markup is deliberate input: paragraphs, bold text and table cells are left open, a
 * bare < stands in '3 < 5', and scripts appear as elements, attributes and addresses. The table
 * row has seven cells, and the third holds 'dài' 30 times, 90 letters without a space to wrap at.
 * Tidying the tags would remove the cases ParseHTML is given here.
 */
const hostile = `<p onclick="alert(1)">Chữ <b>đậm không đóng <script>alert(1)</script><a href="javascript:alert(1)">liên kết có mã</a>
<p style="position:fixed;top:0;color:#fff">Chữ trắng trên nền trắng<img src=x onerror=alert(1)>
<table><tr><td>Ô không đóng<td>3 < 5 &amp; 7 > 2<td>${'dài'.repeat(30)}<td>Cột 4<td>Cột 5<td>Cột 6<td>Cột 7</table><style>* { display: none }</style>
<svg onload=alert(1)><text>Không hiện</text></svg><iframe src="javascript:alert(1)"></iframe>Hết.`

/** 200 KB on one line. */
const long = '<p>Chữ <b>đậm</b> và <i>nghiêng</i> nối nhau, không một lần xuống dòng trong mã nguồn.</p>'.repeat(2100)

/**
 * Goes to the store through setDataTKVModal. No component in this page's tree receives it, so the
 * drawing happens wherever that store value is read.
 */
const news = {
  title: 'Phiên bản 2.0',
  content: '<p>Chấm công nhanh hơn, <b>không cần mạng</b>.</p>',
  attachments: [{ name: 'Hướng dẫn.pdf', url: 'https://localhost:1/guide.pdf' }],
}

export default function HtmlPage() {
  // The long string exists from module load, but SafeHtml is mounted only while this is true, so
  // opening the page does not pay for parsing it. Pressing again unmounts it, and the next press
  // starts from the beginning.
  const [isLongShown, setIsLongShown] = useState(false)
  // Independent of the other switch, so both samples can be open together. The expander gets the
  // same announcement with a limit of 192.
  const [isCutShown, setIsCutShown] = useState(false)
  // The box around WebPage has a fixed height of 200 because inside a scrolling parent a child
  // that fills its space has no bounded height to fill.
  return (
    <Screen title="Văn bản có định dạng" scrolls isWhite>
      <Section title="SafeHtml, TableHint, ParseHTML">
        <TableHint html={announcement} />
        <SafeHtml html={announcement} />
      </Section>
      <Section title="Mã lạ và thẻ không đóng">
        <ParseHTML content={hostile} />
        <Button text="200 KB trên một dòng" hierarchy="secondary-gray" onPress={() => setIsLongShown(!isLongShown)} />
        {isLongShown && <SafeHtml html={long} />}
      </Section>
      <Section title="ContentExpander">
        <Button text="Văn bản rút gọn" hierarchy="secondary-gray" onPress={() => setIsCutShown(!isCutShown)} />
        {isCutShown && (
          <ContentExpander value={announcement} options={{ limit: 192 }} contentWidth={settingApp.width_32} />
        )}
      </Section>
      <Section title="WebPage">
        <View style={{ height: 200 }}>
          <WebPage address={`${serviceOrigin('tasks')}/ticket/1`} />
        </View>
      </Section>
      <Section title="ModalNoti_TKV">
        <Button text="Tin hệ thống" hierarchy="secondary-gray" onPress={() => boundActions.setDataTKVModal(news)} />
      </Section>
    </Screen>
  )
}
