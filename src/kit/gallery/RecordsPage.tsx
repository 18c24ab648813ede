import { View } from 'react-native'
import { Icon } from '../icons/Icon'
import { StatusBadge } from '../labels/StatusBadge'
import { Row } from '../lists/Row'
import { Timeline } from '../lists/Timeline'
import { InformationRow } from '../page/InformationRow'
import { Screen } from '../page/Screen'
import { PersonRow } from '../people/PersonRow'
import { colors } from '../tokens'
import { Section } from './parts'
import { longName } from './people'

export default function RecordsPage() {
  return (
    <Screen title="Chi tiết một phiếu" scrolls isWhite>
      <Section title="InformationRow">
        <View>
          <InformationRow label="Mã nhân viên" text="AP00101" />
          <InformationRow label="Người yêu cầu" text={longName} />
          <InformationRow label="Ghi chú" text="" />
          <InformationRow icon="clock" label="Trạng thái">
            <StatusBadge text="Đã duyệt" color="Green" />
          </InformationRow>
        </View>
      </Section>
      <Section title="StatusBadge">
        <View style={{ flexDirection: 'row', gap: 8 }}>
          <StatusBadge text="Mới" color="Blue" />
          <StatusBadge text="Chờ duyệt" color="Orange" />
          <StatusBadge text="Bị từ chối" color={colors.red70} />
          <StatusBadge text={undefined} />
        </View>
      </Section>
      <Section title="Row" isWide>
        <View>
          <Row
            left={<Icon name="users" size={20} color={colors.blue} />}
            title="Phép năm của bạn đã được duyệt"
            text="Trần Quốc Bảo đồng ý cho bạn nghỉ thứ Năm, 18/06."
            note="10 phút trước"
            onPress={() => {}}
          />
          <Row title="Ô đen" text="Tầng 2">
            <StatusBadge text="Mới" color="Blue" />
          </Row>
        </View>
      </Section>
      <Section title="PersonRow" isWide>
        <View>
          <PersonRow zeniId={200000000101} />
          <PersonRow zeniId={200000000102} text="Người duyệt" />
          <PersonRow zeniId={undefined} name={longName} />
        </View>
      </Section>
      <Section title="Timeline">
        <Timeline
          steps={[
            { title: 'Đã duyệt', text: 'Trần Văn Bình', time: '08:05 18/06/2026', color: colors.green60 },
            { title: 'Đang xử lý', time: '07:52 16/06/2026' },
            { title: 'Đã tạo phiếu', text: longName, time: '17:20 15/06/2026', color: colors.gray40 },
          ]}
        />
      </Section>
    </Screen>
  )
}
