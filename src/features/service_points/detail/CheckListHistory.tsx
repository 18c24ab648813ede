/*
 * Shows the log of one check-list in a sheet over the page. The log is loaded by the id in the
 * params, and each entry becomes a row with a picture, a sentence and a time. Entries made by the
 * system get a calendar icon and a fixed sentence with the template's name; the others show the
 * person and the words that renderTextAction gives for the action.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Avatar } from '@/kit/people/Avatar'
import { Sheet } from '@/kit/sheets/Sheet'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { getAvatar } from '@/services/avatars'
import { VelmoraTask } from '@/services/tasks'
import type { CheckListLogEntry } from '@/services/tasks/servicePoints/checkList'
import { isOfSystem, renderTextAction, timeOfEntry } from './logText'

/** What happened to a check-list, over its page. */
export default function CheckListHistory({ route: { params } }: ScreenProps<'CheckListHistory'>) {
  // The sheet is open from the first render. Closing it happens in two steps: onClose lowers the
  // flag, and the route is left only when the sheet reports onClosed, so the page does not vanish
  // while the sheet is still closing.
  const [isOpen, setIsOpen] = useState(true)
  const log = useLoad(() => VelmoraTask.getCheckListLog(params.data.id), [params.data.id])
  return (
    <Sheet
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      onClosed={goBack}
      title="Lịch sử"
      height={dimensions.windowHeight * 0.85}
    >
      <ScrollView contentContainerStyle={styles.list}>
        <LoadView load={log}>
          {entries =>
            entries.length ? (
              entries.map((entry, index) => <Entry key={index} entry={entry} />)
            ) : (
              <StateView title="Chưa có lịch sử" text="Mọi thay đổi của phiếu sẽ hiện ở đây." icon="clock" />
            )
          }
        </LoadView>
      </ScrollView>
    </Sheet>
  )
}

/**
 * isOfSystem decides both the picture and the sentence, so the two cannot disagree. The time
 * follows in either case, inside the same text, so that it wraps along with the sentence.
 */
function Entry({ entry }: { entry: CheckListLogEntry }) {
  const { createdByInfo, templateName } = entry
  const strong = (text: string | undefined) => <Text preset="App/Body/14 - Semi Bold" text={text} />
  return (
    <View style={styles.entry}>
      <View style={styles.side}>
        {isOfSystem(entry) ? (
          <Svg_v2.icon_calendar_picker />
        ) : (
          <Avatar size={36} name={createdByInfo?.fullName} picture={getAvatar(createdByInfo?.zeniId, 'small')} />
        )}
      </View>
      <Text style={styles.text}>
        {isOfSystem(entry) ? (
          <>
            {'Hệ thống đã tạo phiếu chấm điểm mẫu '}
            {strong(templateName)}
            {' theo lịch sinh Kỳ '}
          </>
        ) : (
          <>
            {strong(createdByInfo?.fullName)} {renderTextAction(entry)}{' '}
          </>
        )}
        <Text color={colors.text.tertiary} text={timeOfEntry(entry)} />
      </Text>
    </View>
  )
}

/**
 * The side column is as wide as the avatar (36), so sentences start at the same place beside the
 * icon too. flexGrow lets a short list or the empty state fill the height of the sheet.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingBottom: 24 },
  entry: { ...commonStyle.rowCenter, gap: 12, minHeight: 56, paddingHorizontal: 16, paddingVertical: 10 },
  side: { ...commonStyle.center, width: 36 },
  text: { flex: 1 },
})
