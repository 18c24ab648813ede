import { isSameId } from '@/core/isSameId'
import { formatLocalTime } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { ECardType, type IdentityRecord } from '@/services/hr/signature'
import { useGetDataSource } from '../../../useGetDataSource'
import { waitingPaper } from '../waitingPaper'
import { NoSignature, SignatureCard } from './EmployeeSignatureList'
import { useOwnSignature } from './useOwnSignature'

/** The user's signature with the identity that it was set up for. */
export default function Information() {
  const signature = useOwnSignature()
  const footer = signature.value?.own && (
    <>
      <Button text="Đổi giấy tờ" hierarchy="secondary-gray" onPress={() => open('settingInfo')} />
      <Button text="Đổi chữ ký" onPress={() => open('createSignature', { isEdit: true })} />
    </>
  )
  return (
    <Screen title="Thông tin chữ ký" scrolls isWhite={!footer} onRefresh={signature.reload} footer={footer}>
      <LoadView load={signature} waiting={waitingPaper}>
        {({ own }) => {
          if (!own) return <NoSignature />
          const { identity, listOldVersions } = own
          return (
            <>
              <SignatureCard own={own} />
              {!!listOldVersions?.length && (
                <Row
                  isCard
                  title={`Phiên bản cũ (${listOldVersions.length})`}
                  onPress={() => open('oldVersions', { listOldVersions })}
                >
                  <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
                </Row>
              )}
              {identity && <Identity {...identity} />}
            </>
          )
        }}
      </LoadView>
    </Screen>
  )
}

const day = (date: string) => formatLocalTime(date, 'DD/MM/YYYY', true)

function Identity(card: IdentityRecord) {
  const { listPlace, hasFailed, reload } = useGetDataSource()
  const place = listPlace.find(({ id }) => isSameId(id, card.issuePlaceId))
  return (
    <Card title={card.type === ECardType.older ? 'Chứng minh nhân dân' : 'Căn cước công dân'}>
      <Fact isBeside label="Họ và tên" text={card.fullName} />
      <Fact isBeside label="Số giấy tờ" text={card.idNumber} />
      <Fact isBeside label="Ngày sinh" text={day(card.dateOfBirth)} />
      <Fact isBeside label="Giới tính" text={card.sex} />
      <Fact isBeside label="Quốc tịch" text={card.nationality} />
      <Fact isBeside label="Ngày cấp" text={day(card.issueDate)} />
      <Fact isBeside label="Ngày hết hạn" text={day(card.expiredDate)} />
      {hasFailed && !place ? (
        <Fact isBeside label="Nơi cấp" text="Chưa tải được. Thử lại" onPress={reload} />
      ) : (
        <Fact isBeside label="Nơi cấp" text={place?.name} />
      )}
    </Card>
  )
}
