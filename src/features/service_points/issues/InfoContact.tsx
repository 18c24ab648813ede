import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Fact, type FactProps } from '@/kit/page/Fact'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { EAssignerType, ECriterionSetting, ETypeApplyTo, EViolatorType } from '@/services/tasks/servicePoints/codes'
import type { ServicePointIssue } from '@/services/tasks/servicePoints/issue'
import { CheckIssueIsLate } from '@/services/tasks/servicePoints/issueRules'
import { violatorNames } from '../shared/violators'
import { ListViolator } from './ListViolator'

type InfoContactProps = {
  data: ServicePointIssue
  /** Both as shown: a change that is being saved stands here already. */
  handler?: string
  deadline: string
}

/** The facts of an issue. What few people need unfolds. */
export function InfoContact({ data, handler, deadline }: InfoContactProps) {
  const { typeApplyTo, isNotNeedApprovalIssue, pointCriteria = 0, assignerType, campaignId } = data
  const depInGroup = data.depInGroup ?? []
  const [showsMore, setShowsMore] = useState(false)
  const isOfStore = typeApplyTo === ETypeApplyTo.Department
  const isSelfAssessment = assignerType === EAssignerType.ServicePointStore && !!campaignId
  const isLate = CheckIssueIsLate(data.duration, data.lastTimeSuccess, data.status)
  return (
    <Card>
      {isNotNeedApprovalIssue && (
        <View style={styles.note}>
          <Text text="Phiếu không đạt này không yêu cầu xử lý và điền bằng chứng" />
        </View>
      )}
      {isOfStore && (
        <Line isBlue label={depInGroup.length ? 'Nhóm cửa hàng vi phạm' : 'Cửa hàng'} text={data.departmentName} />
      )}
      {!isNotNeedApprovalIssue && (
        <>
          <Line isBlue label="Người xử lý" text={handler} />
          <Line label="Thời hạn xử lý" text={deadline}>
            {isLate && <Text color={colors.text.negative} text="Trễ hạn" />}
          </Line>
        </>
      )}
      <Line label="Trạng thái">
        <StatusLabel status={data.status} />
      </Line>
      {!isNotNeedApprovalIssue && !!data.lastTimeSuccess && !isSelfAssessment && (
        <Line isBlue label="Người duyệt" text={data.resultApprovedName} />
      )}
      {showsMore && (
        <>
          {depInGroup.length > 0 && (
            <Line label="Cửa hàng thuộc nhóm" text={depInGroup.map(store => store.department_Name).join(', ')} />
          )}
          <Line label="Tiêu chí vi phạm" text={data.templateItemName} />
          <Line
            label="Điểm trừ"
            text={rounded(pointCriteria)}
            color={pointCriteria > 0 ? colors.text.negative : colors.labels.success}
          />
          <Line label="Nhóm tiêu chí" text={data.templateItemGroupName} />
          {isOfStore && data.templateItemSettings?.includes(ECriterionSetting.isPersonal) && <Violators {...data} />}
          <Line isBlue label="Người tạo phiếu" text={data.userName} />
          <Line isLast label="Phân loại lỗi" text={data.errorClassifications?.join(' | ')} missing=" " />
        </>
      )}
      <Pressable aria-expanded={showsMore} onPress={() => setShowsMore(!showsMore)} style={styles.more}>
        <Text color={colors.text.accent} text={showsMore ? 'Ẩn bớt thông tin' : 'Xem thêm các thông tin khác'} />
        <Icon name={showsMore ? 'chevron_up' : 'chevron_down'} size={12} color={colors.blue} />
      </Pressable>
    </Card>
  )
}

function Violators({ violators, violatorType, nameEmployeeViolate }: ServicePointIssue) {
  const [isOpen, setIsOpen] = useState(false)
  const label = 'Nhân viên vi phạm'
  if (violatorType === EViolatorType.OutCompany) {
    return nameEmployeeViolate ? <Line label={label} text={nameEmployeeViolate} /> : null
  }
  if (!violators?.length) return null
  return (
    <>
      <Line isBlue isLast label={label} text={violatorNames(violators)} onPress={() => setIsOpen(true)} />
      <ListViolator isOpen={isOpen} onClose={() => setIsOpen(false)} data={violators} />
    </>
  )
}

type LineProps = FactProps & { isBlue?: boolean; isLast?: boolean }

const Line = ({ isBlue, isLast, ...fact }: LineProps) => (
  <View style={!isLast && styles.separator}>
    <Fact isBeside missing="--" color={isBlue ? colors.text.accent : undefined} {...fact} />
  </View>
)

const looks: Record<number, [text: string, color: string]> = {
  1: ['Mới', 'rgba(41, 121, 255, 0.8)'],
  2: ['Chờ duyệt', settingApp.orange],
  3: ['Bị từ chối', settingApp.redLigth],
  4: ['Hoàn tất', settingApp.greenLigth],
}

function StatusLabel({ status }: { status: number }) {
  const [text, color] = looks[status] ?? ['--', settingApp.colorDisable]
  return (
    <View style={[styles.status, { backgroundColor: color }]}>
      <Text color={colors.baseWhite} style={styles.statusText} text={text} />
    </View>
  )
}

const styles = StyleSheet.create({
  note: { padding: 12, marginVertical: 8, borderRadius: borderRadius.element, backgroundColor: '#EAF2FF' },
  separator: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  status: { ...commonStyle.center, minHeight: 25, paddingHorizontal: 12, borderRadius: 8 },
  statusText: { fontWeight: '600' },
  more: { ...commonStyle.rowCenter, justifyContent: 'center', gap: 6, minHeight: 44 },
})
