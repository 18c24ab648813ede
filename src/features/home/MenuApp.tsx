import { useEffect, useMemo } from 'react'
import { View } from 'react-native'
import { StateView } from '@/kit/states/StateView'
import type { MenuRights } from '@/navigation/menu'
import { registry } from '@/navigation/registry'
import { isRPZK, payslip } from '@/services/askedAhead'
import { BluePage } from './BluePage'
import { HomeBar } from './HomeBar'
import { MenuCards } from './menu/MenuCards'
import { MenuPlaceholders } from './menu/MenuPlaceholders'
import { config_menu } from './menu/menuGroups'
import { useMenuCards } from './menu/useMenuCards'

type MenuAppProps = {
  /** All false until they are known. */
  rights: MenuRights
}

/** Every module that the signed-in person may use. */
export default function MenuApp({ rights }: MenuAppProps) {
  const { value = [], isLoading, failure, reload } = useMenuCards()
  const groups = useMemo(() => config_menu(value, registry.menu(), rights), [value, rights])
  useEffect(() => {
    isRPZK.load()
    payslip.load()
  }, [])
  return (
    <BluePage title="Tất cả tiện ích">
      <HomeBar />
      <View style={{ flex: 1, paddingTop: 6 }}>
        {groups.length > 0 ? (
          <MenuCards groups={groups} />
        ) : isLoading ? (
          <MenuPlaceholders />
        ) : failure ? (
          <StateView failure={failure} onRetry={reload} />
        ) : (
          <StateView
            icon="layout_grid_01"
            title="Danh sách đang trống"
            text="Tiện ích mà công ty mở cho bạn sẽ hiện ở đây."
          />
        )}
      </View>
    </BluePage>
  )
}
