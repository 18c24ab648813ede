/*
 * Shows a reorder list of 18 sample rows in which a drag can end in success or in an error.
 */
import { ReorderRows } from '../lists/ReorderList'
import { Row } from '../lists/Row'
import { Screen } from '../page/Screen'

const chores = ['Mở cửa', 'Kiểm quỹ', 'Nhận hàng', 'Xếp kệ', 'Lau quầy', 'Giao ca']
/**
 * The 6 is the length of `chores`; change both together. Id 7 gives `chores[1]` and shift 2, so
 * "Kiểm quỹ, ca 2".
 */
const steps = Array.from({ length: 18 }, (_, id) => ({ id, name: `${chores[id % 6]}, ca ${Math.floor(id / 6) + 1}` }))

/** The service refuses to move the first one. */
export default function ReorderPage() {
  // `onMove` refuses by id, not by position: id 0 is falsy, so that row gets the error wherever it
  // stands.
  return (
    <Screen title="Kéo để sắp xếp" scrolls isWhite>
      <ReorderRows
        rows={steps}
        nameOf={({ name }) => name}
        onMove={async ({ row }) => (row.id ? { data: true } : { error: true })}
        renderItem={({ id, name }, grip, isLast) => (
          <Row
            {...grip}
            isLast={isLast}
            title={name}
            text={id ? 'Nhấn giữ rồi kéo' : 'Sẽ bị từ chối và trở về chỗ cũ'}
          />
        )}
      />
    </Screen>
  )
}
