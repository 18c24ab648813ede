/*
 * Draws one long set of components four times, each time with a different set of awkward values.
 * The table of values is turned into sections, and every section spreads its entry into the same
 * Pieces component, which passes the text, date, address and id on to whatever accepts them. A new
 * component added to Pieces is thus tried against every case, and a new case reaches every
 * component. Nothing is stored, and the handlers do nothing, so what is on screen depends on the
 * values alone.
 */
import { View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Calendar } from '@/kit/dates/Calendar'
import { DateField } from '@/kit/dates/DateField'
import { TimeField } from '@/kit/dates/TimeField'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { TextFields } from '@/kit/fields/TextFields'
import { Section } from '@/kit/gallery/parts'
import { longName } from '@/kit/gallery/people'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Chip } from '@/kit/labels/Chip'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Tag } from '@/kit/labels/Tag'
import { Row } from '@/kit/lists/Row'
import { Timeline } from '@/kit/lists/Timeline'
import { Attachment } from '@/kit/media/Attachment'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { CardReport } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { TimeLine } from '@/kit/page/TimeLine'
import { WebPage } from '@/kit/page/WebPage'
import { Avatar } from '@/kit/people/Avatar'
import { AvatarGroup } from '@/kit/people/AvatarGroup'
import { InfoUser } from '@/kit/people/InfoUser'
import { PersonRow } from '@/kit/people/PersonRow'
import { ProfileEmployee } from '@/kit/people/ProfileEmployee'
import { HeaderContent } from '../widgets/headers/HeaderContent'
import { NoDataList } from '../widgets/states/NoDataList'

/**
 * The id alone may be missing, and it is passed on as zeniId, so the person components meet
 * undefined as well as odd numbers. The address doubles as picture, file, link target and web
 * page.
 */
type Odd = { text: string; date: string; address: string; id?: number }

/**
 * The keys are both section titles and React keys, so they must stay distinct. The cases are empty
 * strings; a long name with a date of the right shape that does not exist, as February 2026 ends
 * on the 28th; one unbroken word with a date that is plain text; and markup in place of words. The
 * ids are absent, -1, absent and NaN; NaN still has type number, so the compiler accepts it, but
 * it is not equal even to itself.
 */
const values: Record<string, Odd> = {
  'Không có gì': { text: '', date: '', address: '' },
  'Tên 40 chữ cái': { text: longName, date: '2026-02-31', address: 'https://localhost:1/missing.png', id: -1 },
  'Một từ dài': { text: longName.replaceAll(' ', ''), date: 'không phải ngày', address: 'javascript:alert(1)' },
  'Mã lạ': { text: '<img src=x onerror=alert(1)>', date: '<b>', address: 'file:///etc/passwd', id: Number.NaN },
}

/**
 * Shared no-op for components that take a handler, so pressing them leaves the values as they
 * were.
 */
const nothing = () => {}
const wrapping = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const

/**
 * The same string is reused as title, label, value, error and even badge colour, so one entry
 * tests many props at once. AvatarGroup gets the same name twice, which exercises duplicates. An
 * empty text makes the Button's aria-label fall back to 'Không có chữ', so it still has a name to
 * announce. TimeField is given the date on purpose of variety: for the second case it receives
 * '2026-02-31' as a time. SafeHtml joins text and address without escaping, so there the fourth
 * text acts as real markup, while the other components get it as a plain string.
 */
const Pieces = ({ text, date, address, id }: Odd) => (
  <>
    <HeaderContent title={text} />
    <View style={wrapping}>
      <Avatar name={text} picture={address} />
      <AvatarGroup listAvatar={[{ name: text }, { name: text }]} getAvatar={() => address} />
      <StatusBadge text={text} color={text} />
      <Tag text={text} type="custom" color="Blue" />
      <Chip text={text} count={Number.NaN} onPress={nothing} />
      <InfoUser fullName={text} zeniId={id} />
    </View>
    <Button text={text} aria-label={text || 'Không có chữ'} onPress={nothing} />
    <View style={{ marginHorizontal: -16 }}>
      <Row title={text} text={text} note={text} onPress={nothing}>
        <StatusBadge text={text} />
      </Row>
      <PersonRow zeniId={id} name={text} text={text} />
    </View>
    <ProfileEmployee fullName={text} userId={text} zeniId={id} getAvatar={() => address} />
    <CardReport nameField={text} count={Number.NaN} />
    <SectionMessage info={text} closable />
    <Fact isBeside label={text} text={text} />
    <Fact label={text} text={text} />
    <View>
      <TextFields placeholder={text} value={text} error={text} position="first" />
      <ChoiceField
        label="Người"
        position="middle"
        items={[{ id: 1, name: text }]}
        chosen={{ id: 1, name: text }}
        onChoose={nothing}
      />
      <DateField label="Ngày" position="middle" value={date} onChange={nothing} />
      <TimeField label="Giờ" value={date} onChange={nothing} position="last" />
    </View>
    <Calendar selectedDay={date} initialMonth={date} minDate={date} />
    <Timeline steps={[{ title: text, text, time: date }]} />
    <View>
      <TimeLine data={[{ fullName: text, actions: text, time: date, reason: text }]} />
    </View>
    <MediaStrip items={[{ name: text, url: address }]} />
    <Attachment attachments={[{ name: text, url: address }]} padding={0} />
    <SafeHtml html={`${text}<a href="${address}">liên kết</a><img src="${address}">`} />
    <View style={{ height: 400 }}>
      <WebPage address={address} />
    </View>
    <NoDataList text={text} />
  </>
)

/** What services and people send on bad days reaches every piece: each draws something sensible. */
export default function OddValuesPage() {
  // Object.entries keeps the order in which the table is written, since none of its keys is an
  // integer, so sections appear from the empty case to the markup case.
  return (
    <Screen title="Giá trị lạ" scrolls>
      {Object.entries(values).map(([name, odd]) => (
        <Section key={name} title={name}>
          <Pieces {...odd} />
        </Section>
      ))}
    </Screen>
  )
}
