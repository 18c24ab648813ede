import { settings } from '../core/settings.ts'
import type { Colleague, Company, Id } from './hr/employee.ts'

/** Client firms with wording, fields and rules of their own. */
export type Firm = 'PXD' | 'WQT' | 'Korvo' | 'YV' | 'TD' | 'DWE' | 'MBR' | 'LUF'

type Org = {
  firm?: Firm
  /** Its employees accept the terms of use before they begin; the App Store asks for that, so only on iPhones. */
  asksForTerms?: true
  /** Those who build this product try its face check first. */
  productTeam?: { departments?: number[]; people?: number[] }
  /** Its documents lie in the file service instead of the drive. */
  hasFileService?: true
  /** Shows the salary in the application even where a payslip page is set up. */
  hasOwnSalaryScreen?: true
}

/** What differs per organisation. The ids of DWE, MBR and LUF are settings. */
const orgs = new Map<number, Org>([
  [1, { productTeam: { people: [200000008967, 200000306785] }, hasFileService: true, hasOwnSalaryScreen: true }],
  [200000007016, { asksForTerms: true, productTeam: { departments: [1284] }, hasFileService: true }],
  [200000013169, { hasOwnSalaryScreen: true }],
  [1000376681, { firm: 'PXD', hasFileService: true }],
  [200000001683, { firm: 'PXD' }],
  [200000008474, { firm: 'WQT' }],
  [200000322533, { firm: 'WQT' }],
  [200000008951, { firm: 'Korvo' }],
  [200000412149, { firm: 'Korvo' }],
  [200000007844, { firm: 'YV' }],
  [200000539775, { firm: 'YV' }],
  [200000012422, { firm: 'TD' }],
  [200000660799, { firm: 'TD' }],
])

const firmBySetting = (orgId: string) =>
  (['DWE', 'MBR', 'LUF'] as const).find(firm => settings.firmOrgs[firm].match(/\d+/g)?.includes(orgId))

export function orgOf(orgId: Id | null | undefined): Org {
  const org = orgs.get(Number(orgId)) ?? {}
  const firm = firmBySetting(String(orgId))
  return firm ? { ...org, firm } : org
}

export const asksForTerms = (orgId: Id) => !!orgOf(orgId).asksForTerms
export const isOrgDWE = (colleague: Pick<Colleague, 'orgId'> | null | undefined) =>
  orgOf(colleague?.orgId).firm === 'DWE'

export function isProductTeam({ orgId, zeniId, mainPosition }: Colleague) {
  const { departments = [], people = [] } = orgOf(orgId).productTeam ?? {}
  return people.includes(Number(zeniId)) || departments.includes(Number(mainPosition?.departmentId))
}

/** Check-in and leave belong to the employee's own company. Where there is only one, neither side names it. */
export const isMainCompany = (
  companyInfo: Pick<Company, 'id'> | null | undefined,
  colleague: Pick<Colleague, 'subCompanyId'> | null | undefined,
) => !companyInfo?.id || !colleague?.subCompanyId || String(companyInfo.id) === String(colleague.subCompanyId)
