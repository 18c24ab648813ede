import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import { programmeLabel } from '@/services/tasks/deployments/badges'
import { type DeploymentProgram, DeployProgramStatus } from '@/services/tasks/deployments/records'
import { formatDateTime, renderStrAndEnd } from '../../shared/periods'

/** What the programme is called, when it runs and how far it has come. */
export function ProgrammeHead({ programme }: { programme: DeploymentProgram }) {
  const { name, startDate, endDate, status, logs, priority, typeDeploymentName } = programme
  const label = programmeLabel(programme)
  return (
    <Block>
      <Text preset="App/Heading/H2" role="heading" text={name} />
      <View style={styles.facts}>
        <View style={styles.line}>
          <Icon name="clock" size={16} color={colors.text.tertiary} />
          <Text color={colors.text.secondary} text={renderStrAndEnd(startDate, endDate)} />
          {label && (
            <>
              <Text preset="App/Body/14 - Semi Bold" color="#BDBDBD" text="|" />
              <Text preset="App/Body/14 - Semi Bold" color={label.color} text={label.text} />
            </>
          )}
          {status === DeployProgramStatus.refused && <RefusalLink logs={logs} />}
        </View>
        {!!priority && <Text preset="App/Body/14 - Semi Bold" color={priority.color} text={priority.name} />}
        {!!typeDeploymentName && (
          <View style={styles.line}>
            <Icon name="list" size={16} color={colors.text.tertiary} />
            <Text color={colors.text.secondary} text={typeDeploymentName} />
          </View>
        )}
      </View>
    </Block>
  )
}

/** Who refused the programme, and why. */
function RefusalLink({ logs }: Pick<DeploymentProgram, 'logs'>) {
  const [isOpen, setIsOpen] = useState(false)
  const refusal = logs?.find(({ status }) => status === DeployProgramStatus.refused)
  return (
    <>
      <View style={styles.line}>
        <Text text="-" />
        <Pressable onPress={() => setIsOpen(true)}>
          <Text color="#2979FF" text="Xem Chi Tiết" />
        </Pressable>
      </View>
      <Sheet isOpen={isOpen} onClose={() => setIsOpen(false)} title="Thông tin từ chối">
        <View style={styles.refusal}>
          <Text preset="App/Body/16 - Regular" text={refusal?.description || 'Không có lý do'} />
          {refusal && (
            <Text
              color={colors.text.tertiary}
              text={`${refusal.createdByName}, ${formatDateTime(refusal.createdAt, true, true)}`}
            />
          )}
        </View>
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  facts: { gap: 6 },
  line: { ...commonStyle.rowCenter, flexWrap: 'wrap', columnGap: 6 },
  refusal: { gap: 8, paddingHorizontal: 16, paddingBottom: 24 },
})
