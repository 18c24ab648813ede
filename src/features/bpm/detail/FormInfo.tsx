import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraTavro } from '@/services/tavro'
import { EFormStatus } from '@/services/tavro/enums'
import type { BpmForm } from '@/services/tavro/form'
import { CardProfileTavro } from '../common/CardProfileTavro'
import { Actor } from '../common/ItemCurrentAction'
import { formStatusConfig } from '../common/looks'
import { originLabels } from './rules'

/** What a form is, where it came from and who answers for it. */
export function FormInfo({ data: form }: { data: BpmForm }) {
  const [isCollapsed, setIsCollapsed] = useState(false)
  const { id, createdBy, createdAt, dataBaseOn, guideline } = form
  const look = formStatusConfig.find(({ value }) => value === form.status)
  const origin = dataBaseOn && originLabels[dataBaseOn.type]
  return (
    <Card>
      <Pressable aria-expanded={!isCollapsed} onPress={() => setIsCollapsed(!isCollapsed)} style={styles.top}>
        <Text preset="App/Heading/H2" style={styles.texts} text={form.flowTitle} />
        {look && (
          <View>
            <StatusBadge text={look.label} color={look.backgroundColor} />
          </View>
        )}
        <Icon name={isCollapsed ? 'chevron_down' : 'chevron_up'} size={20} color={colors.text.tertiary} />
      </Pressable>
      <View style={styles.general}>
        {!!form.description && <Text text={form.description} />}
        <View style={isCollapsed ? styles.gone : styles.facts}>
          <Text color={colors.text.secondary}>
            Tạo bởi <Actor zeniId={createdBy} />
          </Text>
          {!!createdAt && (
            <Text color={colors.text.secondary} text={`Ngày tạo: ${formatDate(createdAt, 'DD/MM/YYYY HH:mm')}`} />
          )}
          {!!origin && (
            <Text color={colors.text.secondary}>
              {origin} {!!dataBaseOn.sourceId && <SourceForm id={dataBaseOn.sourceId} />}
            </Text>
          )}
          {!!guideline && (
            <Pressable onPress={() => open('GuideLineScreen', { guideLine: guideline })} style={styles.guide}>
              <Icon name="book_open" size={18} color={colors.blue} />
              <Text color={colors.text.accent} style={styles.medium} text="Xem hướng dẫn" />
            </Pressable>
          )}
        </View>
      </View>
      <Fact
        icon={<Disc icon="building_01" />}
        label="Phòng ban phụ trách"
        text={form.departmentInCharge?.departmentName}
      />
      <Fact icon={<Disc icon="user" />} label="Người phụ trách">
        <CardProfileTavro zeniId={form.personInCharge?.zeniId} name={form.personInCharge?.fullName} />
      </Fact>
      {form.status !== EFormStatus.canceled && (
        <Pressable
          onPress={() => open('ProcessHistoryScreen', { data: { id, createdBy, createdAt } })}
          style={styles.row}
        >
          <Disc icon="history" />
          <View style={styles.texts}>
            <Text preset="App/Body/14 - Semi Bold" text="Lịch sử xử lý" />
            <Caption text="Mô tả phiếu thực tế đã trải qua những vòng xử lý nào, ai xử lý." />
          </View>
          <Icon name="chevron_right" size={20} color={colors.text.tertiary} />
        </Pressable>
      )}
    </Card>
  )
}

/** Nothing, where the user may not see that form. */
function SourceForm({ id }: { id: string }) {
  const source = useLoad(() => VelmoraTavro.getFormDetail(id), [id]).value
  return (
    !!source && (
      <Text
        role="link"
        onPress={() => open('FormDetailScreen', { id, code: source.code })}
        color={colors.text.accent}
        style={styles.medium}
        text={source.code || source.flowTitle}
      />
    )
  )
}

const Caption = ({ text }: { text: string }) => (
  <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />
)

const Disc = ({ icon }: { icon: IconName }) => (
  <View style={styles.disc}>
    <Icon name={icon} size={20} color={colors.blue} />
  </View>
)

const styles = StyleSheet.create({
  top: { ...commonStyle.rowCenter, gap: 8, paddingVertical: 8 },
  general: { gap: 4, paddingBottom: 10, marginBottom: 6, borderBottomWidth: 1, borderColor: colors.separator.opaque },
  facts: { gap: 2 },
  gone: { display: 'none' },
  guide: { ...commonStyle.rowCenter, alignSelf: 'flex-start', gap: 6, minHeight: 32 },
  row: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 8 },
  disc: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20, backgroundColor: colors.blue10 },
  texts: { flex: 1 },
  medium: { fontWeight: '500' },
})
