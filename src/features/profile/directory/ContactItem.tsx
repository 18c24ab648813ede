/*
 * Shows one person of the directory as a row, with buttons to call and to write. A press on the
 * row hands the person to setVisibleModal, while the two buttons act at once through call and
 * writeTo. The avatar is a component of its own, so the detail sheet can show the same one.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Row } from '@/kit/lists/Row'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { Contact } from '@/services/hr/contacts/directory'
import { call, writeTo } from './reach'

/**
 * Without a zeniId no picture is asked for, and the avatar has just the name to go by.
 */
export const ContactAvatar = ({ user: { zeniId, fullName } }: { user: Contact }) => (
  <Avatar size={50} name={fullName} picture={zeniId ? getAvatarDefault(zeniId) : undefined} />
)

type ContactItemProps = { user: Contact; setVisibleModal: (user: Contact) => void }

/**
 * memo spares a row from rendering again as long as user and setVisibleModal stay the same
 * objects, so the list must pass a stable function.
 */
export const ContactItem = memo(function ContactItem({ user, setVisibleModal }: ContactItemProps) {
  const name = user.fullName ?? ''
  return (
    <View>
      <Row
        left={<ContactAvatar user={user} />}
        title={name}
        text={<Text color={colors.text.disabled} text={`${user.userId ?? ''} - ${user.phone ?? ''}`} />}
        note={
          <>
            <Text numberOfLines={1} color={colors.text.secondary} text={user.jobtitleName} />
            <Text numberOfLines={1} color={colors.text.accent} text={user.departmentName} />
          </>
        }
        onPress={() => setVisibleModal(user)}
      >
        <View style={styles.room} />
      </Row>
      {/* Beside the row, not in it: screen readers find no button within a button. */}
      <View style={styles.buttons}>
        <Pressable aria-label={`Gọi ${name}`} onPress={() => call(user)} style={styles.button}>
          <SvgCP.icon_contact_phone />
        </Pressable>
        <Pressable aria-label={`Gửi thư cho ${name}`} onPress={() => writeTo(user)} style={styles.button}>
          <View style={styles.disc}>
            <SvgCP.icon_mail_blue />
          </View>
        </Pressable>
      </View>
    </View>
  )
})

/**
 * room keeps the row's text clear of the buttons laid over its right edge. Two buttons of 44 from
 * top 12 reach down to 100, so a much lower row would let them overlap the next.
 */
const styles = StyleSheet.create({
  room: { width: 36 },
  buttons: { position: 'absolute', top: 12, right: 8 },
  button: { ...commonStyle.center, width: 44, height: 44 },
  disc: { ...commonStyle.center, width: 28, height: 28, borderRadius: 14, backgroundColor: '#EEEEEE' },
})
