import { useState } from 'react'
import { SettingRow } from '@/kit/lists/SettingRow'
import { CompanySheet, switchTo } from '@/kit/people/CompanySheet'
import { settingApp } from '@/kit/settingApp'
import { useAppState } from '@/store'

/** For people who work at several companies: where they are just now, and the way to the others. */
export function CompanyRow() {
  const companies = useAppState(state => state.app.companies)
  const current = useAppState(state => state.app.companyInfo)
  const [isChoosing, setIsChoosing] = useState(false)
  if (companies.length < 2) return null
  return (
    <>
      <SettingRow
        icon="building_05"
        color={settingApp.orange}
        title="Công ty"
        text={current?.name}
        onPress={() => setIsChoosing(true)}
      />
      <CompanySheet
        isOpen={isChoosing}
        onClose={() => setIsChoosing(false)}
        onChoose={({ id }) => {
          if (id !== current?.id) switchTo(id)
        }}
      />
    </>
  )
}
