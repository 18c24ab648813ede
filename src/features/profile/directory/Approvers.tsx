/*
 * Lists the people who approve an employee's requests, as rows that open a person's card. Loading
 * takes two steps: the direct managers are fetched first, then their details. Until there are rows
 * to show, one line of fixed minimum height holds the skeleton, the error with its retry button or
 * the note that there is nobody.
 */
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { Colleague, Id } from '@/services/hr/employee'

/** Somebody's requests go to their direct managers, of whom HR tells only the names at first. */
async function loadApprovers(employeeId: Id) {
  // Managers without a zeniId are dropped, as the second call looks people up by it.
  const managers = dataOf(await VelmoraHr.getDirecter(employeeId)).flatMap(({ zeniId }) => (zeniId ? { zeniId } : []))
  // With no managers left, the second call is skipped and an empty list stands for its answer.
  return managers.length ? VelmoraHr.getListByCondition(managers) : { data: [] }
}

type OpensCard = { openCardProfile: (approver: Colleague) => void }

export function Approvers({ employeeId, openCardProfile }: { employeeId: Id } & OpensCard) {
  // Another employeeId loads again, and so does the retry button through reload.
  const { value: approvers, failure, reload } = useLoad(() => loadApprovers(employeeId), [employeeId])
  // Failure is tested before the empty list, so an error is not taken for having no approvers.
  // With neither a value nor a failure, loading is still under way.
  return (
    <View style={styles.block}>
      <Text color={colors.labels.tertiary} text="Người duyệt" />
      {approvers?.length ? (
        approvers.map(one => <ApproverItem key={one.zeniId} approver={one} openCardProfile={openCardProfile} />)
      ) : (
        <View style={styles.row}>
          {failure ? (
            <>
              <Text role="alert" color={colors.text.negative} text={failure.message} />
              <Button text="Thử lại" hierarchy="secondary-gray" size="32" onPress={reload} style={styles.retry} />
            </>
          ) : approvers ? (
            <Text color={colors.text.disabled} text="Chưa có người duyệt" />
          ) : (
            <Skeleton w={240} h={16} rounded={4} />
          )}
        </View>
      )}
    </View>
  )
}

function ApproverItem({ approver, openCardProfile }: { approver: Colleague } & OpensCard) {
  // Missing parts become empty texts, so that "undefined" is not printed; an empty email counts as
  // missing too.
  const { fullName, userId, phone, email } = approver
  return (
    <Pressable onPress={() => openCardProfile(approver)} style={styles.row}>
      <Text color={colors.text.accent} text={`${fullName ?? ''} | ${userId ?? ''} - ${phone ?? ''}`} />
      <Text color={email ? undefined : colors.text.disabled} text={email || 'Chưa cập nhật email'} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  block: { paddingTop: 10 },
  row: { minHeight: 52, justifyContent: 'center', paddingVertical: 4 },
  retry: { alignSelf: 'flex-start', marginTop: 8 },
})
