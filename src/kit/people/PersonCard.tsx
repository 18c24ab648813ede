/*
 * Draws a person's card from the data it is given, without loading the person itself. Settings in
 * `shown` decide which details may appear, and the person's data decides whether there is anything
 * to put in them; the email line alone depends on no setting. `isPartial` tells a value that may
 * still come from one that is lacking: the name is then a skeleton and no "not updated" text is
 * shown. The detail rows go through `Line`, which leaves itself out when it has nothing to say.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { openLink } from '@/core/device/links'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { type Colleague, EEmployeeWorkingStatus as EStatus, type Position } from '@/services/hr/employee'
import type { CardConfig } from '@/store/records'
import { Pressable } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { canvas, circle, fill, shaded } from '../icons/picture'
import { tagColors } from '../labels/Tag'
import { settingApp } from '../settingApp'
import { Skeleton } from '../states/Skeleton'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { AvatarDefault } from './AvatarDefault'
import { employmentOf, useCompanyOf } from './employment'

/**
 * Everything is optional, down to the fields of the main position, so a card can be drawn from the
 * little another screen knows, or even from `{}`.
 */
export type Person = Partial<Omit<Colleague, 'mainPosition'>> & { mainPosition?: Partial<Position> | null }

type PersonCardProps = {
  person: Person
  /**
   * Chosen by the caller; the card doesn't work out a picture from the person.
   */
  picture?: string
  /** What the organisation lets everybody see. */
  shown: CardConfig
  /** What isn't there may still come. */
  isPartial?: boolean
  /**
   * Gets the whole person, not just the address. Left out or undefined, a `mailto:` link is opened
   * instead.
   */
  onSendEmail?: (person: Person) => void
  /** Below what is known. */
  children?: ReactNode
}

/**
 * Each entry pairs the badge text with a key of `tagColors`, whose first colour is the background
 * and second the text. `EStatus.working` thus gives a green badge, while an absent status finds no
 * entry and draws none. Being out of office is tested before this table is read.
 */
const statuses = {
  [EStatus.working]: ['Đang làm việc', 'Green'],
  [EStatus.temporaryNotWorking]: ['Tạm nghỉ việc', 'Orange'],
  [EStatus.notWorking]: ['Đã nghỉ việc', 'Grey'],
} as const

/** Without a status nothing is claimed about somebody. */
const statusOf = ({ isOutOfOffice, mainPosition }: Person) =>
  isOutOfOffice ? (['Đang nghỉ phép', 'Orange'] as const) : statuses[mainPosition?.status as keyof typeof statuses]

/**
 * An address is certain to be there when the card calls this, since `Line` can't be pressed
 * without a value.
 */
const sendEmail = ({ email }: Person) => openLink(`mailto:${email}`)

/** Who somebody is and how to reach them. */
export function PersonCard({ person, picture, shown, isPartial, onSendEmail = sendEmail, children }: PersonCardProps) {
  const { fullName, userId, phone, email, mainPosition } = person
  // A setting that is missing counts as off: with `shown` as `{}` only the email line can appear
  // among the details.
  const { isShowActing, isShowCompany, isShowDepartment, isShowJobtitle, isShowPhone, isShowStartDate } = shown
  // Called even when the company is hidden, because a hook must run on every render.
  const company = useCompanyOf(person)
  // May come back empty, so the start date line needs both its setting and this value.
  const employment = employmentOf(person)
  const status = statusOf(person)
  return (
    <View style={styles.card}>
      <View style={styles.cover}>{cover}</View>
      <View style={styles.ring}>
        <AvatarDefault picture={picture} name={fullName} size={58} />
      </View>
      {fullName || !isPartial ? (
        <Text
          role="heading"
          style={styles.name}
          color={fullName ? settingApp.blueSky : settingApp.colorTertiary}
          text={fullName || 'Chưa cập nhật tên'}
        />
      ) : (
        <Skeleton w={180} h={20} rounded={4} mt={5} mb={5} />
      )}
      {status && (
        <View style={[styles.badge, { backgroundColor: tagColors[status[1]][0] }]}>
          <Text style={styles.status} color={tagColors[status[1]][1]} text={status[0]} />
        </View>
      )}
      <View style={styles.details}>
        {isShowJobtitle && <Line icon="briefcase" strong={mainPosition?.jobtitleName} />}
        {isShowDepartment && <Line icon="building_07" strong={mainPosition?.departmentName} />}
        {isShowCompany && <Line icon="building_03" strong={company?.name} />}
        {isShowPhone && (
          <Line
            icon="phone"
            strong={phone}
            missing={!isPartial && 'Chưa cập nhật số điện thoại'}
            onPress={() => OpenLinkBrowser.phoneCallHandler(phone)}
          />
        )}
        <Line
          icon="mail"
          strong={email}
          missing={!isPartial && 'Chưa cập nhật email'}
          onPress={() => onSendEmail(person)}
        />
        {shown.isShowUserId && <Line icon="user_square" text="Mã nhân viên " strong={userId} />}
        {isShowStartDate && employment && (
          <Line icon="calendar" text="Tham gia " strong={employment.start}>
            {` (${employment.length})`}
          </Line>
        )}
        {isShowActing &&
          person.actingPositions?.map(({ jobtitleId, departmentId, jobtitleName, departmentName }) => (
            <Line key={`${jobtitleId} ${departmentId}`} icon="users" text="Kiêm nhiệm " strong={jobtitleName}>
              {!!departmentName && `\n${departmentName}`}
            </Line>
          ))}
        {children}
      </View>
    </View>
  )
}

