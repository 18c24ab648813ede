import type { Samples } from '../navigation/routes'

export const samples: Samples = {
  LockScreenStatus: {},
  AutoLockScreen: {},
  TransferCompany: { params: { newCompanyId: 12 } },
  ScreenForceUpdate: {},
  Page404: { params: { module: 15 } },
  SupportInfo: {},
  AnnouncementRecall: { params: { announcementTypeName: 'Thông báo nội bộ' } },
  WebviewNotifi: {},
  MagazineWebview: {},
  DemoEditor: {},
  DemoWaterMark: {},
}
