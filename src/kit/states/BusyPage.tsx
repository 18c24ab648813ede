import type { ReactNode } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { BackButton, TopBar } from '../page/TopBar'
import { colors } from '../tokens'
import { useInsets } from '../useInsets'

type BarePageProps = { onBack?: () => void; children: ReactNode }

/** A white page in place of a screen, with nothing but the way back, if there is one. */
export function BarePage({ onBack, children }: BarePageProps) {
  const { top } = useInsets()
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: colors.background.primary }}>
      <TopBar left={onBack && <BackButton onPress={onBack} />} />
      {children}
    </View>
  )
}

/** Stands in for a screen that is still on its way. */
export const BusyPage = ({ onBack }: Pick<BarePageProps, 'onBack'>) => (
  <BarePage onBack={onBack}>
    <ActivityIndicator color={colors.blue} accessibilityLabel="Đang tải" style={{ flex: 1 }} />
  </BarePage>
)
