import { showAlert } from '@/core/messages/alert'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'

type Answers = { goBack?: () => void; goOn?: () => void }

/** The device keeps one unfinished scoring, so the first mark of another one would take its place. */
export const warnOfDraft = ({ name, departmentName }: CheckList, { goBack, goOn }: Answers) =>
  showAlert(
    `Bạn còn phiếu "${[name, departmentName].filter(Boolean).join(' - ')}" chấm dở. Nếu chấm phiếu này, kết quả đã chấm ở phiếu đó sẽ mất.`,
    [
      { text: 'Quay lại', onPress: goBack },
      { text: 'Vẫn chấm', onPress: goOn },
    ],
  )
