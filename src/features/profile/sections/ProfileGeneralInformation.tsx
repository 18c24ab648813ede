import { useRef } from 'react'
import { allOf, dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import { EGroupIdProfile } from '@/services/hr/profileItems'
import { type GeneralLists, generalBlocks } from './generalBlocks'
import { Section } from './Section'
import { useSection } from './useSection'

/** A list that doesn't come stays as it was. */
async function getAll(before: GeneralLists = {}): Promise<{ data: GeneralLists }> {
  const [
    religions = before.religions,
    ethnicities = before.ethnicities,
    countries = before.countries,
    places = before.places,
  ] = await Promise.all([
    dataIfAny(VelmoraHr.getReligion()),
    dataIfAny(VelmoraHr.getEthnicity()),
    dataIfAny(VelmoraHr.getCountryList()),
    dataIfAny(VelmoraHr.getEmployeeidentification()),
  ])
  return { data: { religions, ethnicities, countries, places } }
}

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
