import { View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { FoldingBlock } from '@/record/page/Block'
import type { TaskLog } from '@/services/tasks/task'
import { logText } from '@/services/tasks/taskRules'

export const LogListContent = ({ logList }: { logList: TaskLog[] }) => (
  <FoldingBlock title="Lịch sử" startsFolded foldTime={300}>
    {logList.map((log, at) => (
      <View key={at}>
        <Text>
          <Text color={colors.blue} text={log.createdByName} /> {logText(log)}
        </Text>
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text={formatDate(log.createdAt, 'DD/MM/YYYY HH:mm')}
        />
      </View>
    ))}
  </FoldingBlock>
)
