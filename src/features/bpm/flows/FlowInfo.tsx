/*
 * Draws the facts of a loaded flow in one card and the people in charge in a second. It loads
 * nothing itself and leaves out the description, the guide button and the people's card when the
 * flow has nothing for them. The guideline travels to its own screen as a route parameter, so it
 * isn't asked for again there.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { BpmFlow } from '@/services/tavro/flow'
import { CardProfileTavro } from '../common/CardProfileTavro'
import { getAllAction } from '../engine/actions'
import { FlowHead } from './ItemFlow'

export function FlowInfo({ flow }: { flow: BpmFlow }) {
  const { title, description, guideline, listDeptInCharge, listPersonInCharge, process, costControl } = flow
  // The number shown is the length of what getAllAction gives, not of process, since one step can
  // hold several parallel actions. A flow without a process leaves rounds undefined, so the fact
  // gets no text instead of a 0.
  const rounds = process && getAllAction(process, true)
  return (
    <>
      <Card>
        <View style={styles.block}>
          <FlowHead>
            <Text preset="App/Heading/H3" text={title} />
          </FlowHead>
          {!!description && <Text color={colors.text.secondary} text={description} />}
        </View>
        <Fact isBeside label="Đơn vị phụ trách" text={listDeptInCharge?.map(unit => unit.departmentName).join(', ')} />
        <Fact isBeside label="Số vòng xử lý" text={rounds?.length} />
        <Fact isBeside label="Kiểm soát ngân sách" text={costControl ? 'Có' : 'Không'} />
        {!!guideline && (
          <View style={styles.block}>
            <Button
              text="Xem hướng dẫn"
              hierarchy="secondary-color"
              size="40"
              onPress={() => open('FlowGuideScreen', { guideLine: guideline })}
            />
          </View>
        )}
      </Card>
      {!!listPersonInCharge?.length && (
        <Card title="Người phụ trách">
          {listPersonInCharge.map(({ zeniId, fullName }) => (
            <CardProfileTavro key={zeniId} zeniId={zeniId} name={fullName} showInfo containerStyle={styles.person} />
          ))}
        </Card>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingVertical: 8 },
  person: { paddingBottom: 8 },
})
