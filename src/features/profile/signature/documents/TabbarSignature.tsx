/*
 * Lays out the signature screen as three tabs: two document lists and the person's own signature.
 * The chosen tab lives here, while choosing several documents is a flag in the store, which
 * changes the title, the back button and the bar buttons. The person's signature is also held here
 * and passed to the pages, and a list can send people to the signature tab when they have none.
 */
import { useEffect, useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { open } from '@/navigation/navigate'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { KeyTab } from './feature'
import { List, onHideMultiple } from './list/List'
import { useOwnSignature } from './own/useOwnSignature'

const EmployeeSignatureList = lazily(() => import('./own/EmployeeSignatureList'))

/**
 * `as const` keeps the keys as literal types, so once `signatureList` is ruled out the rest can be
 * passed on as a `KeyTab`.
 */
const tabs = [
  { key: 'needSigning', title: 'Cần ký' },
  { key: 'sent', title: 'Đã gửi' },
  { key: 'signatureList', title: 'Chữ ký của tôi' },
] as const

export default function TabbarSignature() {
  const [tab, setTab] = useState<KeyTab | 'signatureList'>('needSigning')
  const isChoosing = useAppState(state => state.signature.isChooseMultiple)
  const signature = useOwnSignature()
  // Returned as the effect's clean-up, `onHideMultiple` runs when the tab changes and when the
  // screen goes away, but not when it first appears. Without it, the choosing flag in the store
  // would outlive the tab it was set on.
  useEffect(() => onHideMultiple, [tab])
  // The set-up ends with "Ký giấy tờ ngay".
  useSignal(actions.signature.setIsReloadInformation, () => setTab('needSigning'))
  return (
    <Screen
      title={isChoosing ? 'Chọn tài liệu' : 'Chữ ký điện tử'}
      {...(isChoosing && { backIcon: 'x_close', onBack: onHideMultiple })}
      right={
        tab !== 'signatureList' &&
        !isChoosing && (
          <>
            <BarButton
              icon="search"
              size={44}
              aria-label="Tìm tài liệu"
              onPress={() => open('searchScreen', { keyTab: tab })}
            />
            <BarButton
              icon="check_square"
              size={44}
              aria-label="Chọn nhiều"
              onPress={() => boundActions.signature.setIsChooseMultiple(true)}
            />
          </>
        )
      }
    >
      <TabPages tabs={tabs} value={tab} onChange={setTab}>
        {key =>
          key === 'signatureList' ? (
            <EmployeeSignatureList signature={signature} />
          ) : (
            <List
              keyTab={key}
              isChoosing={isChoosing && key === tab}
              signature={signature}
              onNoSignature={() => setTab('signatureList')}
            />
          )
        }
      </TabPages>
    </Screen>
  )
}
