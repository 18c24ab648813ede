import { dataIfAny, dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { EGroupIdProfile } from '@/services/hr/profileItems'
import { addressBlocks } from './addressBlocks'
import { Section } from './Section'
import { useSection } from './useSection'

async function loadAddresses() {
  const [profile, relationships] = await Promise.all([
    VelmoraHr.getDetailProfile(),
    dataIfAny(VelmoraHr.getRelationships()),
  ])
  return { data: { profile: dataOf(profile), relationships } }
}

export default function ProfileInformationAddress() {
  const load = useSection(loadAddresses)
  return (
    <Section
      title="Địa chỉ và liên hệ"
      groupId={EGroupIdProfile.ProfileInformationAddress}
      load={load}
      blocksOf={({ profile, relationships }) => addressBlocks(profile, relationships)}
    />
  )
}
