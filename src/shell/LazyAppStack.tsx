import { ActivityIndicator } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { ErrorView } from '@/kit/states/ErrorView'
import { colors } from '@/kit/tokens'

const loadAppStack = () => import('./AppStack')

export const LazyAppStack = lazily(loadAppStack, ({ retry }) =>
  retry ? (
    <ErrorView stringError="Không có kết nối" onReload={retry} />
  ) : (
    <ActivityIndicator color={colors.blue} accessibilityLabel="Đang tải" style={{ flex: 1 }} />
  ),
)

/** Gets the navigator and the home ready, so that they stand there in one drawing. */
export async function preloadApp() {
  await LazyAppStack.preload()
  await (await loadAppStack()).preloadHome()
}
