import { View } from 'react-native'
import { Pressable } from '../kit/Pressable'
import { Text } from '../kit/Text'
import { colors } from '../kit/tokens'
import { open } from '../navigation/navigate'
import { signOut } from '../navigation/signOut'
import { useAppState } from '../store'

/** The signed-in root. */
export default function HomeTabStack() {
  const colleague = useAppState(state => state.app.colleague)
  return (
    <View style={{ flex: 1, padding: 16, gap: 16, backgroundColor: colors.background.secondary }}>
      <Text preset="App/Heading/H2">{`Xin chào, ${colleague?.fullName ?? ''}`}</Text>
      <Pressable onPress={() => open('LockScreenStatus')}>
        <Text color={colors.blue}>Đặt mã khóa</Text>
      </Pressable>
      <Pressable onPress={() => signOut()}>
        <Text color={colors.labels.negative}>Đăng xuất</Text>
      </Pressable>
    </View>
  )
}
