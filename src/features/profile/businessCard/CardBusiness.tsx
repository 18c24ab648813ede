/*
 * Shows the employee's own business card and lets them save or share its front as a picture. The
 * outer component makes sure that there is a colleague; the inner one loads the card and passes a
 * ref down to the front, which the picture hook works from. The screens for the code's details and
 * its set-up receive the card's info and setting along with `card.reload`, so that a change there
 * can renew the card here.
 */
import { useRef } from 'react'
import { type HostInstance, StyleSheet } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { BarButton } from '@/kit/page/TopBar'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Colleague } from '@/services/hr/employee'
import { useAppState } from '@/store'
import { CardPlaceholder, CardView } from './CardView'
import { initData } from './initData'
import { useCardPicture } from './useCardPicture'

export default function CardBusiness() {
  const colleague = useAppState(state => state.app.colleague)
  // The split lets `OwnCard` run its hooks with an owner in hand, since hooks can't follow a
  // conditional return in the same component.
  if (colleague) return <OwnCard owner={colleague} />
  return (
    <Screen title="Danh thiếp" isWhite>
      <StateView icon="user" title="Không có thông tin nhân viên" />
    </Screen>
  )
}

function OwnCard({ owner }: { owner: Colleague }) {
  // Keyed by the id alone: a new colleague object with the same id doesn't load the card again.
  const card = useLoad(() => initData(owner.id), [owner.id])
  // Empty until the card has loaded and the front is drawn; the buttons that need it are disabled
  // until then.
  const front = useRef<HostInstance>(null)
  const { save, share } = useCardPicture(front)
  // Undefined before the first load, which keeps the code button out of the bar and makes
  // `onSetUp` do nothing.
  const channels = card.value && { info: card.value.info, setting: card.value.setting, onSuccess: card.reload }
  // A picture with a code that nobody can scan helps nobody.
  const disabled = !card.value?.isShowConfig

  // The footer stands outside `LoadView`, so its buttons are there, disabled, while the card
  // loads. They call `save` and `share` through arrows to keep the press event from being passed
  // as an argument.
  return (
    <Screen
      title="Danh thiếp"
      isWhite
      scrolls
      onRefresh={card.reload}
      right={
        channels && (
          <BarButton icon="qr_code" aria-label="Chi tiết mã" onPress={() => open('CardBusinessInfo', channels)} />
        )
      }
      footer={
        <>
          <Button
            text="Lưu ảnh"
            hierarchy="secondary-gray"
            disabled={disabled}
            isLoading={save.isBusy}
            onPress={() => save()}
          />
          <Button text="Chia sẻ" disabled={disabled} isLoading={share.isBusy} onPress={() => share()} />
        </>
      }
    >
      <LoadView load={card} waiting={<CardPlaceholder />}>
        {state => (
          <>
            {state.hasRequest && (
              <SectionMessage
                leftIcon="check_circle_broken"
                info="Yêu cầu cập thiết lập mã đã được gửi và chờ admin xét duyệt"
                background={colors.blue10}
                color={colors.text.accent}
                isHideShadow
                containerStyle={styles.notice}
              />
            )}
            <CardView
              card={state}
              owner={owner}
              frontRef={front}
              onSetUp={() => channels && open('CardBusinessCreateQR', { ...channels, isEdit: false })}
            />
          </>
        )}
      </LoadView>
    </Screen>
  )
}

const styles = StyleSheet.create({ notice: { alignSelf: 'center', marginBottom: 12 } })
