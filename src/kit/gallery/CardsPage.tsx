import { View } from 'react-native'
import { Group, SettingRow } from '../lists/SettingRow'
import { CardDefault, CardElement, CardReport } from '../page/Cards'
import { Screen } from '../page/Screen'
import { SectionMessage } from '../page/SectionMessage'
import { Avatar } from '../people/Avatar'
import { AvatarGroup } from '../people/AvatarGroup'
import { Skeleton } from '../states/Skeleton'
import { Text } from '../text/Text'
import { colors, dimensions } from '../tokens'
import { Section } from './parts'
import { people, samplePicture } from './people'

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const

export default function CardsPage() {
  return (
    <Screen title="Thẻ, thông báo, ảnh đại diện" scrolls>
      {[1, 2, 5].map(count => (
        <CardDefault key={count} count={count} onPress={() => {}}>
          <Text preset="App/Heading/H3" text={`CardDefault, count ${count}`} />
          {count === 1 && (
            <CardElement mt={12}>
              <Text text="CardElement" />
            </CardElement>
          )}
        </CardDefault>
      ))}
      <Section title="CardReport">
        <View style={row}>
          <CardReport
            numberOfItemInRow={1}
            nameField="Đang chờ duyệt"
            iconName="clock"
            iconColor={colors.blue}
            count={4}
          />
          {['Đúng giờ', 'Đi trễ'].map(name => (
            <CardReport key={name} nameField={name} iconName="check_circle" iconColor={colors.green60} count={128} />
          ))}
          {['Phép năm còn lại', 'Nghỉ bù', 'Không lương'].map(name => (
            <CardReport key={name} numberOfItemInRow={3} nameField={name} iconName="calendar" count={12} />
          ))}
        </View>
      </Section>
      <Group title="Tài khoản">
        <SettingRow icon="key" color={colors.blue} title="Đổi mật khẩu" onPress={() => {}} />
        <SettingRow icon="globe" color={colors.green60} title="Phiên bản" text="Có bản mới" hasDot />
      </Group>
      <Section title="SectionMessage">
        <SectionMessage
          leftIcon="info_circle"
          color={colors.blue70}
          background={colors.blue10}
          info="Bạn còn 3 ngày phép năm, dùng trước ngày 31/03."
          closable
        />
        <SectionMessage
          leftIcon="alert_triangle"
          info="Chưa lưu được phiếu. Những gì bạn nhập vẫn còn đây."
          actions={[
            { text: 'Để sau', size: '32', hierarchy: 'tertiary-gray' },
            { text: 'Thử lại', size: '32' },
          ]}
        />
      </Section>
      <Section title="Avatar">
        <View style={row}>
          {people.map(({ zeniId, name }) => (
            <Avatar key={zeniId} name={name} />
          ))}
          <Avatar picture={samplePicture} />
          <Avatar picture="https://localhost:1/missing.png" name="Lê Minh Khôi" />
          {[18, 32, 48, 64].map(size => (
            <Avatar key={size} size={size} name="Đỗ Thị Mai" />
          ))}
        </View>
        <AvatarGroup
          listAvatar={people}
          getAvatar={id => (id === '2' ? samplePicture : '')}
          amountOfAvatar={4}
          onPressAddButton={() => {}}
        />
      </Section>
      <Section title="Skeleton">
        <View style={row}>
          <Skeleton.Circle w={40} h={40} rounded={20} />
          <Skeleton w={dimensions.width_32 - 60} h={40} rounded={8} />
        </View>
      </Section>
    </Screen>
  )
}
