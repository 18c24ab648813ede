import { useNavigation } from '@react-navigation/native'
import type { ComponentType, ReactNode } from 'react'
import { lazily, type MeanwhileProps } from '@/core/load/lazily'
import { BarePage, BusyPage } from './BusyPage'
import { crashTitle, Guard } from './Guard'
import { StateView } from './StateView'

function useBack() {
  const navigation = useNavigation()
  return navigation.canGoBack() ? () => navigation.goBack() : undefined
}

const FailedPage = (props: { onRetry: () => void; title: string; text: string; icon?: 'exclamation_triangle' }) => (
  <BarePage onBack={useBack()}>
    <StateView failure={{ message: props.text }} {...props} />
  </BarePage>
)

/** Around each screen and tab: one that crashes leaves the others as they are, with all that was typed there. */
export const ScreenGuard = ({ children }: { children: ReactNode }) => (
  <Guard
    fallback={(caught, reset) => (
      <FailedPage
        title={crashTitle}
        text={__DEV__ ? String(caught) : 'Các màn hình khác vẫn dùng được.'}
        icon="exclamation_triangle"
        onRetry={reset}
      />
    )}
  >
    {children}
  </Guard>
)

/** A screen, a tab or a route that is a sheet, whose script loads when somebody opens it. */
export const lazyScreen = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  kind: 'screen' | 'tab' | 'sheet' = 'screen',
) =>
  lazily(load, function Meanwhile({ retry }: MeanwhileProps) {
    const back = useBack()
    if (retry)
      return <FailedPage title="Chưa mở được màn hình" text="Kiểm tra kết nối mạng rồi thử lại." onRetry={retry} />
    return kind !== 'sheet' && <BusyPage onBack={kind === 'screen' ? back : undefined} />
  })
