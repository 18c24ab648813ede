import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import { StatusChip } from '../../common/StatusChip'
import { GetTextLearningType } from '../../common/statuses'
import { openSubject } from '../openEntry'
import { keyOfSubject } from '../rules'
import { cardLook } from './cardLook'
import { ItemCategory } from './ItemCategory'
import { standingOf } from './standing'

/** The subjects of a category or a status, in short. */
export const SubjectGroup = ({ label, subjects }: { label: string; subjects?: SubjectEntry[] | null }) => (
  <ItemCategory label={`${label} (${subjects?.length ?? 0})`}>
    {subjects?.map(subject => (
      <Pressable key={keyOfSubject(subject)} onPress={() => openSubject(subject)} style={[cardLook.card, styles.row]}>
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={2} text={subject.name} />
        <View style={cardLook.ends}>
          <Text style={cardLook.note}>
            {[subject.code, GetTextLearningType[subject.learningType ?? 0]].filter(Boolean).join(' · ')}
          </Text>
          <StatusChip status={standingOf(subject)} />
        </View>
      </Pressable>
    ))}
  </ItemCategory>
)

const styles = StyleSheet.create({ row: { gap: 2, paddingHorizontal: 12, paddingVertical: 10 } })
