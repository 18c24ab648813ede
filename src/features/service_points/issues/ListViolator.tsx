/*
 * Lists the people in `data` in a sheet 100 units lower than the window, one row each, leaving out
 * an empty job title or department together with its dash.
 */
import { FlatList } from 'react-native'
import { PersonRow } from '@/kit/people/PersonRow'
import { Sheet } from '@/kit/sheets/Sheet'
import { dimensions } from '@/kit/tokens'
import type { IssueViolator } from '@/services/tasks/servicePoints/issue'

/**
 * The rows are keyed by `zeniId`, so nobody may stand in `data` twice.
 */
type ListViolatorProps = { isOpen: boolean; onClose: () => void; data: IssueViolator[] }

/** Everybody who broke the rule. */
export const ListViolator = ({ isOpen, onClose, data }: ListViolatorProps) => (
  <Sheet isOpen={isOpen} onClose={onClose} title="Nhân viên vi phạm" height={dimensions.windowHeight - 100}>
    <FlatList
      data={data}
      keyExtractor={({ zeniId }) => String(zeniId)}
      renderItem={({ item: { zeniId, fullName, jobtitleName, departmentName } }) => (
        <PersonRow zeniId={zeniId} name={fullName} text={[jobtitleName, departmentName].filter(Boolean).join(' - ')} />
      )}
    />
  </Sheet>
)
