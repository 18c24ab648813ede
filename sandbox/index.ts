/** The company's services, each kind of record in a file of its own. */
import './identity.ts'
import './employee.ts'
import './control.ts'

export { startAfresh } from './collection.ts'
export { answerRequest, type Mood, moodNames, setMood } from './moods.ts'
