/*
 * Draws the body of a request as a column of cards, chosen by the request's status, the viewer's
 * rights and what has been loaded so far. The request's own text can be drawn at once, while
 * persons and departments come from two maps that may still be undefined; cards that need them
 * show a loading text or stay away until then. Nothing here changes the request: presses go up
 * through onCategory and onSheet, and the parent opens the sheets.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { Block, FoldingBlock } from '@/record/page/Block'
import { FollowerFaces } from '@/record/page/FollowerFaces'
import { TFTicketStatus as Status, TFProcessType } from '@/services/tasks/internalRequestRules'
import { useFirm } from '../../external/shared/firms'
import { accessType } from '../shared/assessment'
import { checkStatusTextTitle } from '../shared/display'
import { Content, Department, Muted, Name, PersonLines, PersonsInCharge, Strong, stillLoading } from './Content'
import { FinalRate } from './FinalRate'
import { History } from './History'
import { actorOf, feebBackOf, type Rights, timeOf } from './rules'
import type { Detail } from './useRequest'

/**
 * onSheet takes only the three sheets that a card can open. The parent knows further ones and
 * opens those from its menu and its bar.
 */
type BlocksProps = {
  detail: Detail
  rights: Rights
  onCategory: () => void
  onSheet: (name: 'followers' | 'rating' | 'handler') => void
}

/**
 * A processType without an entry here is shown as '--'. A missing or zero one hides its whole
 * line, so it never gets as far as this map.
 */
const titleProcess: Record<number, string> = {
  [TFProcessType.answered]: 'Chỉ ghi nhận, không xử lý',
  [TFProcessType.byDepartment]: 'Có xử lý',
}

/**
 * Called as a plain function inside the cards, not used as a component. It may refer to styles,
 * which is declared further down, because it runs only while rendering, when the module has been
 * evaluated.
 */
const link = (text: string, onPress: () => void) => (
  <Button text={text} hierarchy="link-color" size="32" onPress={onPress} style={styles.link} />
)

