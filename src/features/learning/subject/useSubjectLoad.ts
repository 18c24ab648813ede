import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraIc } from '@/services/ic'
import type { LearningSubject, SubjectBundle } from '@/services/ic/learning/subject'
import { askReload, useReload } from '../common/reload'

type Wanted = { turnId?: string; subjectId?: string; pathUrl?: 'latest_version' | ''; checksExpiry?: boolean }

export type FoundSubject = SubjectBundle & { subject: LearningSubject }

/** It reads "Nội dung không tồn tại hoặc bạn không có quyền để xem." */
const notFound = { error: true, status: 403 } as const

/** A subject with the learner's turn, by the turn's id if there is one. Leaving tells the lists beneath. */
export function useSubjectLoad({ turnId, subjectId, pathUrl, checksExpiry }: Wanted, isFromDashboard?: boolean) {
  const navigation = useNavigation()
  const load = useLoad<FoundSubject>(async () => {
    const id = turnId || subjectId
    if (!id) return notFound
    // The service ends an overdue turn when it is asked, so only the waiting matters.
    if (checksExpiry) await VelmoraIc.checkLearningTurnExpired(id)
    const { subject, ...bundle } = dataOf(
      await (turnId ? VelmoraIc.getLearningTurnById(id) : VelmoraIc.getSubjectDetail({ subjectId: id, pathUrl })),
    )
    return subject ? { data: { subject, ...bundle } } : notFound
  }, [turnId, subjectId, pathUrl])
  useReload('subjectDetail', load.reload)
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        askReload('dashboard')
        if (!isFromDashboard) askReload('subjectList')
      }),
    [navigation, isFromDashboard],
  )
  return load
}
