import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { type ParamListBase, useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { isInSight } from '@/core/device/screen/appVisibility'
import { useReturn } from '@/core/device/screen/useReturn'
import { usePagedList } from '@/core/load/usePagedList'
import { asRenewal } from '@/core/load/useRenewal'
import { useIsInFront } from '@/kit/page/useIsInFront'
import { changeLog } from '@/navigation/changeLog'
import { useIsLocked } from '@/navigation/locked'
import { VelmoraIc } from '@/services/ic'
import type { NotificationEntry } from '@/services/ic/notificationCentre'
import { useGetNotification } from '../useGetNotification'

/** What the chosen modules told this person, and what of it is still new. */
export function useEntries(module: string) {
  const { clearCountNoti, countNotiNotSeen } = useGetNotification()
  const [everything, setEverything] = useState<NotificationEntry[]>([])
  const [read, setRead] = useState<NotificationEntry['id'][]>([])
  // The service never counts, and decides how long a page is: only an empty one is the last.
  const list = usePagedList(page => VelmoraIc.getListNotiCenter(page, module), [module], 1)

  // The rows change only when new ones have come: a failed load has shown nothing to anybody.
  const isAllShown = !module && !list.isLoading && !list.failure
  useEffect(() => {
    if (isAllShown) setEverything(list.rows)
  }, [list.rows])
  // Further pages hold older entries, and leave the first row as it is. Whoever comes back may meet the lock first, or
  // have tapped a notification, whose item then opens over the list.
  const newest = list.rows[0] ?? list.rows
  const seen = useRef<object>(undefined)
  const isInFront = useIsInFront()
  // Whoever comes back for the number on the icon looks for what is behind it.
  useReturn(() => isInFront && asRenewal(list.update))
  const isLocked = useIsLocked()
  useEffect(() => {
    if (!isAllShown || !isInFront || isLocked || !isInSight() || seen.current === newest) return
    seen.current = newest
    clearCountNoti()
  }, [newest, isInFront, isLocked])

  // A press on the tab brings what is new, from the top. Coming back from an entry leaves the list where it was.
  const [visit, setVisit] = useState(0)
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>()
  useEffect(
    () =>
      navigation.addListener('tabPress', () => {
        setVisit(before => before + 1)
        if (!list.isLoading) list.reload()
      }),
    [navigation, list.isLoading, list.reload],
  )

  const isRead = (entry: NotificationEntry) => entry.isRead || read.includes(entry.id)
  return {
    list,
    visit,
    isRead,
    isNotRead: countNotiNotSeen > 0 || !everything.every(isRead),
    markAsRead(entry: NotificationEntry) {
      if (isRead(entry)) return
      setRead(ids => [...ids, entry.id])
      // The change log says so itself.
      if (entry.data?.module !== changeLog) VelmoraIc.read_notify_center(entry.id).catch(() => {})
    },
  }
}
