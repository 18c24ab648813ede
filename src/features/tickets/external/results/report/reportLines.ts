import { useAppState } from '@/store'
import { type FirmName, firmNameOf } from '../../shared/firms'

/** Which lines of a customer's report are shown, and under which words. */
export type ReportLines = {
  /** "Xem thông tin" follows the customer's name. */
  hasInformation?: boolean
  hidesAnonymous?: boolean
  hasStars?: boolean
  text?: { label: string; missing: string }
  billLabel?: string
  hasPurchaseDate?: boolean
  storeLabel: string
  productsLabel: string
}

const report: ReportLines = {
  hasStars: true,
  text: { label: 'Nội dung phản ánh', missing: 'Không có nội dung phản ánh' },
  billLabel: 'Mã bill',
  storeLabel: 'Cửa hàng',
  productsLabel: 'Món được phản ánh',
}

const productReport: ReportLines = {
  hasInformation: true,
  text: report.text,
  storeLabel: 'Cửa hàng',
  productsLabel: 'Sản phẩm được phản ánh',
}

const korvoReport: ReportLines = { ...productReport, hidesAnonymous: true, text: undefined }

/** The lines of the general block, and those of the Korvo block. */
type Reports = { report: ReportLines; korvoReport: ReportLines }

const standard: Reports = { report, korvoReport }
const ofProducts: Reports = { report: productReport, korvoReport }

const reports: Record<FirmName, Reports> = {
  TKV: standard,
  PXD: standard,
  LUF: standard,
  YV: ofProducts,
  Korvo: { report, korvoReport: { ...korvoReport, billLabel: 'Mã hoá đơn' } },
  WQT: {
    report: {
      ...productReport,
      text: { label: 'Nội dung', missing: 'Không có nội dung' },
      productsLabel: 'Sản phẩm liên quan',
    },
    korvoReport,
  },
  TD: { report: { ...productReport, storeLabel: 'Cửa hàng/ Bộ phận' }, korvoReport },
  DWE: { report: { ...report, hasPurchaseDate: true, productsLabel: 'Sản phẩm liên quan' }, korvoReport },
  MBR: { report, korvoReport: { ...report, hidesAnonymous: true, productsLabel: productReport.productsLabel } },
}

/** Those of the signed-in employee's firm. */
export const useReportLines = () => reports[firmNameOf(useAppState(state => state.app.colleague?.orgId))]
