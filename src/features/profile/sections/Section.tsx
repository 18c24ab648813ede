import { StyleSheet, View } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { EmployeeProfile } from '@/services/hr/profile'
import { openFieldChange } from '../openFieldChange'
import { type Block, changeOf, shownBlocks, waitingFor } from './lines'
import { ProfileRow } from './ProfileRow'
import type { useSection } from './useSection'

type SectionProps<Data> = {
  title: string
  /** One of `EGroupIdProfile`. */
  groupId?: number
  load: ReturnType<typeof useSection<Data>>
  blocksOf: (shown: Data) => Block[]
}

/** A page of the profile: blocks of rows, each shown and changeable as the organisation allows. */
export function Section<Data extends { profile: EmployeeProfile }>({
  title,
  groupId = 0,
  load,
  blocksOf,
}: SectionProps<Data>) {
  return (
    <Screen title={title} scrolls isWhite onRefresh={load.reload}>
      <LoadView load={load}>
        {({ shown, rights, waiting }) => {
          const { profile } = shown
          const blocks = shownBlocks(blocksOf(shown), rights)
          if (!blocks.some(({ title, lines }) => title || lines.length)) {
            return (
              <StateView icon="user_circle" title="Chưa có thông tin" text="Công ty chưa có mục nào ở đây cho bạn." />
            )
          }
          return blocks.map(block => (
            <View key={block.title}>
              {!!block.title && <LineHead title={block.title} />}
              {block.lines.map((line, place) => {
                const change = changeOf(line, rights, { groupId, employeeId: profile.id ?? 0 })
                return (
                  <ProfileRow
                    key={place}
                    line={line}
                    waiting={waitingFor(line, waiting)}
                    onPress={change && (() => openFieldChange(change, rights))}
                  />
                )
              })}
            </View>
          ))
        }}
      </LoadView>
    </Screen>
  )
}

const LineHead = ({ title }: { title: string }) => (
  <View style={styles.head}>
    <Text role="heading" aria-level={2} preset="App/Body/14 - Semi Bold" color={colors.text.secondary} text={title} />
  </View>
)

const styles = StyleSheet.create({
  head: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: colors.background.secondary,
  },
})
