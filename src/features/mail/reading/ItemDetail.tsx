import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Fact } from '@/kit/page/Fact'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { getAvatar } from '@/services/avatars'
import { useColleague } from '@/services/hr/useColleague'
import { MailRecipientType } from '@/services/ic/mail'
import { useAppState } from '@/store'
import { extractInfo } from '../shared/Utils_mail'
import { ContentItem } from './ContentItem'
import { canReply, type MessageProps, openReply, replies } from './replies'
import { recipientsText } from './texts'

/** One message of a thread. */
export const ItemDetail = memo(function ItemDetail(props: MessageProps) {
  return (
    <View role="article" style={styles.message}>
      <Head {...props} />
      <ContentItem {...props} />
    </View>
  )
})

function Head(props: MessageProps) {
  const { from, type, tos, cCs, createdAt, isDraft } = props.data
  const dataUser = useColleague(type === MailRecipientType.user ? from.id : undefined) ?? props.data.dataUser
  const me = useAppState(state => state.app.colleague?.zeniId)
  const [isPanelOpen, setIsPanelOpen] = useState(false)
  const [isPopupOpen, setIsPopupOpen] = useState(false)
  const outsider = type === MailRecipientType.outside ? extractInfo(from.name) : null
  const name = dataUser?.fullName || outsider?.fullName || from.name || ''
  const [to, cc] = [tos, cCs].map(people => recipientsText(people, me))
  return (
    <>
      <View style={styles.head}>
        {type === MailRecipientType.user ? (
          <Pressable aria-label={`Xem hồ sơ ${name}`} onPress={() => showPerson(from.id)}>
            <Avatar picture={getAvatar(from.id, 'small')} name={name} />
          </Pressable>
        ) : (
          <Avatar name={name} />
        )}
        <Pressable aria-expanded={isPanelOpen} onPress={() => setIsPanelOpen(!isPanelOpen)} style={styles.parties}>
          <Text numberOfLines={1} style={styles.name} text={name} />
          {/* Anybody outside can call themselves anything. */}
          {outsider && <Text numberOfLines={1} style={styles.small} text={outsider.email} />}
          <View style={styles.to}>
            <Text numberOfLines={1} style={styles.small} text={`Đến ${to}`} />
            <Icon name={isPanelOpen ? 'chevron_up' : 'chevron_down'} size={16} color={colors.labels.tertiary} />
          </View>
          <Text style={styles.time} text={formatTime(createdAt, 'DD/MM/YYYY HH:mm')} />
        </Pressable>
        <View style={styles.buttons}>
          {isDraft && (
            <>
              <Text color={colors.labels.negative} text="Nháp" />
              <HeadButton icon="pencil_02" name="Sửa thư nháp" onPress={() => openReply(props, 'editDraft')} />
            </>
          )}
          {canReply(props.data) && (
            <>
              <HeadButton icon="flip_backward" name="Trả lời thư này" onPress={() => openReply(props, 'reply')} />
              <HeadButton icon="dots_horizontal" name="Tuỳ chọn" onPress={() => setIsPopupOpen(true)} />
            </>
          )}
        </View>
      </View>
      {isPanelOpen && (
        <View style={styles.panel}>
          <Fact label="Từ" text={[name, outsider?.email ?? dataUser?.email ?? from.email].filter(Boolean).join('\n')} />
          {!!to && <Fact label="Đến" text={to} />}
          {!!cc && <Fact label="Cc" text={cc} />}
          <Fact label="Ngày" text={formatTime(createdAt, 'DD/MM/YYYY HH:mm', true)} />
        </View>
      )}
      {isPopupOpen && <Popup {...props} onClose={() => setIsPopupOpen(false)} />}
    </>
  )
}

const HeadButton = ({ icon, name, onPress }: { icon: IconName; name: string; onPress: () => void }) => (
  <Pressable aria-label={name} onPress={onPress} style={styles.button}>
    <Icon name={icon} size={20} color={colors.labels.secondary} />
  </Pressable>
)

function Popup({ onClose, ...message }: MessageProps & { onClose: () => void }) {
  const top = useInsets().top + 56
  return (
    <Dialog isOpen onClose={onClose} label="Tuỳ chọn" shadeColor="transparent" style={[styles.popup, { top }]}>
      {replies.map(({ typeReply, title, icon }) => (
        <Pressable
          key={typeReply}
          onPress={() => {
            onClose()
            openReply(message, typeReply)
          }}
          style={styles.option}
        >
          <Icon name={icon} size={20} color={colors.labels.secondary} />
          <Text style={styles.optionText} text={title} />
        </Pressable>
      ))}
    </Dialog>
  )
}

const line = colors.separator.opaque
const styles = StyleSheet.create({
  message: { gap: 12, padding: 16, borderTopWidth: 1, borderTopColor: line },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  parties: { flex: 1, marginLeft: 12 },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600' },
  to: { ...commonStyle.rowCenter, gap: 2 },
  small: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: colors.labels.secondary },
  time: { fontSize: 12, lineHeight: 18, color: colors.labels.tertiary },
  buttons: { ...commonStyle.rowCenter, marginLeft: 8, marginRight: -14 },
  button: { ...commonStyle.center, width: 44, height: 44 },
  panel: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: colors.background.secondary },
  optionText: { flex: 1 },
  popup: { position: 'absolute', right: 12, width: '50%', borderRadius: 8, borderWidth: 1, borderColor: line },
  option: { ...commonStyle.rowCenter, gap: 12, minHeight: 48, paddingHorizontal: 16 },
})
