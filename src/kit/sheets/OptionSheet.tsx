import { ScrollView } from 'react-native'
import { ignoreWaitingTaps } from '@/core/device/screen/secondTap'
import { Button } from '../buttons/Button'
import { Icon, type IconName } from '../icons/Icon'
import { Row } from '../lists/Row'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { Sheet, type SheetProps } from './Sheet'
import { SheetFooter } from './SheetFooter'

export type Option = {
  title: string
  /** What it leads to. */
  text?: string
  icon?: IconName
  color?: string
  onPress: () => void
}

type OptionSheetProps = {
  isOpen: boolean
  onClose: () => void
  onClosed?: () => void
  title?: string
  /** Those that don't apply may stand as `false`: `[canDelete && { title: 'Xoá', onPress: ask }]`. */
  options: (Option | false | undefined)[]
  /** Adds a button that only closes: "Hủy". */
  cancelText?: string
  pull?: SheetProps['pull']
}

/** What can be done with a record. A tap closes the sheet and does it. */
export const OptionSheet = ({ isOpen, onClose, onClosed, title, options, cancelText, pull }: OptionSheetProps) => (
  <Sheet isOpen={isOpen} onClose={onClose} onClosed={onClosed} pull={pull} title={title} label={title ?? 'Tuỳ chọn'}>
    <ScrollView>
      {options.map(
        option =>
          option && (
            <Row
              key={option.title}
              left={
                option.icon && <Icon name={option.icon} size={22} color={option.color ?? colors.labels.secondary} />
              }
              title={<Text preset="App/Body/16 - Regular" color={option.color} text={option.title} />}
              text={option.text}
              onPress={() => {
                ignoreWaitingTaps()
                onClose()
                option.onPress()
              }}
            />
          ),
      )}
    </ScrollView>
    {!!cancelText && (
      <SheetFooter>
        <Button text={cancelText} hierarchy="secondary-gray" onPress={onClose} style={{ flex: 1 }} />
      </SheetFooter>
    )}
  </Sheet>
)
