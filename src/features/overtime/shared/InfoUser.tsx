import { onPersonChange } from '@/core/forget'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import { useColleague } from '@/services/hr/useColleague'
import type { Standing, Who } from './stages'

const jobtitles = new Map<number, Promise<string>>()
onPersonChange(() => jobtitles.clear())

/** Asked once for each job title, however many cards name it. */
function holdersOf(id: number) {
  const known =
    jobtitles.get(id) ??
    dataIfAny(VelmoraHr.getJobtitleById(id)).then(found => {
      if (!found) jobtitles.delete(id)
      return found ? `Tất cả ${found.name ?? ''}` : ''
    })
  jobtitles.set(id, known)
  return known
}

/** Empty until it is known. */
function useName({ zeniId, name, jobtitleId }: Who) {
  const person = useColleague(name || jobtitleId ? undefined : zeniId)
  const holders = useLoad(async () => ({ data: jobtitleId ? await holdersOf(jobtitleId) : '' }), [jobtitleId])
  return (jobtitleId ? holders.value : name || person?.fullName) ?? ''
}

/** A person, whose card a press opens, or all who hold a job title. */
export function InfoUser(who: Who) {
  const name = useName(who)
  const { zeniId } = who
  if (!zeniId) return name ? <Text color={colors.text.secondary} text={name} /> : null
  return (
    <Pressable reach={32} onPress={() => showPerson(zeniId)} style={{ alignSelf: 'flex-start' }}>
      <Text color={colors.text.accent} text={name || 'Xem hồ sơ'} />
    </Pressable>
  )
}

/** "Đã duyệt bởi Trần Văn Bình" */
export function StandingText({ look, text, who }: Standing) {
  const name = useName(who)
  return (
    <Text color={colors.text.secondary}>
      <Text color={look.textColor} text={text} />
      {!!name && `${text ? ' ' : ''}bởi ${name}`}
    </Text>
  )
}
