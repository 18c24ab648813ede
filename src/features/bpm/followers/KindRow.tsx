import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { ESearchEntityType } from '@/services/tavro/enums'
import { followerTypes } from '../common/looks'
import { everybody } from './rules'
import { useAddFollowers, useFollowers, useRemoveFollower } from './useFollowers'

export const lookOfKind = (type: ESearchEntityType) => followerTypes.find(({ value }) => value === type)

type KindRowProps = { type: ESearchEntityType; onPress?: () => void; children?: ReactNode }

export function KindRow({ type, onPress, children }: KindRowProps) {
  const { icon = 'users', label = '-', backgroundColor } = lookOfKind(type) ?? {}
  return (
    <Row
      onPress={onPress}
      left={
        <View style={[styles.circle, { backgroundColor }]}>
          <Icon name={icon} size={20} color={colors.baseWhite} />
        </View>
      }
      title={<Text preset="App/Body/16 - Regular" text={label} />}
    >
      {children}
    </Row>
  )
}

export const RemoveButton = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <BarButton
    icon="trash"
    aria-label={`Xoá ${name || 'đối tượng này'}`}
    size={40}
    color={colors.red}
    onPress={onPress}
  />
)

type EverybodyProps = { formId: string; isManageAction: boolean; hasPermission?: boolean }

/** The whole company follows or it doesn't: there is no list to open. */
export function Everybody({ formId, isManageAction, hasPermission }: EverybodyProps) {
  const follower = useFollowers().find(({ type }) => type === ESearchEntityType.company)
  const [isAsking, setIsAsking] = useState(false)
  const add = useAddFollowers(formId, 'Thêm tất cả nhân viên thành công')
  const remove = useRemoveFollower(formId)
  // It also closes when the service refuses: only the row says whether everybody follows by now.
  const sheet = {
    // A colleague may have been quicker: then there is nothing left to confirm.
    isOpen: isAsking && !!follower === isManageAction,
    onClose: () => setIsAsking(false),
    confirmText: 'Xác nhận',
    cancelText: 'Đóng',
  }
  const askToAdd = () =>
    follower ? ToastShow('error', 'Tất cả nhân viên đang được theo dõi. Vui lòng kiểm tra lại.') : setIsAsking(true)

  return isManageAction ? (
    <>
      {follower && (
        <KindRow type={ESearchEntityType.company}>
          {hasPermission && <RemoveButton name={everybody.name} onPress={() => setIsAsking(true)} />}
        </KindRow>
      )}
      <ConfirmSheet
        {...sheet}
        title="Bỏ tất cả nhân viên ra khỏi danh sách đối tượng theo dõi?"
        text="Bạn xác nhận bỏ Tất cả nhân viên khỏi danh sách đối tượng theo dõi?"
        onConfirm={async () => void (follower && (await remove(follower)))}
      />
    </>
  ) : (
    <>
      <KindRow type={ESearchEntityType.company} onPress={askToAdd}>
        {follower && <Icon name="check" size={20} color={colors.text.accent} />}
      </KindRow>
      <ConfirmSheet
        {...sheet}
        title="Thêm tất cả nhân viên"
        text="Bạn xác nhận thêm Tất cả nhân viên vào đối tượng theo dõi?"
        onConfirm={async () => void (await add([everybody]))}
      />
    </>
  )
}

const styles = StyleSheet.create({ circle: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20 } })
