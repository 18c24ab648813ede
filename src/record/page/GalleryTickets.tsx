import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact, Facts } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { Byline } from './Byline'
import { Stars } from './Stars'
import { CardButton, Dot, TicketCard } from './TicketCard'

const show = () => open('GalleryTicket')

/** The showcase's cards of tickets. */
export default function GalleryTickets() {
  return (
    <Screen title="Thẻ phiếu" scrolls>
      <TicketCard
        code="#BT-0412"
        title="Tủ mát quầy sữa không lạnh, chảy nước ra lối đi"
        onPress={show}
        buttons={
          <>
            <CardButton
              label="Người phụ trách"
              text="Lê Minh Khôi"
              left={<Icon name="user" size={16} />}
              onPress={show}
            />
            <CardButton label="Trạng thái" text="Đang xử lý" left={<Dot color={colors.orange60} />} onPress={show} />
          </>
        }
      >
        <Facts>
          <Fact isHalf lines={1} label="Cửa hàng" text="Cửa hàng Nguyễn Thị Minh Khai" />
          <Fact isHalf label="Ngày tạo" text="18/06/2026 09:15" />
        </Facts>
      </TicketCard>
      <TicketCard
        code="#KH-2087"
        title="Giao thiếu hai món"
        right={<StatusBadge text="Chờ xử lý" color="Orange" />}
        onPress={show}
        footer={<Byline name="Đỗ Thị Mai" text="Chăm sóc khách hàng" />}
      >
        <Facts>
          <Fact isHalf label="Hạn xử lý" text="17/06/2026 17:00" color={colors.text.negative} />
          <Fact isHalf label="Số sao">
            <Stars value={2} size={16} />
          </Fact>
          <Fact label="Loại yêu cầu" missing="Chưa xác định" />
        </Facts>
      </TicketCard>
    </Screen>
  )
}
