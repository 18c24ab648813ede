import { ScrollView } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Tag } from '@/kit/labels/Tag'
import { Row } from '@/kit/lists/Row'
import { Card } from '@/kit/page/Cards'
import { EndSpace } from '@/kit/page/EndSpace'
import { Fact } from '@/kit/page/Fact'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { OwnSignature } from '@/services/hr/signature'
import { waitingPaper } from '../waitingPaper'
import { SignaturePicture } from './SignaturePicture'
import type { OwnSignatureLoad } from './useOwnSignature'

/** The tab of the user's own signature. */
export default function EmployeeSignatureList({ signature }: { signature: OwnSignatureLoad }) {
  return (
    <LoadView load={signature} waiting={waitingPaper}>
      {({ own }) =>
        own ? (
          <ScrollView contentContainerStyle={{ paddingTop: 12 }}>
            <SignatureCard own={own} />
            <Row
              isCard
              title="Thông tin chữ ký"
              text="Giấy tờ tuỳ thân và các phiên bản cũ"
              onPress={() => open('information')}
            >
              <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
            </Row>
            <Button
              text="Thay đổi chữ ký"
              hierarchy="secondary-gray"
              onPress={() => open('createSignature', { isEdit: true })}
              style={{ marginHorizontal: 16 }}
            />
            <EndSpace />
          </ScrollView>
        ) : (
          <NoSignature />
        )
      }
    </LoadView>
  )
}

export const SignatureCard = ({ own }: { own: OwnSignature }) => (
  <Card title="Chữ ký" right={<Tag text="Đang sử dụng" color="positive" style={{ paddingHorizontal: 0 }} />}>
    <SignaturePicture address={own.signature} height={160} />
    <Fact isBeside label="Mã chữ ký" text={own.code} />
    <Fact isBeside label="Ngày tạo" text={formatDate(own.createdAt, 'DD/MM/YYYY')} />
  </Card>
)

export const NoSignature = () => (
  <StateView
    icon="pen_tool"
    title="Bạn chưa có chữ ký điện tử"
    text="Chuẩn bị căn cước công dân để tạo chữ ký trong vài phút."
  >
    <Button text="Tạo chữ ký" onPress={() => open('settingInfo')} />
  </StateView>
)
