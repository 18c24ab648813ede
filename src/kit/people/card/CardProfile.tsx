/*
 * Draws a colleague's card in a tall sheet from data that is passed in whole; it loads nothing
 * about the person. The head has the avatar, name, job title and status, and below it scroll a
 * list of facts and any acting positions. The store's card settings decide which facts appear,
 * except for the email line, which is there regardless. `Information` first describes its rows as
 * `Line` objects and then draws them in one pass, so that the last visible row can be told from
 * the rest.
 */
import { setStringAsync } from 'expo-clipboard'
import type { ReactNode } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { isNullOrEmpty } from '@/core/isNullOrEmpty'
import { ToastShow } from '@/core/messages/toast'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { getAvatar } from '@/services/avatars'
import { type Colleague, EEmployeeWorkingStatus as EStatus } from '@/services/hr/employee'
import { useAppState } from '@/store'
import { Icon, type IconName } from '../../icons/Icon'
import { Sheet } from '../../sheets/Sheet'
import { Text } from '../../text/Text'
import { employmentOf, useCompanyOf } from '../employment'
import { Avatar, CardDefault, Tag } from './cards'
import { ImageAsset } from './ImageAsset'
import { ScrollAlignBottom } from './primitives'
import { List } from './sheets'
import { colors, commonStyle, dimensions } from './theme'

type CardProfileProps = { colleague: Partial<Colleague>; isShow: boolean; onClose: () => void }

/** Being away counts before everything else; somebody without a status no longer works here. */
export function statusOf({ isOutOfOffice, mainPosition }: Partial<Colleague>) {
  // Tested first, so somebody on leave gets this tag whatever their main position says.
  if (isOutOfOffice) return ['Đang nghỉ phép', 'noticed'] as const
  // A missing position or status is read as no longer working: `{}` ends with "Đã nghỉ việc".
  // `PersonCard` differs here and shows no badge in that case.
  const status = mainPosition?.status ?? EStatus.notWorking
  if (status === EStatus.notWorking) return ['Đã nghỉ việc', 'neutral'] as const
  // Somebody at work gets undefined, and so no tag.
  return status === EStatus.temporaryNotWorking ? (['Tạm nghỉ việc', 'neutral'] as const) : undefined
}

/** A colleague's card over the lower three quarters of the screen. */
export function CardProfile({ colleague, isShow, onClose }: CardProfileProps) {
  const { zeniId, fullName, mainPosition } = colleague
  // Without settings in the store each optional part is hidden, which leaves the picture, the
  // name, any status tag and the email line.
  const shown = useAppState(state => state.app.configCardProfile) ?? {}
  // Counts twice below: it draws the tag, and it raises the extra height at the end of the scroll
  // from 200 to 224.
  const status = statusOf(colleague)
  return (
    <Sheet isOpen={isShow} onClose={onClose} label={fullName ?? 'Hồ sơ nhân viên'} height={dimensions.height * 0.75}>
      <Image source={ImageAsset.leafBgCardProfile} resizeMode="cover" style={styles.cover} />
      <View style={styles.person}>
        <View style={styles.ring}>
          <Avatar size={64} picture={getAvatar(zeniId, 'small')} name={fullName} resizeMode="stretch" />
        </View>
        <Text role="heading" preset="App/Heading/H2" style={styles.name} text={fullName} />
        {shown.isShowJobtitle && <Text text={mainPosition?.jobtitleName} />}
        {status && <Tag text={status[0]} color={status[1]} />}
      </View>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.details}>
        <Information colleague={colleague} onClose={onClose} />
        {shown.isShowActing && <ActingPositions positions={colleague.actingPositions ?? []} />}
        <ScrollAlignBottom additionalHeight={200 + (status ? 24 : 0)} />
      </ScrollView>
    </Sheet>
  )
}

/**
 * One row before it is drawn. `key` is for React, `right` and `isWide` are translated into props
 * of `List`, and the remaining `label` and `value` are spread into it unchanged. `isWide` frees
 * the right side from its fixed form, for rows whose text stands there.
 */
type Line = { key: string; label?: string; value?: ReactNode; right?: ReactNode; isWide?: boolean }

