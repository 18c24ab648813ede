/*
 * Turns one person's profile into the titled blocks of lines that show their work, pay, bank
 * account, insurance and acting posts. `workBlocks` is the way in: it finds the working-history
 * entry in force today, takes the first mandatory insurance, and hands every value to small line
 * builders. Most lines come from `line`, while the bank, the manager and the acting posts build
 * their own content. It is all plain computation over its argument: nothing is loaded here, and
 * the profile is left unchanged.
 */
import { type DateValue, dayjs } from '@/core/time/day'
import { dayText, getDateShort } from '@/core/time/formatTime'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { InfoUser } from '@/kit/people/InfoUser'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'
import type { EmployeeProfile, WorkingHistory } from '@/services/hr/profile'
import { lstFromWorking, lstWorkingType } from '@/services/hr/profileItems'
import { getName } from '@/services/hr/profileRights'
import { type Block, type ItemName, type Line, lineOf } from './lines'

export type Work = {
  profile: EmployeeProfile
  /**
   * The four optional fields stand beside the profile because the caller supplies them ready to
   * show; the blocks are still built when they are missing.
   */
  levelName?: string
  positionName?: string
  manager?: { fullName?: string; zeniId?: Id }
  cityCode?: string
}

/**
 * Days in this form sort as text in the same order as in time, which the comparison with today and
 * the plain `sort()` below both depend on.
 */
const dayOf = (value: DateValue) => getDateShort(value, 'YYYY-MM-DD')

/** `date2` is the last day, up to today, on which one of the entries began. */
const GetDateOfListWorkingHistroy = (entries: WorkingHistory[]) => ({
  date2: entries
    .map(({ fromDate }) => dayOf(fromDate))
    .filter(day => day && day <= dayjs().format('YYYY-MM-DD'))
    .sort()
    .at(-1),
})

/** Of two entries that begin on the same day, the one written later holds. */
function currentHistory(entries: WorkingHistory[]) {
  // `reverse` works in place, so it gets a copy; otherwise the profile's own list would flip on
  // each call.
  const reversed = [...entries].reverse()
  const { date2 } = GetDateOfListWorkingHistroy(reversed)
  // `find` stops at the first match, which in the reversed list is the entry written last. With
  // entries beginning on the 1st, the 10th and the 10th of a past month, `date2` is the 10th and
  // the third entry is returned.
  return reversed.find(({ fromDate }) => dayOf(fromDate) === date2)
}

/**
 * Lines made here pass no bank details with their change; `bankLine` is the one that fills them
 * in.
 */
const line = (name: ItemName, value: Line['value']) => lineOf(name, value, { noChevron: true, change: { bank: null } })

/** The first text is what people came for; the others explain it. */
const stacked = (...texts: (string | null | undefined)[]) =>
  texts.map(
    (text, place) => !!text && <Text key={place} color={colors.text[place ? 'secondary' : 'primary']} text={text} />,
  )

/**
 * The account number decides whether there is content at all: without it, a bank name or branch
 * alone isn't shown. The same values also go into `change`, so a request to change them can start
 * from the present account.
 */
const bankLine = ({ bankAccount, bankName, bankBranch, bankId }: EmployeeProfile) =>
  lineOf('Bank', '', {
    icon: <Svg_v2.iconBankAccount />,
    content: !!bankAccount && stacked(bankAccount, bankName, bankBranch),
    change: { bank: { bankAccount, bankName, bankBranchName: bankBranch, bankId, bankBranch, note: '' } },
  })

/**
 * An acting post without a last day shows just its first day. When the profile has no list at all,
 * one line with an empty value stands in for it.
 */
const actingLines = ({ actings }: EmployeeProfile): Line[] =>
  actings?.map(({ departmentName, jobtitleName, fromDate, toDate }) => ({
    icon: <Svg_v2.iconAccting />,
    content: stacked(departmentName, jobtitleName, dayText(fromDate) + (toDate ? ` - ${dayText(toDate)}` : '')),
  })) ?? [{ value: '' }]

export function workBlocks({ profile, levelName, positionName, manager, cityCode }: Work): Block[] {
  const { employeePosition: position, employeeSalary: salary } = profile
  const current = currentHistory(profile.workingHistories ?? [])
  // The empty object lets the insurance lines below read their fields without a check for each;
  // they simply come out undefined.
  const insurance = profile.mandatoryInsurances?.[0] ?? {}
  // Numbers go in as text, so 0 days of leave arrives as "0" and not as a falsy 0, while a missing
  // number stays undefined.
  return [
    {
      title: 'Thông tin công việc',
      lines: [
        line('Department', position?.department?.name),
        line('Jobtitle', position?.jobtitle?.name),
        line('Status', getName(lstWorkingType, current?.workingType)),
        line('WorkingFormType', getName(lstFromWorking, current?.workingFormType)),
        line('JobtitleLevel', levelName),
        line('WorkingPlace', position?.department?.workingPlace?.name),
        line('JobtitlesPosition', positionName),
        {
          label: 'Quản lý trực tiếp',
          content: !!manager?.fullName && <InfoUser fullName={manager.fullName} zeniId={manager.zeniId} />,
        },
        line('PointPC', profile.pointPC?.toString()),
        line('NumberOfLeave', profile.numberOfLeave?.toString()),
        line('DescriptionJobtitle', profile.descriptionJob),
      ],
    },
    {
      title: 'Thông tin lương',
      lines: [
        line('Wage', salary?.salaryRegion?.name),
        line('Salary', salary?.salaryUnit?.name),
        line('SalaryInsurance', salary?.salaryForInsurance),
      ],
    },
    { title: 'Thông tin ngân hàng', lines: [bankLine(profile)] },
    {
      title: 'Thông tin bảo hiểm',
      lines: [
        line('MandatoryInsurancesFromDate', dayText(insurance.fromDate)),
        line('MandatoryInsurancesInsuranceCode', insurance.numberCardInsu),
        line('MandatoryInsurancesToDate', dayText(insurance.toDate)),
        line('MandatoryInsurancesIdNumberSocialInsu', insurance.idNumberSocialInsu),
        line('MandatoryInsurancesHospital', insurance.codeHospital),
        line('MandatoryInsurancesFromDateUnitPay', insurance.percent?.toString()),
        line('MandatoryInsurancesCityId', cityCode),
        line('MandatoryInsurancesCodeHospital', insurance.codeHospital),
      ],
    },
    { title: 'Thông tin kiêm nhiệm', lines: actingLines(profile) },
  ]
}
