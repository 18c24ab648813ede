import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { SerializeParam } from '@/core/text/query'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { FormField } from '@/kit/fields/FormField'
import { Icon } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { RMPerson } from '@/services/tasks/risk/records'

type ResponsibleFieldProps = {
  value: RMPerson[]
  onChange: (persons: RMPerson[]) => void
  /** Whose employees are offered. */
  departmentId?: Id
}

const choiceOf = ({ user_Id, user_Name, user_Code }: RMPerson) => ({ id: user_Id, name: user_Name, userId: user_Code })

/** The employees of a department who are responsible, in the order in which they were chosen. */
export function ResponsibleField({ value, onChange, departmentId }: ResponsibleFieldProps) {
  const search = async (query: string, page: number) => {
    const { data } = dataOf(await VelmoraHr.getListEmp(SerializeParam({ query, page, departmentId })))
    return data.map(({ zeniId, fullName, userId, jobtitleName }) => ({
      id: zeniId,
      name: fullName,
      description: [userId, jobtitleName].filter(Boolean).join(' - '),
      userId,
    }))
  }
  return (
    <ChoiceField
      isMultiple
      label="Nhân viên chịu trách nhiệm"
      search={search}
      chosen={value.map(choiceOf)}
      onChoose={chosen =>
        onChange(chosen.map(({ id, name, userId }) => ({ type: 2, user_Code: userId, user_Id: id, user_Name: name })))
      }
      renderRow={open => (
        <FormField isRequired label="Nhân viên chịu trách nhiệm" onPress={open} contentStyle={styles.people}>
          {value.map(person => (
            <View key={person.user_Id} style={styles.person}>
              <Text color={settingApp.blueSky} style={styles.name} text={person.user_Name} />
              <Pressable
                aria-label={`Bỏ ${person.user_Name}`}
                reach={36}
                onPress={() => onChange(value.filter(one => one !== person))}
              >
                <Icon name="x_close" size={16} color={colors.text.tertiary} />
              </Pressable>
            </View>
          ))}
          {!value.length && <Text color={colors.text.accent} style={styles.add} text="+ Thêm" />}
        </FormField>
      )}
    />
  )
}

const styles = StyleSheet.create({
  people: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  person: {
    ...commonStyle.rowCenter,
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: settingApp.lightAccent,
  },
  name: { flexShrink: 1 },
  add: { width: '100%', paddingVertical: 4 },
})
