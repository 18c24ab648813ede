import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { Block } from '@/record/page/Block'
import { checkStatusDeploymentNew } from '@/services/codes'
import { VelmoraTask } from '@/services/tasks'
import {
  type DeploymentProgram,
  DeployProgramStatus,
  DeployTimeState,
  type Supporter,
} from '@/services/tasks/deployments/records'
import { boundActions } from '@/store'
import { StageList } from '../../shared/StageList'
import { workParams } from '../../shared/workParams'
import { dialled, type OpenProgramme, readIn } from './loadProgramme'

/** The works of a programme, whom to ask about them, and the user's word that they understood. */
export function ProgrammeWorks({ programme, viewer, isReader }: OpenProgramme & { isReader: boolean }) {
  const { items, supporter, status, startDate, endDate, is_Confirm_Seen } = programme
  const isGoingOn =
    status === DeployProgramStatus.issued && checkStatusDeploymentNew(startDate, endDate) !== DeployTimeState.ended
  return (
    <Block title="Công việc triển khai" right={<Support people={supporter} />}>
      {items?.length ? (
        <StageList
          items={items}
          programme={programme}
          viewer={viewer}
          onOpen={(work, rule) => open('DetailWork_Deploy', { data_props: workParams(work, rule, programme) })}
        />
      ) : (
        <Text color={colors.text.tertiary} text="Chương trình không có công việc" />
      )}
      {is_Confirm_Seen ? (
        <View style={styles.understood}>
          <Icon name="check_circle" size={20} color="#1D7859" />
          <Text color={colors.text.secondary} style={styles.fill} text="Bạn đã xác nhận hiểu rõ chương trình." />
        </View>
      ) : (
        isReader && isGoingOn && <Understanding programme={programme} />
      )}
    </Block>
  )
}

function Understanding({ programme }: { programme: DeploymentProgram }) {
  const [isOpen, setIsOpen] = useState(false)
  const tellScreens = () => boundActions.task.resetDetailDeployment(true)
  const confirm = useAction(
    async () => {
      const { id } = await stillAs(programme, VelmoraTask.getAllDeploymentDetail(programme.id), readIn)
      return VelmoraTask.confirmDeployment(id)
    },
    {
      onLost: tellScreens,
      onRefused() {
        setIsOpen(false)
        tellScreens()
      },
      onSaved: tellScreens,
    },
  )
  return (
    <>
      <Button hierarchy="secondary-color" size="40" text="Xác nhận đã hiểu rõ" onPress={() => setIsOpen(true)} />
      <ConfirmSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title="Thông báo"
        text={'Xác nhận bạn đã hiểu rõ về\n+ Nội dung chương trình\n+ Các công việc cần thực hiện trong chương trình'}
        cancelText="Đóng"
        confirmText="Đồng ý"
        onConfirm={confirm}
      />
    </>
  )
}

function Support({ people }: { people: Supporter[] | null }) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <Pressable onPress={() => setIsOpen(true)} style={styles.support}>
        <Icon name="phone" size={16} color={colors.text.accent} />
        <Text color={colors.text.accent} style={styles.link} text="Hỗ trợ" />
      </Pressable>
      <Sheet isOpen={isOpen} onClose={close} title="Hỗ trợ">
        <Text
          color={colors.text.secondary}
          style={styles.question}
          text="Nếu có thắc mắc về công việc này, hãy sử dụng tính năng bình luận, hoặc liên hệ:"
        />
        <ScrollView contentContainerStyle={styles.people}>
          {people?.map(({ userName, phone }, index) => (
            <View key={index} style={styles.person}>
              <Text preset="App/Body/14 - Semi Bold" text={userName} />
              {!!dialled(phone) && (
                <>
                  <Text text=" - " />
                  <Pressable onPress={() => OpenLinkBrowser.phoneCallHandler(dialled(phone))}>
                    <Text color={colors.text.accent} text={phone} />
                  </Pressable>
                </>
              )}
            </View>
          ))}
        </ScrollView>
        <SheetFooter>
          <Button text="Đóng" hierarchy="secondary-gray" onPress={close} style={styles.fill} />
        </SheetFooter>
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  understood: { ...commonStyle.rowCenter, gap: 8 },
  support: { ...commonStyle.rowCenter, gap: 6 },
  link: { fontWeight: '500' },
  question: { paddingHorizontal: 16 },
  people: { paddingHorizontal: 16, paddingVertical: 8 },
  person: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: 48 },
})
