import { useState } from 'react'
import { View } from 'react-native'
import { Badge } from '@/published/kit/labels/Badge'
import { Button, type ButtonProps } from '../buttons/Button'
import { $viewPresets, type ButtonHierarchy } from '../buttons/buttonLooks'
import { Toggles } from '../fields/Toggles'
import { Icon } from '../icons/Icon'
import { Screen } from '../page/Screen'
import { colors } from '../tokens'
import { Section, ViewContent } from './parts'

const hierarchies = Object.keys($viewPresets) as ButtonHierarchy[]
const states: ButtonProps[] = [{}, { destructive: true }, { disabled: true }]
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const

export default function ButtonsPage() {
  const [isLoading, setIsLoading] = useState(false)
  return (
    <Screen
      title="Nút bấm"
      scrolls
      footer={
        <>
          <Button text="Từ chối" hierarchy="secondary-gray" onPress={() => {}} style={{ flex: 1 }} />
          <Button text="Duyệt 2 phiếu" onPress={() => {}} style={{ flex: 2 }} />
        </>
      }
    >
      <ViewContent title="Loading">
        <Toggles aria-label="Loading" active={isLoading} onChange={setIsLoading} />
      </ViewContent>
      {hierarchies.map(hierarchy => (
        <Section key={hierarchy} title={hierarchy}>
          <View style={row}>
            {states.map(state => (
              <Button
                key={Object.keys(state).join()}
                text="Gửi duyệt"
                size="32"
                hierarchy={hierarchy}
                isLoading={isLoading}
                {...state}
              />
            ))}
          </View>
        </Section>
      ))}
      <Section title="Size">
        <View style={row}>
          {(['26', '32', '40', '48'] as const).map(size => (
            <Button key={size} text={size} size={size} />
          ))}
          {(['26', '32', '40', '48'] as const).map(size => (
            <Button
              key={size}
              size={size}
              aria-label="Sửa"
              hierarchy="secondary-gray"
              icon={<Icon name="edit" size={18} color={colors.labels.secondary} />}
            />
          ))}
        </View>
      </Section>
      <Section title="Accessories, inSecondary, long labels">
        <Button
          text="Chấm công"
          LeftAccessory={() => <Icon name="face_id" size={24} color={colors.baseWhite} />}
          onPress={() => {}}
        />
        <Button text="Trên nền xám" hierarchy="secondary-gray" inSecondary />
        <Button text="Gửi yêu cầu điều chỉnh giờ chấm công của cả phòng cho trưởng bộ phận duyệt" />
        <Button
          text="Gửi yêu cầu điều chỉnh giờ chấm công của cả phòng"
          textNumberOfline={1}
          hierarchy="secondary-color"
        />
      </Section>
      <Section title="Badge">
        <View style={[row, { gap: 40 }]}>
          <Badge>
            <Icon name="bell" size={24} />
          </Badge>
          {[0, 12, 1000, 'abc', undefined].map(text => (
            <Badge key={String(text)} type="count" text={text}>
              <Icon name="mail" size={24} />
            </Badge>
          ))}
        </View>
      </Section>
    </Screen>
  )
}
