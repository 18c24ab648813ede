import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { FormField } from '@/kit/fields/FormField'
import { PickField } from '@/kit/fields/PickField'
import { TextFields } from '@/kit/fields/TextFields'
import { Toggles } from '@/kit/fields/Toggles'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'
import { EViolatorType } from '@/services/tasks/servicePoints/codes'
import type { IssueViolator, Violation } from '@/services/tasks/servicePoints/issue'
import { servicePointSetting } from '@/services/tasks/servicePoints/loading'
import { ListEmployee, ListEmployeeByDepartment } from './employeePickers'
import { RadioRows } from './RadioRows'
import { changeViolators, type ViolatorChange, violatorNames } from './violators'

const kinds = [
  { id: EViolatorType.InStore, name: 'Trong cửa hàng' },
  { id: EViolatorType.InCompany, name: 'Trong công ty' },
  { id: EViolatorType.OutCompany, name: 'Chưa có trong hệ thống' },
]

type ViolatorFieldProps = {
  value: Violation
  onChange: (value: Violation) => void
  /** The store whose staff is offered. */
  departmentId?: Id | null
  /** Asks whether the handler of the issue may name somebody else. */
  hasSwitch?: boolean
  /** Only shows who it is. */
  isLocked?: boolean
}

/** Who broke the rule: `<ViolatorField hasSwitch value={violators} onChange={setViolators} departmentId={store} />`. */
export function ViolatorField({ value, onChange, departmentId, hasSwitch, isLocked }: ViolatorFieldProps) {
  const { violatorType, violators, nameEmployeeViolate, isChangeEmployeeViolator } = value
  const setting = useLoad(async () => ({ data: await servicePointSetting() }), [])
  const isManyViolator = !!setting.value?.isManyViolator
  const [isPicking, setIsPicking] = useState(false)
  const change = (part: ViolatorChange) => onChange(changeViolators(value, part))
  const pick = (picked: IssueViolator | IssueViolator[]) => {
    setIsPicking(false)
    change({ picked, isManyViolator })
  }
  const close = () => setIsPicking(false)
  // Somebody has to say it: now, or whoever handles the issue.
  const isRequired = hasSwitch ? !isChangeEmployeeViolator : !isLocked
  return (
    <View style={isLocked && styles.locked}>
      <FormField position="first" contentStyle={styles.top}>
        <Text role="heading" aria-level={2} preset="App/Heading/H3">
          Nhân viên vi phạm
          {isRequired && <Text preset="App/Heading/H3" color={colors.red} text=" *" />}
        </Text>
        {hasSwitch && (
          <View style={styles.switch}>
            <Text style={styles.question} text={mayChange} />
            <Toggles
              aria-label={mayChange}
              active={isChangeEmployeeViolator}
              onChange={isOn => change({ isChangeEmployeeViolator: isOn })}
            />
          </View>
        )}
      </FormField>
      <RadioRows
        aria-label="Nhân viên vi phạm"
        position="middle"
        items={kinds.map(kind => ({ ...kind, disabled: isLocked }))}
        chosen={violatorType}
        onChoose={({ id }) => change({ violatorType: id })}
      />
      {violatorType === EViolatorType.OutCompany ? (
        <TextFields
          position="last"
          editable={!isLocked}
          placeholder="Tên nhân viên vi phạm"
          value={nameEmployeeViolate}
          onChangeText={name => change({ nameEmployeeViolate: name })}
        />
      ) : (
        <PickField
          position="last"
          label="Chọn nhân viên vi phạm"
          icon="chevron_down"
          disabled={isLocked}
          text={violatorNames(violators)}
          onPress={() => setIsPicking(true)}
        />
      )}
      {violatorType === EViolatorType.InCompany ? (
        <ListEmployee isOpen={isPicking} itemCheck={violators} selectItem={pick} close={close} />
      ) : (
        <ListEmployeeByDepartment
          isOpen={isPicking}
          departmentId={departmentId}
          selectItem={violators}
          isMultiple={isManyViolator}
          handleSelect={pick}
          handleClose={close}
        />
      )}
    </View>
  )
}

const mayChange = 'Cho phép người xử lý phiếu điều chỉnh NV vi phạm'

const styles = StyleSheet.create({
  locked: { opacity: 0.5 },
  top: { gap: 8 },
  switch: { ...commonStyle.rowCenter, gap: 12, minHeight: 44 },
  question: { flex: 1 },
})
