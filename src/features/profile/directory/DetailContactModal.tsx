/*
 * Shows one contact in a sheet: avatar and name, a list of facts, the approvers, and buttons to
 * write or call. The parent owns the contact and clears it in onClose, which closes the sheet.
 * Pressing an approver opens that person through showPerson.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Fact } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Contact } from '@/services/hr/contacts/directory'
import { Approvers } from './Approvers'
import { ContactAvatar } from './ContactItem'
import { call, writeTo } from './reach'

/**
 * The order here is the order on screen. as const keeps the field names as literals, so that
 * contact[field] is checked against Contact.
 */
const facts = [
  ['userId', 'Mã nhân viên'],
  ['jobtitleName', 'Vị trí công việc'],
  ['departmentName', 'Đơn vị công tác'],
  ['phone', 'Số điện thoại'],
  ['email', 'Email'],
] as const

/** Open while there is a contact. */
export function DetailContactModal({ contact, onClose }: { contact?: Contact; onClose: () => void }) {
  // The content is drawn only with a contact, so the handlers inside can use it without a check.
  return (
    <Sheet isOpen={!!contact} onClose={onClose} title="Thông tin liên hệ">
      {contact && (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <View style={styles.head}>
              <ContactAvatar user={contact} />
              <Text preset="App/Heading/H3" style={styles.wide} text={contact.fullName} />
            </View>
            {facts.map(([field, label]) => (
              <View key={field} style={styles.fact}>
                <Fact isBeside label={label} text={contact[field]} />
              </View>
            ))}
            <Approvers employeeId={contact.id} openCardProfile={({ zeniId }) => showPerson(zeniId)} />
          </ScrollView>
          <SheetFooter>
            <Button
              text="Gửi thư"
              hierarchy="secondary-gray"
              onPress={() => {
                // The sheet closes before the mail is started. The handler still holds its own
                // contact, so clearing the parent's state does not take it away. Calling, by
                // contrast, leaves the sheet open and needs a phone number.
                onClose()
                writeTo(contact)
              }}
              style={styles.wide}
            />
            <Button text="Gọi điện" disabled={!contact.phone} onPress={() => call(contact)} style={styles.wide} />
          </SheetFooter>
        </>
      )}
    </Sheet>
  )
}

/**
 * wide lets the name fill the space beside the avatar and gives the two footer buttons equal
 * shares.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: 8 },
  head: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 8 },
  fact: { paddingVertical: 2, borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  wide: { flex: 1 },
})
