import { useRef } from 'react'
import { Animated, View } from 'react-native'
import { ButtonKeyboard } from '@/published/kit/buttons/ButtonKeyboard'
import { Header } from '@/published/kit/page/Header'
import { Screen } from '../page/Screen'
import { BarButton } from '../page/TopBar'
import { Text } from '../text/Text'
import { longName } from './people'

export default function HeadersPage() {
  const scrollY = useRef(new Animated.Value(0)).current
  return (
    <Screen title={longName} right={<BarButton icon="filter" aria-label="Lọc" onPress={() => {}} />}>
      <View style={{ gap: 12, flex: 1, paddingTop: 12 }}>
        <Header type="modal" title="Bình luận" subText="12 người đang xem" iconLeft="x_close" />
        <Header title="Kỳ lương tháng 6" onSelectTitle={() => {}} background="grey" />
        <Header
          title={longName}
          RightAccessory={<BarButton icon="edit" size={32} aria-label="Sửa" onPress={() => {}} />}
        />
        <Header type="main" title="Tài liệu" subText="Của phòng Nhân sự" scrollY={scrollY} />
        <Animated.ScrollView
          scrollEventThrottle={16}
          contentContainerStyle={{ paddingBottom: 100 }}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false })}
        >
          {Array.from({ length: 30 }, (_, index) => (
            <Text key={index} style={{ padding: 16 }} text={`Dòng ${index + 1}`} />
          ))}
        </Animated.ScrollView>
      </View>
      <ButtonKeyboard text="Xong" onPress={() => {}} />
    </Screen>
  )
}