/**
 * `strong` decides nearly everything: whether the row exists, its colour and whether it can be
 * pressed.
 */
type LineProps = {
  icon: IconName
  /**
   * Words before the value, in the plain style. They don't count as content: without `strong` or
   * `missing` they aren't drawn either.
   */
  text?: string
  /** What people look for. */
  strong: string | undefined
  /** Stands there when it isn't known; otherwise the line is left out. */
  missing?: string | false
  /**
   * Also gives the value the accent colour, marking it as something to press.
   */
  onPress?: () => void
  /**
   * Follows the value inside the same text, so it wraps with it; a department of an acting
   * position starts its own line with "\n".
   */
  children?: ReactNode
}

function Line({ icon, text, strong, missing, onPress, children }: LineProps) {
  // For an unknown phone number, `missing` is false while the person is partial, so the row is
  // left out. Once loading is done, `missing` holds the "not updated" text and the row appears in
  // the paler colour. A job title passes no `missing`, so its row stays away in both cases.
  if (!strong && !missing) return null
  // A placeholder must not react to a press: the phone and email handlers would otherwise run
  // without a number or address.
  const Box = onPress && strong ? Pressable : View
  return (
    <Box {...(strong && onPress && { onPress })} style={styles.line}>
      <Icon name={icon} size={20} color={settingApp.colorTextSecondary} />
      <Text style={styles.text} color={strong ? settingApp.colorTextSecondary : settingApp.colorTertiary}>
        {text}
        {strong ? (
          <Text style={styles.strong} color={onPress ? colors.labels.accent : settingApp.colorTextPrimary}>
            {strong}
          </Text>
        ) : (
          missing
        )}
        {children}
      </Text>
    </Box>
  )
}

/** Hills at dawn, wide enough for every phone. */
const cover = canvas(
  [settingApp.width_32, 64],
  '0 0 328 64',
  shaded(
    'M-200 0h728v64h-728z',
    [0, 0, 328, 64],
    [
      [0, '#275FBC'],
      [1, '#293A8F'],
    ],
  ),
  fill('white', circle(262, 18, 34), 0.08),
  fill('white', circle(262, 18, 20), 0.1),
  fill('white', 'M-200 64V48C-100 30 20 22 96 40S240 66 328 40 528 30 528 40V64z', 0.1),
  fill('white', 'M-200 64V60C-60 40 70 66 164 54S300 34 528 60V64z', 0.14),
)

/**
 * The ring is pulled up 48 over a cover 64 high, so it starts 16 below the cover's top. An avatar
 * of 58 with a padding of 3 on both sides makes 64, for which a radius of 32 gives a circle. The
 * text width takes off 58: 12 of padding, 20 for the icon and 12 of gap make 44, and 14 stays free
 * at the right. Changing one of these means changing the others.
 */
const styles = StyleSheet.create({
  card: { padding: 16, alignItems: 'center' },
  cover: { height: 64, borderRadius: 4, overflow: 'hidden' },
  ring: { marginTop: -48, padding: 3, borderRadius: 32, backgroundColor: settingApp.white },
  name: { marginTop: 4, fontSize: 20, fontWeight: '600', textAlign: 'center' },
  badge: { marginTop: 4, paddingHorizontal: 12, paddingVertical: 2, borderRadius: 6 },
  status: { fontSize: 14, fontWeight: '500', textAlign: 'center', textTransform: 'uppercase' },
  details: {
    width: settingApp.width_32,
    marginTop: 16,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: settingApp.backgrSecondary,
  },
  line: { ...commonStyle.rowCenter, gap: 12, minHeight: 44, paddingLeft: 12, paddingVertical: 6 },
  text: { width: settingApp.width_32 - 58, fontSize: 16 },
  strong: { fontSize: 16, fontWeight: '500' },
})
