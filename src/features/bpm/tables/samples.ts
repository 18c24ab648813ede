import type { Samples } from '../../../navigation/routes'
import type { FormControl } from '../../../services/tavro/control.ts'
import { EControlType } from '../../../services/tavro/enums.ts'

const lineIds = ['first', 'second', 'third']

const column = (id: string, name: string, type: EControlType, values: string[], rest?: Partial<FormControl>) => ({
  ...{ id, name, type, tableId: 'items', ...rest },
  itemInfo: lineIds.map((lineId, at) => ({ lineId, data: values[at] })),
})

const table: FormControl = {
  id: 'items',
  name: 'Danh sách hàng',
  type: EControlType.table,
  lineIds,
  totalRow: lineIds.length,
  controls: [
    column('item', 'Tên hàng', EControlType.textBox, ['Tủ mát hai cánh', 'Kệ trưng bày', 'Đèn quầy'], {
      isRequired: true,
    }),
    column('quantity', 'Số lượng', EControlType.number, ['2', '4', '5'], { isCountTotal: true }),
    column('amount', 'Thành tiền', EControlType.currency, ['36000000', '8000000', '1000000'], {
      isCountTotal: true,
      isCostControlField: true,
      controlConfig: { currencyConfig: { code: 'VND', name: 'VND' } },
    }),
  ],
}

export const samples: Samples = {
  TableDetailScreen: { params: { data: table } },
  TableEditorScreen: { params: { data: table } },
  FlowTableScreen: { params: { control: table, lineIndex: 1 } },
}
