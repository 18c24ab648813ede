import { useState } from 'react'
import { returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { findStores } from './choices'
import { asList, PickPage } from './PickPage'

/** Which store is scored. */
export default function ChoiceDepart({ route: { params } }: ScreenProps<'ChoiceDepartScreen'>) {
  const { list = [], itemCheck } = params
  const [query, setQuery] = useState('')
  return (
    <PickPage
      title="Tạo phiếu chấm điểm chủ động"
      list={asList(findStores(list, query))}
      query={query}
      onSearch={setQuery}
      emptyText="Không có cửa hàng nào"
      emptyHint="Hãy kết nối Wi-Fi của cửa hàng rồi mở lại phiếu."
      keyOf={({ id }) => id}
      chosen={itemCheck?.id}
      rowOf={({ department_Name }) => ({ title: department_Name })}
      onChoose={item => returnTo('CreatePointScreen', { item })}
    />
  )
}
