import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { RadioCard } from '@/kit/fields/RadioCard'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { countOfFilter, hasWorksOptions, noFilter, type ProgrammeFilter } from './filter'

export default function FilterProgrammes({ route: { params } }: ScreenProps<'FilterDeployList'>) {
  const { submitFromFilter, paramFilter = noFilter } = params
  const [filter, setFilter] = useState(paramFilter)
  const submit = (chosen: ProgrammeFilter) => {
    finish()
    submitFromFilter?.(chosen)
  }
  return (
    <Screen
      title="Bộ lọc"
      scrolls
      right={countOfFilter(filter) > 0 && <BarText text="Xóa lọc" isDestructive onPress={() => submit(noFilter)} />}
      footer={<Button text="Áp dụng" disabled={!countOfFilter(filter)} onPress={() => submit(filter)} />}
    >
      <Text preset="App/Heading/H3" role="heading" style={styles.title} text="Công việc triển khai" />
      <RadioCard
        items={hasWorksOptions}
        chosen={filter.deploymentTaskCountType ?? ''}
        onChoose={({ id }) => setFilter({ deploymentTaskCountType: id })}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ title: { paddingHorizontal: 16, paddingVertical: 8 } })
