import { useEffect } from 'react'
import { onPersonChange } from '@/core/forget'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import { boundActions, store, useAppState } from '@/store'
import { getFirstDateSalary, limitsOf } from './ranges'

const { loadSalaryRenderSetting, getStartDateSalary, getFilterPickerDay } = boundActions.salary

/** Rises with each change of person or company: an answer that was asked for before is dropped. */
let era = 0
onPersonChange(() => {
  era++
  loadSalaryRenderSetting(null)
  getStartDateSalary(null)
  getFilterPickerDay(null)
})

async function storeSetting() {
  const asked = era
  const result = await VelmoraHr.getSalaryFormulaSetting()
  if (asked === era && result && !result.error && result.data) loadSalaryRenderSetting(result.data)
  return result
}

export const getSalarySetting = () =>
  storeSetting().catch(() => ToastShow('error', 'Lỗi hệ thống. Vui lòng thử lại sau.'))

export function useGetSalaryPeriods() {
  useEffect(() => {
    const asked = era
    VelmoraHr.getAllSalaryPeriods().then(
      result => {
        const periods = result && !result.error && Array.isArray(result.data) ? result.data : []
        const first = getFirstDateSalary(periods, store.getState().app.colleague?.startWorkingDate)
        if (asked === era) getStartDateSalary(first ?? null)
      },
      () => {},
    )
  }, [])
}

export const useLimits = () => limitsOf(useAppState(({ salary }) => salary.startDateSalary))

/** The kinds that the dashboard has stored. Where it hasn't got them, they are asked for. */
export function useBonusKinds() {
  const setting = useAppState(({ salary }) => salary.salaryFormulaSettings)
  const load = useLoad(async () => (setting ? { data: setting } : storeSetting()), [])
  return setting ? { ...load, value: setting.bonuses ?? [], failure: undefined } : { ...load, value: undefined }
}
