import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, dimensions } from '@/kit/tokens'
import { ECardStatus } from '@/services/hr/eSignatureCodes'
import type { SignatureDocument } from '@/services/hr/signatureDocument'
import { SignaturePicture } from '../own/SignaturePicture'
import { CardItem } from './CardItem'

type ModalSignAllProps = {
  isOpen: boolean
  onClose: () => void
  documents: SignatureDocument[]
  /** The address of the user's signature. */
  signature?: string
  isBusy: boolean
  onSign: () => void
  onGoDetail: (document: SignatureDocument) => void
}

export default function ModalSignAll({
  isOpen,
  onClose,
  documents,
  signature,
  isBusy,
  onSign,
  onGoDetail,
}: ModalSignAllProps) {
  return (
    <Sheet
      isOpen={isOpen}
      onClose={() => !isBusy && onClose()}
      title="Ký tất cả"
      height={450 + dimensions.androidNavigationHeight}
      pull="top"
      style={{ backgroundColor: colors.background.secondary }}
    >
      <ScrollView style={styles.fill} contentContainerStyle={styles.cards}>
        <View style={styles.signature}>
          <SignaturePicture address={signature} width={88} height={56} />
          <Text
            color={colors.labels.secondary}
            style={styles.fill}
            text="Chữ ký này sẽ được đặt vào mọi vị trí ký của bạn."
          />
        </View>
        {documents.map(document => (
          <CardItem
            key={document.id}
            item={{
              type: document.creator?.fullName,
              title: document.file?.fileName,
              time: document.durationEnd,
              status: ECardStatus.waiting,
            }}
            onGoDetail={() => {
              onClose()
              onGoDetail(document)
            }}
          />
        ))}
      </ScrollView>
      <SheetFooter>
        <Button
          text={`Ký ${documents.length} tài liệu`}
          disabled={!documents.length}
          isLoading={isBusy}
          onPress={onSign}
        />
      </SheetFooter>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cards: { gap: 12, paddingHorizontal: 16 },
  signature: {
    ...commonStyle.rowCenter,
    gap: 12,
    padding: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
  },
})