/** The cards of a request, above its comments. */
export function Blocks({ detail, rights, onCategory, onSheet }: BlocksProps) {
  // An undefined map means that loading isn't over, and gives the loading text. A map that is
  // there but lacks a person is a final answer, and gives '--' or the name that the request itself
  // carries. Keep the two cases apart when adding a card.
  const { request, people, departments } = detail
  const { status, processType, hiddenBox, handler, receiver, departmentHandling } = request
  // An absent list counts as empty, so the card for adding the first follower also appears when
  // the request has no list at all.
  const followers = request.followers ?? []
  // For one firm the card about hiding is left out even when hiddenBox is set; the other cards
  // don't depend on the firm.
  const showsHiding = useFirm().org_name !== 'WQT'
  const isWaiting = status === Status.waiting
  const isRejected = status === Status.rejected
  // Any status besides waiting and rejected counts as taken, complete included. The
  // classification, the handler and the handling department are shown only then.
  const isTaken = !isWaiting && !isRejected
  // The answer is left out for a rejected request, which has the card with the reason instead. The
  // rating sits inside the answer's card, so it needs both an answer and the status complete.
  const feebBack = feebBackOf(request)
  // Activities are read as oldest first: the last one says who brought about the present status
  // and when. With no activities this is undefined, and the sentence about the status falls back
  // to '--' for the name once people are loaded.
  const lastStep = request.activities?.at(-1)
  // The card about who rejected uses this person only if the last step led to the rejected status.
  // Otherwise somebody who did a different step would be named as the one who rejected.
  const lastActor = people?.get(lastStep && actorOf(lastStep))
  // The person from the map goes first, then what the request says of its creator, so the
  // creator's card can be drawn before people arrive. The last step turns null into undefined,
  // which is what the person props accept.
  const creator = people?.get(request.createdBy) ?? request.userCreate ?? undefined
  const title = checkStatusTextTitle(status)
  // Without the right to change the type the row is a plain View. The onPress is spread in under
  // the same condition, so the two must change together.
  const Category = rights.editType ? Pressable : View
  // A waiting request shows the persons in charge; once it leaves that status they give way to the
  // receiver, or to whoever rejected it. Numeric ids are turned into booleans before &&, because a
  // bare 0 would be rendered as text outside a Text, which React Native doesn't allow.
  return (
    <>
      <Block>
        <Category {...(rights.editType && { onPress: onCategory })} style={styles.row}>
          <Text preset="App/Heading/H3" style={styles.wide} text={request.ticketCategory?.name || '--'} />
          {rights.editType && <Icon name="edit" size={20} color={colors.blue} aria-label="Đổi chủ đề" />}
        </Category>
        {isWaiting ? (
          <Text>
            <Strong color={title.color} text={title.content} /> người phụ trách <Muted text="tiếp nhận" />
          </Text>
        ) : (
          <Text>
            <Muted text="Trạng thái: " />
            <Strong color={title.color} text={title.content} />
            <Muted text=" bởi " />
            <Name person={lastActor} missing={people ? '--' : 'đang lấy thông tin'} />
            <Muted text=" lúc " />
            {timeOf(lastStep?.createdAt)}
          </Text>
        )}
        {isTaken && !!processType && (
          <Text>
            <Muted text="Phân loại: " />
            {titleProcess[processType] ?? '--'}
          </Text>
        )}
        {status === Status.complete && people && accessType(request.assessContent)}
      </Block>
      {isRejected && (
        <Block>
          <Text>
            <Strong text="Lý do từ chối: " />
            {request.reasonReject || '--'}
          </Text>
        </Block>
      )}
      {hiddenBox && showsHiding && (
        <Block>
          <View style={styles.row}>
            <Icon name="eye_off" size={20} color={colors.text.negative} />
            <Text preset="App/Body/14 - Semi Bold" color={colors.text.negative} text="Phiếu đã ẩn" />
          </View>
          <Text>
            <Muted text="bởi " />
            <Name person={people?.get(hiddenBox.createdBy)} />
            <Muted text=" lúc " />
            {timeOf(hiddenBox.createdAt)}
          </Text>
          <Text>
            <Strong text="Lý do ẩn phiếu: " />
            {hiddenBox.reason}
          </Text>
        </Block>
      )}
      {feebBack && !isRejected && (
        <FoldingBlock title={processType === TFProcessType.answered ? 'Kết quả phản hồi' : 'Kết quả xử lý'}>
          <Content block={feebBack} author={people?.get(feebBack.createdBy)} at={feebBack.createdAt} />
          {status === Status.complete && (
            <FinalRate detail={detail} myCreate={rights.myCreate} rate={() => onSheet('rating')} />
          )}
        </FoldingBlock>
      )}
      <FoldingBlock title="Nội dung phiếu">
        <Content block={request.originalContent} author={creator} at={request.createdAt} />
      </FoldingBlock>
      {isTaken && !!handler?.user_Id && (
        <FoldingBlock title="Thông tin người xử lý">
          {people ? (
            <PersonLines isPlain person={people.get(handler.user_Id)} name={handler.user_Name} />
          ) : (
            stillLoading
          )}
        </FoldingBlock>
      )}
      {isTaken && !!departmentHandling?.department_Id && (
        <FoldingBlock title="Thông tin bộ phận xử lý">
          {departments ? (
            <Department
              name={departmentHandling.department_Name}
              managers={departments.get(departmentHandling.department_Id)?.managers}
            />
          ) : (
            stillLoading
          )}
          {rights.canChangeHandler &&
            link(handler?.user_Id ? 'Đổi người xử lý' : 'Chọn người xử lý', () => onSheet('handler'))}
        </FoldingBlock>
      )}
      {isWaiting && (
        <FoldingBlock title="Thông tin người phụ trách">
          <PersonsInCharge detail={detail} />
        </FoldingBlock>
      )}
      {!isWaiting && people && !!receiver?.user_Id && (
        <FoldingBlock title={isRejected ? 'Thông tin người từ chối' : 'Thông tin người tiếp nhận'}>
          {isRejected ? (
            <PersonLines person={lastStep?.to?.status === Status.rejected ? lastActor : undefined} />
          ) : (
            <PersonLines person={people.get(receiver.user_Id)} name={receiver.user_Name} />
          )}
        </FoldingBlock>
      )}
      <FoldingBlock title="Thông tin người tạo phiếu">
        {people || creator ? <PersonLines person={creator} /> : stillLoading}
      </FoldingBlock>
      {/* The first follower: until then there is no block to open the sheet from. */}
      {rights.actionsFollow && !followers.length && (
        <Card>{link('+ Thêm người theo dõi', () => onSheet('followers'))}</Card>
      )}
      {people && followers.length > 0 && (
        <FoldingBlock title="Người theo dõi">
          <FollowerFaces followers={followers} canAdd={rights.actionsFollow} onPress={() => onSheet('followers')} />
        </FoldingBlock>
      )}
      <FoldingBlock title="Lịch sử cập nhật">{people ? <History detail={detail} /> : stillLoading}</FoldingBlock>
    </>
  )
}

/**
 * The wide style gives the category's name the space that is left, so a long name wraps instead of
 * pushing the edit icon out of the row.
 */
const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 8 },
  wide: { flex: 1 },
  link: { alignSelf: 'flex-start', marginLeft: -12 },
})
