import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { FormField } from '@/kit/fields/FormField'
import { RadioCard } from '@/kit/fields/RadioCard'
import type { MediaItem } from '@/kit/media/mediaItem'
import { ProofFiles } from '@/kit/media/ProofFiles'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { LongText } from '@/record/page/AnswerFields'
import { uploadOrFail } from '@/services/files/upload'
import { VelmoraTask } from '@/services/tasks'
import { ERMConclusionInternalType } from '@/services/tasks/risk/codes'
import type { RMTicket } from '@/services/tasks/risk/records'
import { boundActions } from '@/store'
import { convertToHtmlStringRM } from '../shared/text'
import { useAsked } from '../shared/useAsked'
import { answeredRows, coveredRows } from './conclusions'
import { RequestBand } from './RequestBand'
import { ResponsibleField } from './ResponsibleField'

const everybody = { id: 'all', name: 'Tất cả nhân viên' }
const named = { id: 'personal', name: 'Cá nhân' }

/** A department says who of it was responsible. */
export default function RMFormAdditionalLiability({ route: { params } }: ScreenProps<'RMFormAdditionalLiability'>) {
  const { id, conclusion, isPeculiarity, departmentName, titleName } = params
  const { conclusionInternalType, responsibilityPersons, departmentId } = conclusion
  const covered = coveredRows(conclusion, isPeculiarity)
  const rowsIn = (ticket: RMTicket) =>
    (ticket.conclusion ?? []).filter(row => covered.some(one => isSameId(one.conclusionId, row.conclusionId)))
  const { asked, showAnew } = useAsked(id, covered, ticket => {
    const rows = rowsIn(ticket)
    return rows.length && !rows.some(row => row.responsibilityInformation) ? rows : undefined
  })
  // It begins with what the conclusion says.
  const mayBePersonal = conclusionInternalType === ERMConclusionInternalType.PERSONAL
  const [isPersonal, setIsPersonal] = useState(mayBePersonal)
  const [persons, setPersons] = useState(responsibilityPersons ?? [])
  const [text, setText] = useState('')
  const [files, setFiles] = useState<MediaItem[]>([])
  const send = useAction(
    async () => {
      const attachments = await uploadOrFail(files)
      // The risk team may have changed the rows since, and a colleague may have answered.
      const ticket = await stillAs({ id, conclusion: asked }, VelmoraTask.get_rm_ticket_detail(id), now =>
        rowsIn(now).map(row => [!!row.responsibilityInformation, row.request?.content]),
      )
      const rows = answeredRows(rowsIn(ticket), isPeculiarity, {
        responsibilityInformation: { attachments, content: convertToHtmlStringRM(text) },
        persons: isPersonal ? persons : undefined,
      })
      return VelmoraTask.rm_responsibility_information(id, rows)
    },
    {
      success: 'Cập nhật thông tin thành công.',
      failure: 'Có lỗi xảy ra.',
      onRefusedOrLost: showAnew,
      onSaved: () => boundActions.task.setRmReloadDetail(true),
      onDone: finish,
    },
  )
  const idsOf = (people: typeof responsibilityPersons) => (people ?? []).map(({ user_Id }) => user_Id).join()
  const isChanged =
    !!text || files.length > 0 || isPersonal !== mayBePersonal || idsOf(persons) !== idsOf(responsibilityPersons)
  return (
    <Screen
      title="Bổ sung thông tin"
      backIcon="x_close"
      scrolls
      footer={
        <Button
          text="Cập nhật"
          disabled={!text.trim() || (isPersonal && !persons.length)}
          isLoading={send.isBusy}
          onPress={() => send()}
        />
      }
    >
      <Card title={titleName ?? departmentName}>
        <View style={styles.request}>
          <RequestBand request={asked[0]?.request}>
            <Text preset="App/Body/14 - Semi Bold" text="Vui lòng nhập thông tin xác nhận trách nhiệm." />
          </RequestBand>
        </View>
      </Card>
      <View style={styles.form}>
        <View style={styles.choice}>
          <Text preset="App/Body/14 - Semi Bold" style={styles.label}>
            {'Quy trách nhiệm '}
            <Text color={colors.red} text="*" />
          </Text>
          <RadioCard
            items={mayBePersonal ? [everybody, named] : [everybody]}
            chosen={(isPersonal ? named : everybody).id}
            onChoose={choice => setIsPersonal(choice === named)}
          />
        </View>
        <View style={styles.fields}>
          {isPersonal && <ResponsibleField value={persons} onChange={setPersons} departmentId={departmentId} />}
          <LongText
            isRequired
            label="Thông tin xác nhận"
            placeholder="Nhập thông tin xác nhận trách nhiệm"
            value={text}
            onChangeText={setText}
          />
          <FormField>
            <ProofFiles withFiles value={files} onChange={setFiles} />
          </FormField>
        </View>
        {send.isBusy && <View style={styles.cover} />}
      </View>
      <AskBeforeLeaving when={isChanged} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  request: { paddingBottom: 8 },
  form: { gap: 12 },
  choice: { gap: 8 },
  label: { paddingHorizontal: 16 },
  fields: { gap: 12, paddingHorizontal: 16 },
  cover: { position: 'absolute', inset: 0, backgroundColor: colors.background.secondary, opacity: 0.5 },
})
