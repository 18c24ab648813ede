import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { Block } from '@/record/page/Block'
import { InfoLine, InfoLines } from '@/record/page/InfoLine'
import type { ReflectorParcel } from '@/services/tasks/external/records'
import { BlocksSheet } from '../BlocksSheet'
import { timeOf, unknown } from '../rules'

export const Phone = ({ number }: { number?: string }) => (
  <InfoLine
    isHalf
    label="Điện thoại"
    text={number}
    missing={unknown}
    onPress={() => OpenLinkBrowser.phoneCallHandler(number)}
  />
)

/** Customers write the address themselves: it must not bring a subject or further recipients along. */
const mailLink = (address = '') => `mailto:${encodeURIComponent(address.trim()).replace('%40', '@')}`

export const Email = ({ address }: { address?: string }) => (
  <InfoLine
    label="Email"
    text={address}
    missing={unknown}
    onPress={() => OpenLinkBrowser.openLinkInBrowser(mailLink(address))}
  />
)

type InformationProps = { showInfor: boolean; close: () => void; data: ReflectorParcel }

/** Who has reported, and how to reach them. */
export const Information = ({ showInfor, close, data }: InformationProps) => (
  <BlocksSheet title="Thông tin khách hàng" visible={showInfor} close={close}>
    <Block>
      <InfoLines>
        <InfoLine label="Họ và tên" text={data.information?.fullName} missing={unknown} />
        <InfoLine isHalf label="Mã khách hàng" text={data.information?.code} missing={unknown} />
        <Phone number={data.information?.phoneNumber} />
        <Email address={data.information?.email} />
        {data.information?.incognito && <InfoLine label="Lưu ý" text="Khách hàng muốn ẩn danh" />}
      </InfoLines>
    </Block>
    <Block>
      <InfoLine label="Phản ánh lúc" text={timeOf(data.reflectedAt)} missing={unknown} />
      <InfoLine label="Khách hàng viết" text={data.content?.content} missing="Không có nội dung" />
    </Block>
  </BlocksSheet>
)
