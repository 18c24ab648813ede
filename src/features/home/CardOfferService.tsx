import { useRef } from 'react'
import { Screen } from '@/kit/page/Screen'
import type { WebFrameHandle } from '@/kit/page/WebFrame'
import { WebPage } from '@/kit/page/WebPage'
import { goBack } from '@/navigation/navigate'
import { ofMaker } from './settings/goPage'

/** A bank's offer to the employees. Nothing of the visit stays on the phone. */
export default function CardOfferService() {
  const page = useRef<WebFrameHandle>(null)
  return (
    <Screen title="Mở thẻ ngân hàng" isWhite onBack={() => (page.current ? page.current.back() : goBack())}>
      <WebPage ref={page} address={ofMaker('card-offer')} isPartners isPrivate onBack={goBack} />
    </Screen>
  )
}
