import { usePagedList } from '@/core/load/usePagedList'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { colors } from '@/kit/tokens'
import { replaceWith } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { useAppState } from '@/store'
import { canCreateTopic } from '../../groups/rights'
import { GroupPicture } from '../../shared/groupVocabulary'

/** A thread begun outside any group first needs one of the writer's own. */
export default function CreateThreadSocial() {
  const colleague = useAppState(state => state.app.colleague)
  const groups = usePagedList(page => VelmoraIc.GetListGroup('list_groups', colleague!, page), [])
  return (
    <Screen isWhite title="Chọn nhóm để tạo chủ đề" backIcon="x_close">
      <PagedList
        list={groups}
        emptyIcon="users"
        emptyText="Bạn chưa tham gia nhóm nào"
        emptyHint="Hãy tham gia một nhóm trong Diễn đàn để tạo chủ đề."
        renderItem={group => {
          const shown = { left: <GroupPicture group={group} size={40} />, title: group.name }
          return canCreateTopic(group) ? (
            <Row
              {...shown}
              text={`${group.countMember ?? 0} thành viên`}
              onPress={() => replaceWith('CreateThread', { data: group })}
            >
              <Icon name="chevron_right" size={20} color={colors.text.tertiary} />
            </Row>
          ) : (
            <Row {...shown} text="Chỉ quản trị viên được đăng">
              <Icon name="lock" size={20} color={colors.text.tertiary} />
            </Row>
          )
        }}
      />
    </Screen>
  )
}
