import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ReasonField } from '@/record/page/ReasonSheet'
import { uploadOrFail } from '@/services/files/upload'
import { criterionFlags } from '@/services/tasks/servicePoints/criterionRules'
import { EvidenceField } from '../shared/EvidenceField'
import { IssueClassField } from '../shared/IssueClassField'
import { ViolatorField } from '../shared/ViolatorField'
import { CommonIssues } from './CommonIssues'
import { DeadlineField } from './DeadlineField'
import {
  asksViolator,
  checkRuleRequireNote,
  type Evidence,
  evidenceAtFirst,
  isComplete,
  isDeadlineFixed,
  isPass,
} from './evidence'
import { JudgedCriterion, NothingToHandle } from './Notices'

const noteRule = { maxLength: 2000 }

/** Asks for what a result needs besides the mark, and hands it back to whoever opened it. */
export default function ModalView({ route: { params } }: ScreenProps<'DetailMarkTarget'>) {
  const { data, valueCheck, isRuleShowBox, isCheckNote, dataDefaul, getMarkData } = params
  const [atFirst] = useState(() => evidenceAtFirst(params))
  const [evidence, setEvidence] = useState(atFirst)
  const change = (part: Partial<Evidence>) => setEvidence(now => ({ ...now, ...part }))
  const { files, note, errorClassifications, deadline, isChangeTime, violation } = evidence
  const hasPassed = isPass(params)
  const { isWithoutHandling, isShowCommonIssues } = criterionFlags(data)

  const isConfirmed = useRef(false)
  useEffect(() => () => void (isConfirmed.current || params.clearVote?.(dataDefaul)), [])
  const confirm = useAction(async () => ({ attachments: await uploadOrFail(files) }), {
    failure: 'Có lỗi xảy ra.',
    onDone: ({ attachments }) => {
      isConfirmed.current = true
      getMarkData?.({
        ...violation,
        attachments,
        node: note,
        valueCheck,
        timeLine: deadline.value,
        typeTime: deadline.typeTime,
        isChangeTime,
        errorClassifications,
      })
      finish()
    },
  })

  return (
    <View style={styles.page}>
      <Screen
        title={hasPassed ? 'Bằng chứng đạt' : 'Bằng chứng không đạt'}
        backIcon="x_close"
        scrolls
        footer={<Button text="Đồng ý" disabled={confirm.isBusy || !isComplete(evidence, params)} onPress={confirm} />}
      >
        <View style={styles.fields}>
          <JudgedCriterion data={data} hasPassed={hasPassed} namesViolator={asksViolator(params)} />
          {!hasPassed && !!data.issues?.length && (
            <IssueClassField
              issues={data.issues}
              value={errorClassifications}
              onChange={chosen => change({ errorClassifications: chosen })}
            />
          )}
          <EvidenceField
            of={hasPassed ? 'bằng chứng' : 'không đạt'}
            isRequired={!hasPassed || params.isRequiredPicture}
            isCameraOnly={params.isRatingOnlyMobile}
            value={files}
            onChange={chosen => change({ files: chosen })}
          />
          <ReasonField
            label={hasPassed ? 'Mô tả' : 'Nội dung'}
            placeholder={hasPassed ? 'Nhập mô tả' : 'Nhập nội dung'}
            rule={noteRule}
            autoFocus={false}
            isRequired={hasPassed ? isCheckNote : checkRuleRequireNote(data.issues, isCheckNote)}
            value={note}
            onChange={text => change({ note: text })}
          />
          {!hasPassed && isShowCommonIssues && (
            <CommonIssues issues={data.issues} onPress={text => change({ note: note ? `${note}\n${text}` : text })} />
          )}
          {!hasPassed && isWithoutHandling && <NothingToHandle />}
          {!hasPassed && !isWithoutHandling && !isRuleShowBox && (
            <DeadlineField
              label="Chọn thời hạn xử lý"
              isFixed={isDeadlineFixed(params)}
              value={deadline}
              onChange={chosen => change({ deadline: chosen, isChangeTime: true })}
            />
          )}
          {asksViolator(params) && (
            <ViolatorField
              hasSwitch
              departmentId={params.departmentId}
              value={violation}
              onChange={chosen => change({ violation: chosen })}
            />
          )}
        </View>
      </Screen>
      {confirm.isBusy && <Loading style={styles.cover} />}
      <AskBeforeLeaving when={JSON.stringify(evidence) !== JSON.stringify(atFirst)} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { gap: 12, paddingHorizontal: 16 },
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
})
