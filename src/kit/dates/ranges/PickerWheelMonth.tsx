import { dateWheels } from './PickerWheelDay'
import { ECalendarKey } from './wheelLook'

export const PickerWheelMonth = dateWheels([ECalendarKey.month, ECalendarKey.year])
