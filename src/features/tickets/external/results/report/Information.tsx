/*
 * Shows the customer's details in a sheet, with a phone number that calls and an email address
 * that opens a mail link when pressed. `Phone` and `Email` are exported because the carrier's
 * report places them directly on its page.
 */
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { Fact, Facts } from '@/kit/page/Fact'
import { Block } from '@/record/page/Block'
import type { ReflectorParcel } from '@/services/tasks/external/records'
import { BlocksSheet } from '../BlocksSheet'
import { timeOf, unknown } from '../rules'

/**
 * Marked `isHalf`, so it expects a neighbour that is a half as well, such as the customer's code.
 */
export const Phone = ({ number }: { number?: string }) => (
  <Fact
    isHalf
    label="Điện thoại"
    text={number}
    missing={unknown}
    onPress={() => OpenLinkBrowser.phoneCallHandler(number)}
  />
)

/** Customers write the address themselves: it must not bring a subject or further recipients along. */
const mailLink = (address = '') => `mailto:${encodeURIComponent(address.trim()).replace('%40', '@')}`

/**
 * The address is shown as written but encoded for the link: a `?` becomes `%3F` and a comma `%2C`,
 * and just the first `@` is turned back.
 */
export const Email = ({ address }: { address?: string }) => (
  <Fact
    label="Email"
    text={address}
    missing={unknown}
    onPress={() => OpenLinkBrowser.openLinkInBrowser(mailLink(address))}
  />
)

/**
 * The parent owns `showInfor`; the sheet can only ask to be closed through `close`.
 */
type InformationProps = { showInfor: boolean; close: () => void; data: ReflectorParcel }

/** Who has reported, and how to reach them. */
export const Information = ({ showInfor, close, data }: InformationProps) => (
  <BlocksSheet title="Thông tin khách hàng" visible={showInfor} close={close}>
    <Block>
      <Facts>
        <Fact label="Họ và tên" text={data.information?.fullName} missing={unknown} />
        <Fact isHalf label="Mã khách hàng" text={data.information?.code} missing={unknown} />
        <Phone number={data.information?.phoneNumber} />
        <Email address={data.information?.email} />
        {data.information?.incognito && <Fact label="Lưu ý" text="Khách hàng muốn ẩn danh" />}
      </Facts>
    </Block>
    <Block>
      <Fact label="Phản ánh lúc" text={timeOf(data.reflectedAt)} missing={unknown} />
      <Fact label="Khách hàng viết" text={data.content?.content} missing="Không có nội dung" />
    </Block>
  </BlocksSheet>
)
