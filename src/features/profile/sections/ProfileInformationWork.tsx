import { isSameId } from '@/core/isSameId'
import { dataIfAny, dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { EGroupIdProfile } from '@/services/hr/profileItems'
import { getName } from '@/services/hr/profileRights'
import { Section } from './Section'
import { useSection } from './useSection'
import { type Work, workBlocks } from './workBlocks'

// What can't be looked up leaves its row empty.
const getJobtitlelevel = async (id?: Id) => (id ? getName(await dataIfAny(VelmoraHr.getJobtitleLevels()), id) : '')
const getJobPosition = async (id?: Id) => (id ? getName(await dataIfAny(VelmoraHr.getJobPositions()), id) : '')
const getDirecter = async (id?: Id) => (id ? dataIfAny(VelmoraHr.getDirecter(id)) : undefined)
const getCity = async (id?: Id | null) =>
  id ? (await dataIfAny(VelmoraHr.getCities()))?.find(city => isSameId(city.id, id)) : undefined

/** The rows appear together with what was looked up for them. */
async function getDetailProfile(): Promise<{ data: Work }> {
  const profile = dataOf(await VelmoraHr.getDetailProfile())
  const [levelName, managers, city, positionName] = await Promise.all([
    getJobtitlelevel(profile.employeePosition?.jobtitle?.jobtitleLevelId),
    getDirecter(profile.id),
    getCity(profile.mandatoryInsurances?.[0]?.cityId),
    getJobPosition(profile.employeePosition?.jobPositionId),
  ])
  return { data: { profile, levelName, positionName, manager: managers?.[0], cityCode: city?.code } }
}

export default function ProfileInformationWork() {
  const load = useSection(getDetailProfile)
  return (
    <Section
      title="Thông tin công việc"
      groupId={EGroupIdProfile.ProfileInformationWork}
      load={load}
      blocksOf={workBlocks}
    />
  )
}
