import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

/** What often goes wrong with a criterion: a tap writes it into the note. */
type CommonIssuesProps = { issues: string[] | null | undefined; onPress: (text: string) => void }

export const CommonIssues = ({ issues, onPress }: CommonIssuesProps) => (
  <View style={styles.row}>
    {issues?.map(text => (
      <Pressable key={text} aria-label={`Thêm vào nội dung: ${text}`} onPress={() => onPress(text)} style={styles.chip}>
        <Text color={colors.text.accent} text={text} />
      </Pressable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 18, backgroundColor: '#E5F1FF' },
})
