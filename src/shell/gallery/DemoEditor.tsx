import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { boundActions } from '@/store'

/** Three people of the sandbox. */
const people = [
  { zeniId: 200000000101, name: 'Nguyễn Thị An' },
  { zeniId: 200000000102, name: 'Trần Văn Bình' },
  { zeniId: 200000000105, name: 'Võ Minh Khang' },
]

/** Tries the employee card. Only development builds have it. */
export default function DemoEditor() {
  return (
    <Screen title="Thử thẻ nhân viên" scrolls>
      {people.map(({ zeniId, name }) => (
        <Button
          key={zeniId}
          text={name}
          onPress={() => boundActions.setCardProfile({ zeniId })}
          style={{ margin: 16 }}
        />
      ))}
    </Screen>
  )
}
