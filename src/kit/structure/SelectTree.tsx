import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import type { Routes } from '@/navigation/routes'
import { getAvatar } from '@/services/avatars'
import { ESearchEntityType as EEntity, type SearchEntity } from '@/services/hr/structure'
import { type FieldPosition, FormField } from '../fields/FormField'
import { Icon, type IconName } from '../icons/Icon'
import { Avatar } from '../people/Avatar'
import { AvatarGroup } from '../people/AvatarGroup'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { getColorIcon } from './icons'

/** The kinds that the field draws: the chooser's, by the same numbers, and e-mail addresses. */
export const ESearchEntityType = {
  user: EEntity.User,
  email: 10,
  company: EEntity.Company,
  subCompany: EEntity.SubCompany,
  department: EEntity.Department,
  departmentUpdate: EEntity.DepartmentUpdate,
  jobtitle: EEntity.Jobtitle,
  jobPosition: EEntity.JobPosition,
} as const

type Item = Omit<SearchEntity, 'type'> & { type?: number }

const kinds = new Map<unknown, { key?: keyof Item; icon?: IconName }>([
  [ESearchEntityType.user, { key: 'zeniId' }],
  [ESearchEntityType.email, { icon: 'chart_breakout_square' }],
  [ESearchEntityType.company, { key: 'companyId' }],
  [ESearchEntityType.subCompany, { icon: 'building_03' }],
  [ESearchEntityType.department, { key: 'departmentId', icon: 'git_branch_01' }],
  [ESearchEntityType.departmentUpdate, { key: 'departmentId', icon: 'git_branch_01' }],
  [ESearchEntityType.jobtitle, { key: 'jobtitleId', icon: 'briefcase' }],
  [ESearchEntityType.jobPosition, { key: 'jobPositionId', icon: 'award' }],
  [EEntity.WorkPosition, { key: 'workId', icon: 'marker_pin' }],
])

function ItemAvatar({ item }: { item: Item }) {
  if (item.type === ESearchEntityType.user)
    return <Avatar size={32} picture={getAvatar(item.zeniId)} name={item.name} />
  const { key, icon } = kinds.get(item.type) ?? {}
  const color = item.type === ESearchEntityType.email ? '#101828' : getColorIcon((key && item[key]) || undefined)
  return <Icon name={icon} size={24} color={color} containerStyle={styles.circle} />
}

type SelectTreeProps = {
  value?: Item[] | null
  isMultiple?: boolean
  label?: ReactNode
  placeholder?: string
  error?: ReactNode
  disable?: boolean
  position?: FieldPosition
  /** The most avatars of a group. */
  numberOfRender?: number
  containerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  runSideEffect?: () => void
}

/** Shows chosen people and units. Its owner opens the chooser from `runSideEffect`. */
export function SelectTree(props: SelectTreeProps & { hasAddButton?: boolean }) {
  const { label, error, disable, runSideEffect, numberOfRender = 10 } = props
  const value = props.value ?? []
  const [first] = value
  const press = () => !disable && runSideEffect?.()
  const labelColor = error ? colors.text.negative : colors.rgba.labels
  return (
    <FormField
      position={props.position}
      label={
        label && typeof label === 'string' ? (
          <Text preset="App/Caption/12 - Regular" color={labelColor} style={props.labelStyle} text={label} />
        ) : (
          label
        )
      }
      error={error}
      disabled={disable}
      onPress={press}
      style={[disable && styles.disabled, props.containerStyle]}
      contentStyle={props.contentStyle}
    >
      <View style={styles.row}>
        <View style={[styles.row, styles.value]}>
          {!first ? (
            <Text color={colors.text.disabled} text={props.placeholder} />
          ) : props.isMultiple ? (
            <AvatarGroup
              listAvatar={value.map(item => ({ name: item.name, item }))}
              amountOfAvatar={numberOfRender}
              renderAvatar={({ item }) => <ItemAvatar item={item} />}
              isHideAddButton={!props.hasAddButton}
              addButtonViewStyle={styles.add}
              onPressAddButton={press}
            />
          ) : (
            <>
              <ItemAvatar item={first} />
              <Text numberOfLines={1} style={styles.value} text={first.name} />
            </>
          )}
        </View>
        <Icon name="treecompany" size={20} color={colors.text.secondary} />
      </View>
    </FormField>
  )
}

type ChooserParams = NonNullable<Routes['TreeCompany']>

type SelectProps = Omit<ChooserParams, 'label'> &
  Omit<SelectTreeProps, 'value'> & {
    /** Without it a tap does nothing. */
    navigation?: { navigate: (name: 'TreeCompany', params: ChooserParams) => void }
  }

/** The same field for the older screens: it opens the chooser itself, with all that its layout doesn't use. */
export function Select({ navigation, ...props }: SelectProps) {
  const { position, disable, error, containerStyle, contentStyle, labelStyle, numberOfRender, label, ...rest } = props
  const press = () => {
    if (!navigation) return
    const go = () =>
      navigation.navigate('TreeCompany', { ...rest, label: typeof label === 'string' ? label : undefined })
    if (!props.runSideEffect) return go()
    // It may close a sheet or the keyboard, which takes that long.
    props.runSideEffect()
    setTimeout(go, 300)
  }
  return <SelectTree {...props} runSideEffect={press} hasAddButton />
}

const side = dimensions.isTablet ? 32 + dimensions.scale(5) : dimensions.scale(32)
const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 8 },
  value: { flex: 1, overflow: 'hidden' },
  disabled: { opacity: 0.7 },
  add: { marginLeft: 0 },
  circle: { ...commonStyle.center, width: side, height: side, borderRadius: 999, backgroundColor: colors.gray10 },
})
