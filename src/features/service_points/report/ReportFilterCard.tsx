/*
 * Shows the store, period and templates of the report and lets each be changed on one shared
 * filter screen. A line opens that screen with its kind and the present choice. The screen answers
 * through `setParams`, which turns the result back into the text form of `ReportFilter` and hands
 * a whole new filter to `onChange`. No choice is kept here: what the lines show is worked out from
 * the props at each render.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { type FieldPosition, FormField } from '@/kit/fields/FormField'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Chip } from '@/kit/labels/Chip'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { ECheckListFilter as Kind } from '@/services/tasks/servicePoints/codes'
import type { ReportFilter } from '@/services/tasks/servicePoints/report'
import type { FilterResult } from '../filter/feature'
import { daysOf } from '../filter/period'
import { formatTimeFilter, idsIn } from './reportRules'
import type { ReportChoices } from './useCheckPointReport'

type ReportFilterCardProps = {
  choices: ReportChoices
  filter: ReportFilter
  storeName: string
  onChange: (filter: ReportFilter) => void
}

/** Of which store, when and by which templates. */
export function ReportFilterCard({ choices, filter, storeName, onChange }: ReportFilterCardProps) {
  const { from, to, departmentIds, templateIds } = filter
  // Gives stores a `name`, as templates have, for the shared filter screen. The id stays in
  // `department_Id`, which `setParams` reads back.
  const stores = choices.listDepart.map(store => ({ ...store, name: store.department_Name }))
  // `idsIn` yields text, so the template ids are turned into text before the comparison. With
  // three templates chosen the line shows the first name and '+2'; with none it says that all
  // count.
  const templates = choices.listTemplate.filter(({ id }) => idsIn(templateIds).includes(String(id)))
  const days = daysOf({ timeFrom: from, timeTo: to })

  // One callback serves three kinds, and `type` decides which field is replaced while the spread
  // keeps the others. The new object matters too: the figures load again when the filter is
  // another object.
  const setParams = ({ type, listFill, dataTime }: FilterResult) => {
    // Templates 'a' and 'b' give 'a,b'. Choosing none gives an empty text, which the card shows as
    // all templates.
    if (type === Kind.templates) onChange({ ...filter, templateIds: listFill.map(({ id }) => id).join(',') })
    // The report is about exactly one store, so an empty choice keeps the present one and further
    // entries are ignored.
    if (type === Kind.stores && listFill[0]) onChange({ ...filter, departmentIds: String(listFill[0].department_Id) })
    // Both ends are written in UTC to the second: 23:59:59 on 31 March at +07:00 becomes
    // '…-03-31T16:59:59Z'.
    if (type === Kind.period && dataTime) {
      onChange({ ...filter, from: formatTimeFilter(dataTime.timeFrom), to: formatTimeFilter(dataTime.timeTo) })
    }
  }
  // Returns a handler, so it can be called while rendering without opening anything. The
  // `setParams` it sends along builds on the filter of that same render.
  const choose = (pick: Omit<Routes['FilterContent'], 'setParams' | 'fromRoute'>) => () =>
    open('FilterContent', { ...pick, fromRoute: 'QualityReport', setParams })
  return (
    <View style={styles.card}>
      <Line
        title="Danh sách cửa hàng"
        icon={Svg_v2.building_02(18, '#81899B')}
        position="first"
        onPress={choose({
          title: 'Danh sách cửa hàng',
          type: Kind.stores,
          listData: stores,
          listCheck: stores.filter(({ department_Id }) => String(department_Id) === departmentIds),
          placeholder: 'Nhập tên cửa hàng để tìm kiếm',
        })}
      >
        {storeName}
      </Line>
      <Line
        title="Thời gian"
        icon={Svg_v2.calendar()}
        position="middle"
        onPress={choose({ title: 'Thời gian', type: Kind.period, dataTime: { timeFrom: from, timeTo: to } })}
      >
        {[days.from, days.to].map(day => dayjs(day).format('DD/MM/YYYY')).join(' - ')}
      </Line>
      <Line
        title="Mẫu chấm điểm"
        icon={Svg_v2.file_06()}
        position="last"
        onPress={choose({
          title: 'Mẫu chấm điểm',
          type: Kind.templates,
          isMultiple: true,
          listData: choices.listTemplate,
          listCheck: templates,
          placeholder: 'Nhập tên mẫu chấm điểm để tìm kiếm',
        })}
      >
        {templates.length ? (
          <View style={styles.chips}>
            <Chip text={templates[0]!.name} longest={28} />
            {templates.length > 1 && <Chip text={`+${templates.length - 1}`} />}
          </View>
        ) : (
          'Tất cả mẫu chấm điểm'
        )}
      </Line>
    </View>
  )
}

type LineProps = {
  title: string
  icon: ReactNode
  position: FieldPosition
  onPress: () => void
  /**
   * Plain text is wrapped in `Text`; other content, such as the chips, is drawn as it is.
   */
  children: ReactNode
}

const Line = ({ title, icon, position, onPress, children }: LineProps) => (
  <FormField label={title} position={position} onPress={onPress} contentStyle={styles.field}>
    <View style={styles.line}>
      {icon}
      <View style={styles.value}>
        {typeof children === 'string' ? <Text preset="App/Body/16 - Regular" text={children} /> : children}
      </View>
      {Svg_v2.icon_angle_down()}
    </View>
  </FormField>
)

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 12 },
  field: { paddingVertical: 10 },
  line: { ...commonStyle.rowCenter, gap: 8 },
  value: { flex: 1 },
  chips: { flexDirection: 'row', gap: 8 },
})
