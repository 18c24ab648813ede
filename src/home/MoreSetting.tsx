import { View } from 'react-native'
import { Pressable } from '../kit/Pressable'
import { Text } from '../kit/Text'
import { colors } from '../kit/tokens'
import { open } from '../navigation/navigate'
import { signOut } from '../navigation/signOut'
import { boundActions, useAppState } from '../store'

/** The settings tab: who is signed in, the companies, the lock and the way out. */
export default function MoreSetting() {
  const colleague = useAppState(state => state.app.colleague)
  const { companies, companyInfo } = useAppState(state => state.app)
  const others = companies.filter(({ id }) => id !== companyInfo?.id)
  return (
    <View style={{ flex: 1, padding: 16, gap: 16, backgroundColor: colors.background.secondary }}>
      <Text preset="App/Heading/H2">{`Xin chào, ${colleague?.fullName ?? ''}`}</Text>
      <Text color={colors.labels.secondary} text={companyInfo?.name} />
      <Pressable onPress={() => boundActions.setCardProfile({ zeniId: colleague?.zeniId, dataUser: colleague })}>
        <Text color={colors.blue}>Hồ sơ của tôi</Text>
      </Pressable>
      {others.map(({ id, name }) => (
        <Pressable
          key={id}
          onPress={() => boundActions.setModalGoBack({ content: `Bạn muốn chuyển sang ${name}?`, subCompanyId: id })}
        >
          <Text color={colors.blue}>{`Chuyển sang ${name}`}</Text>
        </Pressable>
      ))}
      <Pressable onPress={() => open('LockScreenStatus')}>
        <Text color={colors.blue}>Đặt mã khóa</Text>
      </Pressable>
      <Pressable onPress={() => signOut()}>
        <Text color={colors.labels.negative}>Đăng xuất</Text>
      </Pressable>
    </View>
  )
}
