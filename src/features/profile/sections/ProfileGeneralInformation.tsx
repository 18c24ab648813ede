import { useRef } from 'react'
import { allOf, dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import { EGroupIdProfile } from '@/services/hr/profileItems'
import { type GeneralLists, generalBlocks } from './generalBlocks'
import { Section } from './Section'
import { useSection } from './useSection'

/** One after the other. A list that doesn't come stays as it was. */
const getAll = async (before: GeneralLists = {}): Promise<{ data: GeneralLists }> => ({
  data: {
    religions: (await dataIfAny(VelmoraHr.getReligion())) ?? before.religions,
    ethnicities: (await dataIfAny(VelmoraHr.getEthnicity())) ?? before.ethnicities,
    countries: (await dataIfAny(VelmoraHr.getCountryList())) ?? before.countries,
    places: (await dataIfAny(VelmoraHr.getEmployeeidentification())) ?? before.places,
  },
})

export default function ProfileGeneralInformation() {
  const section = useSection(() => allOf({ profile: VelmoraHr.getDetailProfile() }))
  const known = useRef<GeneralLists>(undefined)
  const lists = useLoad(() => getAll(known.current), [])
  known.current = lists.value
  const reload = async () => {
    await Promise.all([section.reload(), lists.reload()])
  }
  return (
    <Section
      title="Thông tin chung"
      groupId={EGroupIdProfile.ProfileGeneralInfor}
      load={{ ...section, reload }}
      blocksOf={({ profile }) => generalBlocks(profile, lists.value)}
    />
  )
}
