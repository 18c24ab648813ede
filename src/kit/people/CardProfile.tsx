/*
 * Shows an employee's card in a sheet, starting from what the caller already knows and completing
 * it from the HR service. The outer component settles which id to use and mounts the loading part
 * only when there is one. That part fetches the colleague and the card settings together, then
 * hands `PersonCard` the best data so far: the loaded person, else the known one, else an empty
 * one.
 */
import { ScrollView, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { useAppState } from '@/store'
import { Button } from '../buttons/Button'
import { Sheet } from '../sheets/Sheet'
import { Skeleton } from '../states/Skeleton'
import { StateView } from '../states/StateView'
import { loadCardConfig } from './loadCardConfig'
import { type Person, PersonCard } from './PersonCard'

type CardProfileProps = {
  isShow: boolean
  onClose: () => void
  zeniId?: Id
  /** What the screen already knows of the person; the rest loads. */
  dataUser?: Person | null
  onSendEmail?: (person: Person) => void
}

/** The employee card. `setCardProfile({ zeniId })` opens one over any screen. */
export function CardProfile({ isShow, onClose, zeniId, dataUser, onSendEmail }: CardProfileProps) {
  // An id passed directly wins; without one, `dataUser: { zeniId: 42 }` gives 42.
  const id = zeniId || dataUser?.zeniId
  return (
    <Sheet isOpen={isShow} onClose={onClose} label="Hồ sơ nhân viên">
      <ScrollView>
        {id ? (
          <Details zeniId={id} known={dataUser} onSendEmail={onSendEmail} />
        ) : (
          <StateView icon="user" title="Không có thông tin nhân viên" />
        )}
      </ScrollView>
    </Sheet>
  )
}

type DetailsProps = { zeniId: Id; known?: Person | null } & Pick<CardProfileProps, 'onSendEmail'>

function Details({ zeniId, known, onSendEmail }: DetailsProps) {
  const shown = useAppState(state => state.app.configCardProfile) ?? {}
  const { value, failure, isLoading, reload } = useLoad(async () => {
    // Both requests run side by side. Only the colleague is returned, because the settings are
    // read from the store as `shown`.
    const [answer] = await Promise.all([VelmoraHr.getColleague(zeniId), loadCardConfig()])
    return answer
  }, [zeniId])
  // Replaces the card only when there is nothing at all to draw. With a known person the card
  // stays and a retry button stands below it.
  if (failure && !value && !known) return <StateView failure={failure} onRetry={reload} />
  return (
    <PersonCard
      person={value ?? known ?? {}}
      picture={value?.photo || getAvatarDefault(zeniId)}
      shown={shown}
      isPartial={!value}
      onSendEmail={onSendEmail}
    >
      {!value && isLoading && (
        <View aria-busy aria-label="Đang tải">
          {[200, 240, 160, 180, 220].map(width => (
            <Skeleton key={width} w={width} h={16} rounded={4} m={14} />
          ))}
        </View>
      )}
      {failure && <Button text="Tải lại thông tin" hierarchy="tertiary-color" size="40" onPress={reload} />}
    </PersonCard>
  )
}
