import { StyleSheet, View } from 'react-native'
import { isTablet } from '@/core/device/screen/screenSize'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { resizeLinkImg } from '@/services/avatars'
import { useAppState } from '@/store'

const grown = (size: number) => (isTablet ? settingApp.scale(size * 0.7) : size)
const [whole, face, badge] = [grown(44), grown(40), grown(18)]

/** The person in a white ring, with the sign of the company for which they work just now. */
export function AvatarWithCompany({ shortName, photo }: { shortName: string; photo?: string | null }) {
  const logo = useAppState(state => state.app.companyInfo?.logo)
  return (
    <View style={styles.ring}>
      <Avatar name={shortName} picture={photo ?? undefined} size={face} />
      <View style={styles.badge}>
        {logo ? (
          <Avatar picture={resizeLinkImg(logo)} size={badge - 2} />
        ) : (
          Svg_v2.icon_company_default({ size: badge * 0.66 })
        )}
      </View>
    </View>
  )
}

const round = { alignItems: 'center', justifyContent: 'center', backgroundColor: settingApp.white } as const
const styles = StyleSheet.create({
  ring: { ...round, width: whole, height: whole, borderRadius: whole / 2 },
  badge: {
    ...round,
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: badge,
    height: badge,
    borderRadius: badge / 2,
    boxShadow: settingApp.shadow.boxShadow,
  },
})
