/*
 * Lays out the parts of a record's detail screen with fixed samples: facts, badges, rows, people
 * and a timeline. It holds no state, and its press handlers are empty functions, present so that
 * the pressable form of a component is rendered. The samples pair ordinary values with awkward
 * ones, such as a long name, a fact without text and a badge whose text is undefined. When a
 * component here changes, compare these neighbouring cases with each other.
 */
import { View } from 'react-native'
import { Icon } from '../icons/Icon'
import { StatusBadge } from '../labels/StatusBadge'
import { Row } from '../lists/Row'
import { Timeline } from '../lists/Timeline'
import { Fact, Facts } from '../page/Fact'
import { LongFact } from '../page/LongFact'
import { Screen } from '../page/Screen'
import { PersonRow } from '../people/PersonRow'
import { LOREM_IPSUM } from '../text/LoremIpsum'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { Section } from './parts'
import { longName } from './people'

/**
 * `longName` recurs in a stacked fact, a fact beside its label, a person row and a timeline step,
 * so one value tests wrapping in four layouts. The last `PersonRow` has no id and is given its
 * name directly, while the two before it pass an id and no name. Timeline steps are listed newest
 * first, from 18/06 back to 15/06, and the middle one leaves out `color` to show the default.
 */
export default function RecordsPage() {
  return (
    <Screen title="Chi tiết một phiếu" scrolls isWhite>
      <Section title="Fact">
        <Facts>
          <Fact label="Người yêu cầu" text={longName} />
          <Fact isHalf label="Điện thoại" text="0901 234 567" onPress={() => {}} />
          <Fact isHalf label="Ghi chú" />
          <Fact icon="clock" label="Trạng thái">
            <StatusBadge text="Đã duyệt" color="Green" />
          </Fact>
        </Facts>
      </Section>
      <Section title="Fact isBeside, LongFact">
        <View>
          <Fact isBeside label="Mã nhân viên" text="AP00101" />
          <Fact isBeside label="Người yêu cầu" text={longName} />
          <Fact isBeside label="Người duyệt" missing="Chưa có" />
          <Fact isBeside icon="clock" label="Giờ vào" text="08:05" color={colors.text.negative}>
            <Text preset="App/Caption/12 - Regular" text="Đi trễ" />
          </Fact>
          <LongFact label="Lý do" text={LOREM_IPSUM.slice(0, 300)} />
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
