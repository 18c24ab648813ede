/*
 * Builds two linked flows: the last step of equipment starts handover, matching its id by string.
 * In between, actionOf turns the first two rounds into confirmations, the one with system into an
 * API call and the one with startsFlow into a flow action. Lookups chain through control ids, from
 * deviceKind to device to stock. The unit's dependence on the employee is listed under alsoUsedBy
 * because dependenciesOf does not read departmentConfig. The first round fills both sections, so
 * creatorFills must name them, or the creator could fill none.
 */
import {
  EDepartmentListType,
  EEmployeeListType,
  EFlowStatus,
  EUsedByType,
  EUsedItemType,
} from '../../../src/services/tavro/enums.ts'
import { Bình, Dũng, Hà } from '../staff.ts'
import { controlIn, optionIn } from '../values.ts'
import { anyDay, control, fromApi, fromSource, required, table, totalled } from './controls.ts'
import { design, section } from './design.ts'

/** Lists and values from other systems; after its two rounds it calls the warehouse and starts a handover. */
export const equipment = () =>
  design({
    id: 'equipment',
    prefix: 'TB',
    title: 'Cấp phát thiết bị',
    description: 'Máy tính, máy quét và phụ kiện cho nhân viên.',
    flowGroupId: 'technology',
    owner: [Dũng, 120],
    guideline: '<p>Tồn kho được lấy từ hệ thống kho. Thiết bị hết hàng cần một <i>Đề nghị mua sắm</i>.</p>',
    sections: [
      section('receiver', 'Người nhận', [
        control('employee', 'employee', 'Nhân viên', required, {
          employeeConfig: { listType: EEmployeeListType.byCreator },
        }),
        control('department', 'unit', 'Đơn vị', { departmentConfig: { listType: EDepartmentListType.byEmp } }),
        control('remoteData', 'since', 'Ngày vào làm', fromApi('startDate', { userId: 'employee' })),
      ]),
      section('wanted', 'Thiết bị', [
        control('singleSelect', 'deviceKind', 'Nhóm thiết bị', required, fromSource('deviceKinds')),
        control('singleSelect', 'device', 'Thiết bị', required, fromApi('devices', { kind: 'deviceKind' })),
        control('remoteData', 'stock', 'Tồn kho', fromApi('stock', { device: 'device' })),
        control('remoteData', 'rate', 'Tỷ giá USD hôm nay', fromApi('rate')),
        control('multiSelect', 'fallbacks', 'Có thể thay bằng', fromApi('devices')),
        table('accessories', 'Cấp kèm', [
          control('singleSelect', 'accessory', 'Tên thiết bị', fromApi('devices')),
          control('remoteData', 'accessoryStock', 'Còn trong kho', fromApi('stock', { device: 'accessory' })),
          control('number', 'pieces', 'Số lượng', totalled),
        ]),
      ]),
    ],
    alsoUsedBy: [
      {
        refId: 'employee',
        usedById: 'unit',
        usedType: EUsedByType.controlDeptConfig,
        usedByItemType: EUsedItemType.control,
      },
    ],
    creatorFills: ['receiver', 'wanted'],
    oneAtATime: 'employee',
    steps: [
      [{ id: 'equipment-need', name: 'Quản lý xác nhận', by: [Bình, Hà], fills: ['receiver', 'wanted'] }],
      [{ id: 'equipment-issue', name: 'Kỹ thuật cấp phát', by: [Dũng] }],
      [
        {
          id: 'equipment-stock',
          name: 'Xuất kho',
          system: {
            // Judges by the stock value that the form holds, without asking for a new one. The
            // text is compared as a string: '0' gives the message, '3' gives undefined, which
            // means no objection.
            failure: form =>
              optionIn(controlIn(form, 'stock')?.data).text === '0' ? 'Kho không còn thiết bị này.' : undefined,
          },
        },
      ],
      [{ id: 'equipment-handover', name: 'Lập biên bản bàn giao', startsFlow: 'handover' }],
    ],
  })

/**
 * Its status replaces the active one that design sets first, since the given fields are spread
 * after it. The only round fills the only section and creatorFills is left out, so the creator and
 * the followers both get an empty section list, and the required serial number is left to the
 * confirmer.
 */
export const handover = () =>
  design({
    id: 'handover',
    prefix: 'BG',
    title: 'Biên bản bàn giao thiết bị',
    flowGroupId: 'technology',
    status: EFlowStatus.notAllowCreateForm,
    owner: [Dũng, 120],
    sections: [
      section('record', 'Bàn giao', [
        control('textBox', 'serial', 'Số sê-ri', required),
        control('date', 'givenOn', 'Ngày bàn giao', anyDay),
      ]),
    ],
    steps: [[{ id: 'handover-sign', name: 'Xác nhận bàn giao', by: [Dũng], fills: ['record'] }]],
  })
