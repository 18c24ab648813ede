import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Text } from '@/kit/text/Text'
import { dimensions } from '@/kit/tokens'

type SectionTitleProps = {
  title?: string
  content?: string
  contentStyles?: StyleProp<ViewStyle>
  numberOfLinesContent?: number
}

export const SectionTitle = ({
  title = '-',
  content,
  contentStyles = { width: dimensions.width_32 },
  numberOfLinesContent,
}: SectionTitleProps) => (
  <View>
    <Text role="heading" preset="App/Heading/H3" text={title} />
    {!!content && (
      <View style={contentStyles}>
        <Text preset="App/Caption/12 - Regular" numberOfLines={numberOfLinesContent} text={content} />
      </View>
    )}
  </View>
)
