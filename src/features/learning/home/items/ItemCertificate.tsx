import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Picture } from '@/kit/media/Picture'
import { Text } from '@/kit/text/Text'
import { dimensions } from '@/kit/tokens'
import type { Certificate } from '@/services/ic/learning/report'
import { fixedPicture } from '../../common/tables'
import { isVector } from '../rules'
import { cardLook, cardOf } from './cardLook'
import { VectorPicture } from './VectorPicture'

const height = 0.7 * dimensions.width - 60

export function CertificatePicture({ item }: { item: Certificate }) {
  const usual = fixedPicture('certificate')
  const uri = item.isSuggest ? fixedPicture('certificate-suggested') : item.certificateImage || usual
  if (isVector(uri)) return <VectorPicture uri={uri} height={height} />
  return <Picture from={[uri, usual]} fit="contain" style={styles.picture} />
}

type ItemCertificateProps = { item: Certificate; width?: number; onItemPress: (item: Certificate) => void }

export const ItemCertificate = memo(({ item, width, onItemPress }: ItemCertificateProps) => (
  <Pressable onPress={() => onItemPress(item)} style={[cardOf(width), styles.card]}>
    <CertificatePicture item={item} />
    <Text numberOfLines={2} style={cardLook.name} text={item.name} />
  </Pressable>
))

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, borderRadius: 5 },
  picture: { height, borderRadius: 5, backgroundColor: 'transparent' },
})
