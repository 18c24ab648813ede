/*
 * The small pieces from which the cards of a request are put together: styled words for sentences,
 * written content, and facts about persons and departments. Most of them take a person who has
 * already been looked up and settle for '--' or for nothing when there is none. PersonsInCharge
 * does its own lookup, and so has to tell a map that is still loading from one that lacks the
 * persons.
 */
import { StyleSheet } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Fact, Facts } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { Byline } from '@/record/page/Byline'
import type { Colleague } from '@/services/hr/employee'
import type { TFTicketContent } from '@/services/tasks/internalRequest'
import { timeOf } from './rules'
import type { Detail, Manager } from './useRequest'

export const Muted = ({ text }: { text: string }) => <Text color={colors.text.tertiary} text={text} />

export const Strong = (props: { text: string; color?: string }) => <Text style={styles.strong} {...props} />

/**
 * One element shared by all the places that wait. That works because React elements are immutable
 * and this one depends on no props.
 */
export const stillLoading = <Muted text="Đang lấy thông tin.." />

/** A name inside a sentence. A press opens the person's card. */
export const Name = ({ person, missing = '--' }: { person?: Colleague; missing?: string }) => (
  <Text
    color={colors.text.accent}
    text={person?.fullName || missing}
    {...(person && { role: 'link', onPress: () => showPerson(person.zeniId) })}
  />
)

/**
 * With a null block or empty content nothing is drawn, not even the attachments or the byline.
 */
type ContentProps = { block?: TFTicketContent | null; author?: Colleague; at?: string }

/** What somebody wrote: the request, or its answer. */
export const Content = ({ block, author, at }: ContentProps) =>
  !!block?.content && (
    <>
      <Byline zeniId={author?.zeniId} name={author?.fullName} text={timeOf(at)} />
      <SafeHtml html={block.content} />
      {!!block.attachments?.length && <MediaStrip items={block.attachments} />}
    </>
  )

type PersonLinesProps = { person?: Colleague /** As the request has it. */; name?: string; isPlain?: boolean }

/**
 * The name from the request goes before the looked-up one, so a person missing from the map still
 * has a name. The name can be pressed only if the person was found and isPlain isn't set; the job
 * title and department come from the person alone and otherwise show '--'.
 */
export const PersonLines = ({ person, name, isPlain }: PersonLinesProps) => (
  <Facts>
    <Fact
      label="Họ và tên"
      text={name || person?.fullName}
      missing="--"
      color={colors.text.accent}
      onPress={person && !isPlain ? () => showPerson(person.zeniId) : undefined}
    />
    <Fact isHalf label="Chức danh" text={person?.mainPosition?.jobtitleName} missing="--" />
    <Fact isHalf label="Bộ phận" text={person?.mainPosition?.departmentName} missing="--" />
  </Facts>
)

/**
 * Ids that aren't in the map are dropped, since flatMap adds nothing for an empty array: of the
 * ids 3, 5 and 8 with 5 unknown, two lines remain. Only if none is found does the text about
 * missing information appear.
 */
export function PersonsInCharge({ detail: { request, people } }: { detail: Detail }) {
  if (!people) return stillLoading
  const listEntry = (request.personInChargeIds ?? []).flatMap(({ user_Id }) => people.get(user_Id) ?? [])
  if (!listEntry.length) return <Muted text="Không lấy được thông tin" />
  return listEntry.map(({ zeniId, fullName, mainPosition }) => (
    <Byline
      key={zeniId}
      zeniId={zeniId}
      name={fullName}
      text={`${mainPosition?.jobtitleName || '--'} - ${mainPosition?.departmentName || '--'}`}
    />
  ))
}

/**
 * Without a name nothing is drawn, even if managers are given. Undefined, null and an empty list
 * of managers all end in the same text, so a caller who wants a loading state must show it instead
 * of this component, as the card of the handling department does.
 */
export const Department = ({ name, managers }: { name: string | null; managers?: Manager[] | null }) =>
  !!name && (
    <Facts>
      <Fact label="Bộ phận" text={name} />
      {managers?.length ? (
        <Fact label="Trưởng bộ phận">
          {managers.map(({ zeniId, fullName }) => (
            <Byline key={zeniId} zeniId={zeniId} name={fullName || 'Không lấy được thông tin'} />
          ))}
        </Fact>
      ) : (
        <Fact label="Trưởng bộ phận" color={colors.text.accent} text="Chưa xác định" />
      )}
    </Facts>
  )

const styles = StyleSheet.create({ strong: { fontWeight: '500' } })
