import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { BarText } from '@/kit/page/BarText'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { goBack, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { criteria } from './criteria'
import { defaultFilter, type EformListFilter } from './filter'

const fields = Object.keys(criteria) as (keyof EformListFilter)[]

export default function FillterEform({ route }: ScreenProps<'FillterEform'>) {
  const { getDataSubmit, typeList, dataSubmid } = route.params
  const [filter, setFilter] = useState({ ...defaultFilter(), ...dataSubmid })
  const change = (part: Partial<EformListFilter>) => setFilter(old => ({ ...old, ...part }))
  const submit = (result: EformListFilter | null) => {
    goBack()
    getDataSubmit?.(result)
  }

  function line(field: keyof EformListFilter, index: number) {
    const { code, title } = criteria[field]
    const { dataTime } = filter
    const chosen = field === 'dataTime' ? [] : filter[field]
    const pick = () =>
      open('ChildFillter', {
        type: code,
        place: title,
        listData: chosen,
        dataTime,
        dataSubmit: result => change({ [field]: field === 'dataTime' ? result.dataTime : result.list }),
      })
    return (
      <View key={field} style={index > 0 && styles.line}>
        <Pressable onPress={pick} style={styles.top}>
          <View style={styles.texts}>
            <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={title} />
            {!chosen.length && (
              <Text
                preset="App/Body/16 - Regular"
                text={field === 'dataTime' ? `${dataTime.from} - ${dataTime.to}` : 'Tất cả'}
              />
            )}
          </View>
          <Icon name="chevron_down" size={20} color={colors.text.tertiary} />
        </Pressable>
        {chosen.length > 0 && (
          <View style={styles.chips}>
            {chosen.map(({ id, name }) => (
              <Pressable
                key={id}
                aria-label={`Bỏ ${name}`}
                onPress={() => change({ [field]: chosen.filter(one => one.id !== id) })}
                style={styles.chip}
              >
                <Text numberOfLines={1} style={styles.name} text={name} />
                <Icon name="x_close" size={14} color={colors.text.secondary} />
              </Pressable>
            ))}
          </View>
        )}
      </View>
    )
  }

  return (
    <Screen
      title="Bộ lọc"
      scrolls
      left={<BarText text="Hủy" onPress={goBack} />}
      right={<BarText text="Đặt lại" onPress={() => submit(null)} />}
      footer={<Button text="Áp dụng" onPress={() => submit(filter)} />}
    >
      <Card>{fields.filter(field => typeList !== 'ofMe' || field !== 'listUserRequest').map(line)}</Card>
    </Screen>
  )
}

const styles = StyleSheet.create({
  line: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  top: { ...commonStyle.rowCenter, minHeight: 44, paddingVertical: 10 },
  texts: { flex: 1, gap: 2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 12 },
  chip: {
    ...commonStyle.rowCenter,
    gap: 6,
    maxWidth: '100%',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: '#E8EAED',
  },
  name: { flexShrink: 1 },
})
