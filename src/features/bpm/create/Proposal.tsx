/*
 * Draws the second step of the form page: the proposing unit, the description and the followers.
 * What the user changes goes through `edit` into the session, and the unit and the followers are
 * read back from there, so no part holds a copy that could drift from the form.
 */
import { StyleSheet, View } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { RadioCard } from '@/kit/fields/RadioCard'
import { TextArea } from '@/kit/fields/TextArea'
import { Card } from '@/kit/page/Cards'
import { AvatarGroup } from '@/kit/people/AvatarGroup'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatarDefault } from '@/services/avatars'
import type { DepartmentInCharge } from '@/services/tavro/flow'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { pickedFollowers } from '../followers/rules'

type Props = { session: FormSession }

/**
 * Raises the flag before `setProps`, so that whatever reads the session in answer to the change
 * already finds unsaved input. The flag is what makes the page offer saving and ask before
 * leaving.
 */
function edit(session: FormSession, props: Parameters<FormSession['setProps']>[0]) {
  session.hasInputData = true
  session.setProps(props)
}

const Caption = ({ text, isRequired }: { text: string; isRequired?: boolean }) => (
  <Text role="heading" preset="App/Body/14 - Semi Bold" color={colors.text.secondary} style={styles.caption}>
    {text}
    {isRequired && <Text color={colors.red} text=" *" />}
  </Text>
)

export function ProposeDepartment({ session, units }: Props & { units: Load<DepartmentInCharge[]> }) {
  const chosen = useFormValue(session, ({ form }) => form.departmentInCharge)
  const items = units.value?.map(unit => ({ id: unit.departmentId, name: unit.departmentName, unit }))
  // Covers two cases without units: still loading, and loaded but empty. A failure's message goes
  // before both, and a failure alone brings the button to try again.
  const missing = units.isLoading ? 'Đang tải…' : 'Bạn chưa thuộc đơn vị nào để đề xuất. Vui lòng liên hệ nhân sự.'
  return (
    <View style={styles.block}>
      <Caption text="Đơn vị đề xuất" isRequired />
      {items?.length ? (
        <RadioCard
          items={items}
          chosen={chosen?.departmentId ?? ''}
          onChoose={({ unit }) => edit(session, { departmentInCharge: unit })}
        />
      ) : (
        <Card>
          <View style={styles.content}>
            <Text color={colors.text.secondary} text={units.failure?.message ?? missing} />
            {units.failure && <Button text="Thử lại" hierarchy="secondary-color" size="40" onPress={units.reload} />}
          </View>
        </Card>
      )}
    </View>
  )
}

/**
 * The field is uncontrolled: it takes its text from the session when it mounts. Step two mounts
 * anew at each visit, so what was written earlier is there again.
 */
export const Description = ({ session }: Props) => (
  <View style={styles.block}>
    <Caption text="Mô tả" />
    <View style={styles.inset}>
      <TextArea
        aria-label="Mô tả"
        placeholder="Vài dòng giúp người xử lý nhận ra phiếu này"
        defaultValue={session.form.description}
        onChangeText={description => edit(session, { description })}
      />
    </View>
  </View>
)

export function Follower({ session }: Props) {
  const followers = useFormValue(session, ({ form }) => form.followerSearchEntities) ?? []
  const choose = () =>
    open('TreeCompany', {
      value: followers,
      isMultiple: true,
      isOnlyChooseUser: true,
      typeTreeCompany: 'User',
      // The list that comes back replaces the followers as a whole. `pickedFollowers` also gets
      // the present ones, to weigh the list against them.
      onChange(list) {
        const picked = pickedFollowers(list, followers)
        edit(session, { followerSearchEntities: picked })
        // The difference in length is the number of people dropped: 5 in the list and 4 picked
        // give a message about 1.
        const left = list.length - picked.length
        if (left) ToastShow('error', `${left} người chưa có tài khoản nên không theo dõi phiếu được.`)
      },
    })
  return (
    <>
      <Caption text="Người theo dõi phiếu" />
      <Card>
        <View style={styles.content}>
          <AvatarGroup
            listAvatar={followers.map(({ zeniId, name }) => ({ zeniId: zeniId?.toString(), name }))}
            getAvatar={getAvatarDefault}
            size={40}
            onPressAddButton={choose}
            addButtonViewStyle={!followers.length && styles.alone}
          />
          {followers.length > 0 && (
            <Text color={colors.text.tertiary} numberOfLines={2} text={followers.map(({ name }) => name).join(', ')} />
          )}
        </View>
      </Card>
    </>
  )
}

/**
 * `alone` takes away the add button's left margin while no avatar stands before it.
 */
const styles = StyleSheet.create({
  block: { marginBottom: 12 },
  caption: { marginHorizontal: 16, marginTop: 4, marginBottom: 8 },
  inset: { marginHorizontal: 16 },
  content: { gap: 8, paddingVertical: 8 },
  alone: { marginLeft: 0 },
})
