import type { Samples } from '../navigation/routes'

export const samples: Samples<
  | 'LockScreenStatus'
  | 'AutoLockScreen'
  | 'TransferCompany'
  | 'ScreenForceUpdate'
  | 'Page404'
  | 'SupportInfo'
  | 'AnnouncementRecall'
  | 'WebviewNotifi'
  | 'MagazineWebview'
  | 'DemoEditor'
  | 'DemoWaterMark'
> = {
  LockScreenStatus: undefined,
  AutoLockScreen: undefined,
  TransferCompany: { newCompanyId: 12 },
  ScreenForceUpdate: undefined,
  Page404: { module: 15 },
  SupportInfo: undefined,
  AnnouncementRecall: { announcementTypeName: 'Thông báo nội bộ' },
  WebviewNotifi: undefined,
  MagazineWebview: undefined,
  DemoEditor: undefined,
  DemoWaterMark: undefined,
}
