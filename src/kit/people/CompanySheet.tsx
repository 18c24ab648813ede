/*
 * Lists the companies held in the store as a sheet of choices, with a building icon where a
 * company has no logo. The sheet changes nothing itself: the pick goes to the caller through
 * `onChoose`. Separately, `switchTo` opens the `TransferCompany` screen for a company id.
 */
import { StyleSheet, View } from 'react-native'
import { leaveBegun, open } from '@/navigation/navigate'
import { resizeLinkImg } from '@/services/avatars'
import type { Company, Id } from '@/services/hr/employee'
import { useAppState } from '@/store'
import { Icon } from '../icons/Icon'
import { Picture } from '../media/Picture'
import { ChoiceSheet } from '../sheets/ChoiceSheet'
import type { SheetProps } from '../sheets/Sheet'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

/**
 * The opening is passed to `leaveBegun` as a callback, so it happens when that function calls it
 * and not at once.
 */
export const switchTo = (newCompanyId: Id) => leaveBegun(() => open('TransferCompany', { newCompanyId }))

/**
 * `onChoose` reaches `ChoiceSheet` through the spread, together with the open and close props.
 */
type CompanySheetProps = Pick<SheetProps, 'isOpen' | 'onClose' | 'onClosed'> & { onChoose: (company: Company) => void }

/** The companies for which the signed-in person works; the present one is marked. */
export function CompanySheet(sheet: CompanySheetProps) {
  const companies = useAppState(state => state.app.companies)
  const current = useAppState(state => state.app.companyInfo)
  return (
    <ChoiceSheet
      {...sheet}
      title="Chọn công ty"
      items={companies}
      chosen={current}
      renderItem={({ name, logo }) => (
        <View style={styles.company}>
          {logo ? (
            <Picture from={[resizeLinkImg(logo), logo]} fit="contain" style={styles.logo} />
          ) : (
            <View style={styles.logo}>
              <Icon name="building_05" size={22} color={colors.labels.tertiary} />
            </View>
          )}
          <Text preset="App/Body/16 - Regular" style={styles.name} text={name} />
        </View>
      )}
    />
  )
}

/**
 * The logo box is 40 by 40 with a picture or with the icon, so the names line up from row to row.
 */
const styles = StyleSheet.create({
  company: { ...commonStyle.rowCenter, gap: 12 },
  logo: {
    ...commonStyle.center,
    width: 40,
    height: 40,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.separator.opaque,
    backgroundColor: colors.baseWhite,
  },
  name: { flex: 1 },
})
