import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { allOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { Icon } from '@/kit/icons/Icon'
import { Chip } from '@/kit/labels/Chip'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import type { Id } from '@/services/hr/employee'
import { companyUnits } from '@/services/tasks/companyUnits'
import { appliedStores, type OpenProgramme } from './loadProgramme'

/** Where the programme applies. */
export function Channels({ programme, viewer, channels }: OpenProgramme) {
  const [isOpen, setIsOpen] = useState(false)
  const ids = programme.departmentIds ?? []
  // Without the company's list nobody knows of how many.
  const ofAll = viewer.stores.length ? `/${viewer.stores.length}` : ''
  return (
    <Block title="Kênh áp dụng">
      {ids.length || channels.length ? (
        <View style={styles.chips}>
          {ids.length > 0 && (
            <Chip
              prefix={check}
              text="Cửa hàng"
              suffix={<Text color={colors.text.accent} text={`${ids.length}${ofAll} cửa hàng`} />}
              onPress={() => setIsOpen(true)}
            />
          )}
          {channels.map(({ id, name }) => (
            <Chip key={id} prefix={check} text={name} longest={40} />
          ))}
        </View>
      ) : (
        <Text color={colors.text.tertiary} text="Không xác định" />
      )}
      <Sheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title="Cửa hàng áp dụng"
        height={dimensions.windowHeight - 150}
      >
        <Stores ids={ids} />
      </Sheet>
    </Block>
  )
}

const check = <Icon name="check_circle" size={16} color="#1D7859" />

function Stores({ ids }: { ids: Id[] }) {
  const [query, setQuery] = useState('')
  const load = useLoad(() => allOf({ stores: companyUnits(1), zones: companyUnits(2) }), [])
  const { value: units } = load
  const rows = units && appliedStores(ids, units.stores, units.zones).filter(({ name }) => searchASCII(name, query))
  return (
    <View style={styles.stores}>
      <SearchBox value={query} onSearch={setQuery} pause={0} placeholder="Tìm kiếm" />
      <PagedList
        list={{ ...load, value: rows }}
        emptyText="Không tìm thấy cửa hàng"
        emptyIcon="search"
        renderItem={({ name, zoneName }) => (
          <Row
            left={<Icon name="store" size={20} color={colors.blue} />}
            title={name}
            text={
              <View style={styles.zone}>
                <Icon name="map" size={16} color={colors.text.tertiary} />
                <Text color={colors.text.secondary} text={zoneName} />
              </View>
            }
          />
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stores: { flex: 1 },
  zone: { ...commonStyle.rowCenter, gap: 6 },
})
