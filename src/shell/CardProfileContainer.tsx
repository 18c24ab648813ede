import { CardProfile } from '@/kit/people/CardProfile'
import { boundActions, useAppState } from '@/store'

/** The employee card that any screen opens with `setCardProfile`. */
export default function CardProfileContainer() {
  const { zeniId, dataUser } = useAppState(state => state.app.cardProfile) ?? {}
  return (
    <CardProfile
      zeniId={zeniId}
      dataUser={dataUser}
      isShow={!!(zeniId || dataUser?.zeniId)}
      onClose={() => boundActions.setCardProfile(null)}
    />
  )
}
