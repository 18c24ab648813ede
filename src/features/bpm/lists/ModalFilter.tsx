import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { QuestionSheet } from '../common/QuestionSheet'
import {
  type Criteria,
  type ListField,
  listFields,
  noCriteria,
  rangeText,
  summaryOf,
  withChosen,
  without,
} from './criteria'
import { FilterChip } from './FilterChip'
import { ModalFilterOption } from './ModalFilterOption'

type ModalFilterProps = { value: Criteria; onApply: (criteria: Criteria) => void; onClosed: () => void }

/** It opens when it is drawn, and edits a draft of the list's criteria. */
export default function ModalFilter({ value, onApply, onClosed }: ModalFilterProps) {
  const [isOpen, setIsOpen] = useState(true)
  const [draft, setDraft] = useState(value)
  useNoSecondTap(draft)
  const [field, setField] = useState<ListField>()
  // The sheet steps aside for the calendar, which is a page.
  const isInFront = useIsFocused()
  const range = rangeText(draft)
  const pickRange = () =>
    open('SelectDateTimeScreen', {
      selected: { createdAtFrom: draft.createdAtFrom, createdAtTo: draft.createdAtTo },
      onPick: picked => setDraft(before => ({ ...before, ...picked })),
    })
  const apply = () => {
    setIsOpen(false)
    onApply(draft)
  }

  function listRow(one: ListField) {
    const { key, label, needsFlow } = one
    const chosen = draft[key]
    const pick = () => setField(one)
    return (
      <Field key={key} label={label} icon="chevron_down" disabled={needsFlow && !draft.flowIds.length} onPress={pick}>
        {chosen.length > 0 && (
          <View style={styles.chips}>
            {chosen.map(option => (
              <FilterChip
                key={option.id}
                text={option.name}
                onPress={pick}
                removeLabel={`Bỏ ${option.name}`}
                onRemove={() =>
                  setDraft(old =>
                    withChosen(
                      old,
                      key,
                      old[key].filter(other => other !== option),
                    ),
                  )
                }
              />
            ))}
          </View>
        )}
      </Field>
    )
  }

  return (
    <>
      <QuestionSheet
        isOpen={isOpen && isInFront}
        onClose={() => setIsOpen(false)}
        onClosed={() => isOpen || onClosed()}
        title="Bộ lọc"
        buttons={
          <>
            <Button
              text="Đặt lại"
              hierarchy="secondary-gray"
              disabled={!summaryOf(draft).length}
              onPress={() => setDraft(noCriteria)}
            />
            <Button text="Áp dụng" onPress={apply} />
          </>
        }
      >
        {listFields.map(listRow)}
        <View>
          <Field label="Ngày tạo" text={range} icon={range ? undefined : 'calendar'} onPress={pickRange} />
          {!!range && (
            <View style={styles.clear}>
              <BarButton
                icon="x_close"
                aria-label="Xoá Ngày tạo"
                size={44}
                color={colors.text.secondary}
                onPress={() => setDraft(old => without(old, 'createdAt'))}
              />
            </View>
          )}
        </View>
      </QuestionSheet>
      <ModalFilterOption
        field={field}
        draft={draft}
        handleSubmit={(key, chosen) => setDraft(withChosen(draft, key, chosen))}
        close={() => setField(undefined)}
      />
    </>
  )
}

type FieldProps = {
  label: string
  text?: string
  icon?: IconName
  disabled?: boolean
  onPress: () => void
  children?: ReactNode
}

const Field = ({ label, text, icon, disabled, onPress, children }: FieldProps) => (
  <View style={[styles.field, disabled && styles.disabled]}>
    <Pressable disabled={disabled} onPress={onPress} style={[styles.head, !!children && styles.filled]}>
      <View style={styles.texts}>
        <Text
          preset={text || children ? 'App/Caption/12 - Regular' : 'App/Body/16 - Regular'}
          color={disabled || text || children ? colors.text.tertiary : undefined}
          text={label}
        />
        {!!text && <Text text={text} />}
      </View>
      {icon && <Icon name={icon} size={20} color={disabled ? colors.text.disabled : colors.text.secondary} />}
    </Pressable>
    {children}
  </View>
)

const styles = StyleSheet.create({
  field: { borderWidth: 1, borderColor: colors.gray30, borderRadius: borderRadius.input },
  disabled: { backgroundColor: colors.background.secondary },
  head: { ...commonStyle.rowCenter, minHeight: 52, paddingHorizontal: 12, paddingVertical: 6 },
  filled: { minHeight: 36 },
  texts: { flex: 1, paddingRight: 32 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  clear: { position: 'absolute', top: 0, bottom: 0, right: 0, justifyContent: 'center' },
})
