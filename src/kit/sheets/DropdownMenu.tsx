import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { SvgCP } from '../icons/sets/SvgCP'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'
import { commonStyle } from '../tokens'
import { Dialog } from './Dialog'

type DropdownMenuProps = { title: string; isOpen?: boolean; handleClose: () => void; children?: ReactNode }

/** A grey bar in the page, and a panel over it while it is open. What closes the panel after a choice are its children. */
export const DropdownMenu = ({ title, isOpen = false, handleClose, children }: DropdownMenuProps) => (
  <View style={styles.place}>
    <View style={styles.bar} />
    <Dialog isOpen={isOpen} onClose={handleClose} label={title} shadeColor="rgba(0, 0, 0, 0.5)" style={styles.panel}>
      <View style={styles.title}>
        <Text role="heading" text={title} />
        {SvgCP.icon_arrow_menu()}
      </View>
      <View style={styles.content}>{children}</View>
    </Dialog>
  </View>
)

const styles = StyleSheet.create({
  place: { ...commonStyle.flexRowCenter, zIndex: 1000, elevation: 3 },
  bar: { width: settingApp.width_30, height: 38, borderRadius: 4, backgroundColor: settingApp.backgroundSilver },
  panel: {
    position: 'absolute',
    top: Math.max(50, settingApp.statusBarHeight),
    left: 15,
    width: settingApp.width_30,
    height: 336,
    borderRadius: 4,
    overflow: 'hidden',
    elevation: 7,
  },
  title: {
    ...commonStyle.flexRowCenterBetween,
    height: 38,
    paddingHorizontal: 15,
    backgroundColor: settingApp.backgroundSilver,
  },
  content: { flex: 1, marginHorizontal: 15 },
})
