import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Motion } from '@/kit/Motion'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { FoldingBlock } from '@/record/page/Block'
import type { EformSection } from '@/services/eform/section'
import { getValue, isFetched } from './cellValue'
import { configSection } from './content'
import { remoteValue } from './remoteData'
import { Table } from './Table'
import { Value } from './Value'

export const ItemSection = ({ data }: { data: EformSection }) => (
  <FoldingBlock title={data.name || '--'} text={data.description?.trim()} startsFolded={data.isCompletion}>
    <Motion frames={unfolding} duration={350} style={styles.fields}>
      <SectionContent section={data} />
    </Motion>
  </FoldingBlock>
)

const unfolding = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

function SectionContent({ section }: { section: EformSection }) {
  const content = useMemo(() => configSection(section), [section])
  const { isTable, columns } = content
  const { value: fetched = [] } = useLoad(
    async () => ({
      data: await Promise.all(columns.map(column => (isFetched(column) ? remoteValue(column) : undefined))),
    }),
    [content],
  )
  if (isTable) return <Table content={content} fetched={fetched} />
  if (!columns.length) {
    return (
      <View style={styles.empty}>
        <Text color={colors.text.secondary} text="Đang lấy dữ liệu..." />
      </View>
    )
  }
  return columns.map((field, index) => (
    <View key={index} style={styles.field}>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={field.title || field.name || '--'} />
      <Value value={getValue(content, field, 0, fetched[index]) ?? ''} />
    </View>
  ))
}

const styles = StyleSheet.create({
  fields: { gap: 12 },
  field: { gap: 2 },
  empty: { ...commonStyle.center, minHeight: 60, backgroundColor: settingApp.lineColor },
})