function Information({ colleague, onClose }: Pick<CardProfileProps, 'colleague' | 'onClose'>) {
  const { userId, phone, mainPosition } = colleague
  const shown = useAppState(state => state.app.configCardProfile) ?? {}
  const company = useCompanyOf(colleague)
  // May be empty; the start row then stays and shows "-" on both sides.
  const employment = employmentOf(colleague)
  // The personal address goes first, and `email` is taken when that is null or undefined.
  const email = colleague.personalEmail ?? colleague.email

  const copyCode = async () => {
    // The code row is drawn with its copy button even when no code is known, so the press has to
    // be guarded here.
    if (!userId) return
    // Awaited so that the message of success comes only after the clipboard has been written; a
    // rejection skips it.
    await setStringAsync(userId)
    ToastShow({ type: 'info', message: 'Đã sao chép mã nhân viên.', icon: 'check' })
  }
  const writeMail = () => {
    onClose()
    setTimeout(() => ToastShow({ type: 'info', message: 'Tính năng đang phát triển.' }), 300)
  }
  /** Without a value its name stands alone, with what is said instead at the right. */
  const contact = (key: string, label: string, value: string | undefined, button: ReactNode): Line =>
    isNullOrEmpty(value) ? named(key, label, 'Chưa cập nhật') : { key, label, value, right: button }

  // The order here is the order on the card. A hidden fact leaves a falsy entry in its place.
  const lines: (Line | false | undefined)[] = [
    shown.isShowUserId && {
      key: 'code',
      label: 'Mã nhân viên',
      value: userId,
      right: action('copy', 'Sao chép mã nhân viên', copyCode),
    },
    contact('mail', 'Email', email, action('mail', 'Gửi email', writeMail)),
    shown.isShowPhone &&
      contact(
        'phone',
        'Số điện thoại',
        phone,
        action('phone', 'Gọi điện', () => OpenLinkBrowser.phoneCallHandler(phone)),
      ),
    shown.isShowStartDate && {
      key: 'start',
      label: 'Số ngày làm việc',
      value: employment ? `Tham gia ${employment.start}` : '-',
      right: <Text style={styles.worked} text={employment?.length ?? '-'} />,
    },
    shown.isShowDepartment && named('department', 'Đơn vị làm việc', mainPosition?.departmentName),
    shown.isShowCompany && named('company', 'Công ty', company?.name || '-'),
  ]
  // Hidden entries must go before drawing: `index === given.length - 1` finds the row without a
  // border, and with five rows left that is index 4. The email entry is never falsy, so the list
  // always has a row.
  const given = lines.filter(line => !!line)
  return (
    <CardDefault noPadding>
      {given.map(({ key, isWide, right, ...line }, index) => (
        <List
          key={key}
          {...line}
          hideIcon
          labelStyle={{ style: styles.label }}
          valueStyle={{ style: styles.value }}
          rightView={right}
          fixedRightView={!isWide}
          isHideBorder={index === given.length - 1}
        />
      ))}
    </CardDefault>
  )
}

/**
 * A row with its text at the right and no `value` under the label. It serves plain facts and also
 * contacts that are lacking, where `text` is "Chưa cập nhật".
 */
const named = (key: string, label: string, text: string | undefined): Line => ({
  key,
  label,
  isWide: true,
  right: <Text color={colors.text.secondary} style={styles.right} text={text} />,
})
/**
 * The icon has no visible words, so `label` is what a screen reader can announce for it.
 */
const action = (icon: IconName, label: string, onPress: () => void) => (
  <Icon name={icon} size={20} color={colors.blue70} aria-label={label} onPress={onPress} />
)

/** A single one says no more than the main position does. */
const ActingPositions = ({ positions }: { positions: Colleague['actingPositions'] & object }) =>
  positions.length > 1 && (
    <>
      <Text role="heading" preset="App/Heading/H2" style={styles.heading} text="Kiêm nhiệm" />
      <CardDefault noPadding>
        {positions.map(({ jobtitleName, departmentName }, index) => (
          <List
            key={index}
            hideIcon
            label={jobtitleName}
            value={departmentName}
            labelStyle={{ style: styles.label }}
            valueStyle={{ style: styles.value }}
            isHideBorder={index === positions.length - 1}
          />
        ))}
      </CardDefault>
    </>
  )

/**
 * The cover is positioned absolutely and takes no room, so the person block begins at the top of
 * the sheet and lies over the picture. The ring's radius of 999 is larger than half its size,
 * which keeps it round whatever the avatar measures. In `heading` the margins come after the
 * spread so that they win over those of the shared style.
 */
const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: dimensions.width,
    height: 81,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  person: { alignItems: 'center', gap: 4, marginTop: 8 },
  ring: { padding: 3, borderRadius: 999, backgroundColor: colors.baseWhite },
  name: { fontSize: dimensions.txt_24, lineHeight: dimensions.scale(36), textAlign: 'center' },
  details: { marginTop: 20, paddingTop: 12, backgroundColor: colors.background.secondary },
  label: { fontSize: dimensions.txt_14, lineHeight: dimensions.scale(21), color: colors.text.primary },
  value: { fontSize: dimensions.txt_12, lineHeight: dimensions.scale(18) },
  right: { textAlign: 'right' },
  worked: { minWidth: 150, textAlign: 'right', color: colors.text.secondary },
  heading: { ...commonStyle.heading_H3, marginLeft: 32, marginBottom: 8 },
})
