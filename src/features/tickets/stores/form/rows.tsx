import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FormField, type FormFieldProps } from '@/kit/fields/FormField'
import { Icon } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Follower } from '../shared/records'

/** A row that has its chevron only while it opens something. */
const Line = ({ children, ...frame }: FormFieldProps & { children: ReactNode }) => (
  <FormField {...frame}>
    <View style={styles.line}>
      <View style={styles.value}>{children}</View>
      {frame.onPress && <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />}
    </View>
  </FormField>
)

type StoreRowProps = { text: string; isGrey: boolean; handlerName?: string; onPress?: () => void }

export const StoreRow = ({ text, isGrey, handlerName, onPress }: StoreRowProps) => (
  <Line label="Đơn vị phát sinh" isRequired onPress={onPress}>
    <Text preset="App/Body/16 - Regular" color={isGrey ? colors.labels.placeholder : undefined} text={text} />
    {!!handlerName && (
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={`Đầu mối hỗ trợ: ${handlerName}`} />
    )}
  </Line>
)

/** `followers` are missing while the unit's managers are looked up. */
type FollowersRowProps = Pick<FormFieldProps, 'position'> & { followers?: Follower[]; onPress: () => void }

export const FollowersRow = ({ followers, position, onPress }: FollowersRowProps) => (
  <Line label="Người theo dõi" position={position} onPress={followers && onPress}>
    {followers?.length ? (
      <View style={styles.chips}>
        {followers.map(({ zeniId, fullName }) => (
          <View key={zeniId} style={styles.chip}>
            <Text color={settingApp.color} numberOfLines={1} text={fullName} />
          </View>
        ))}
      </View>
    ) : (
      <Text
        preset="App/Body/16 - Regular"
        color={colors.labels.placeholder}
        text={followers ? 'Chọn người nhận thông tin khi tạo phiếu' : 'Đang lấy thông tin người theo dõi'}
      />
    )}
  </Line>
)

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, gap: 12 },
  value: { flex: 1, gap: 2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingTop: 2 },
  chip: { maxWidth: '100%', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 8, backgroundColor: '#D4E4FF' },
})
