/*
 * Shows one row of a risk conclusion as labelled facts, and offers the whole list, the arrears
 * text and the responsible people as separate pieces. A fact appears only when its value is there,
 * so a sparse row gives a short list. The pieces keep no state; the one action opens the details
 * of responsibility with the same row.
 */
import { Pressable } from '@/kit/buttons/Pressable'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Fact, Facts } from '@/kit/page/Fact'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { EConfirmation, salaryTypeArray } from '@/services/tasks/risk/codes'
import type { RMConclusion } from '@/services/tasks/risk/records'
import {
  formatMoney,
  formatTimeRM,
  getArrearConclusionTypeSelection,
  getInternalTypeSelection,
} from '@/services/tasks/risk/rules'
import { PeopleFact } from '../shared/RiskFact'
import type { Confirmation } from './conclusions'
import type { ConclusionRow } from './feature'

/** Whether money is reclaimed. */
export const Arrears = ({ isArrears }: { isArrears: boolean | undefined }) => (
  <Text
    preset="App/Body/14 - Semi Bold"
    color={isArrears ? colors.red : undefined}
    text={isArrears ? 'Truy thu' : 'Không truy thu'}
  />
)

/**
 * The length is turned into a boolean, so an empty list gives `false`, which draws nothing, and
 * not a stray 0. `ConclusionLines` calls this as a plain function, so a hook added here would run
 * as one of its own.
 */
export const ResponsiblePeople = ({ responsibilityPersons }: RMConclusion) =>
  !!responsibilityPersons?.length && (
    <PeopleFact
      label="Nhân viên chịu trách nhiệm"
      people={responsibilityPersons.map(({ user_Id, user_Name }) => ({ zeniId: user_Id, name: user_Name }))}
    />
  )

type ConclusionLinesProps = {
  row: ConclusionRow
  /**
   * Only `responsibilityInformation` adds the link to the details, and only beside a
   * responsibility type, as the link sits inside that fact.
   */
  state: Confirmation
  /** How far the explanation has come. */
  status?: { text: string; color?: string }
  /**
   * Hides the reclaimed amount and nothing else: type, share and kind of salary still show.
   */
  isPeculiarity?: boolean
}

/** What a row of the conclusion says. Of money only where some is reclaimed. */
export function ConclusionLines({ row, state, status, isPeculiarity }: ConclusionLinesProps) {
  const { conclusionInternalType, incidentOccurredAt, isArrears, arrearsType, percentageOfResponsibility } = row
  // The default covers a missing cost, so the comparison with 0 below has a number to work on.
  const { arrearsCost = 0, isKeepSalary, salaryType, namePartner, reason } = row
  // With `isArrears` true, a share of 40 and a cost of 0, the list shows "40%" and no amount.
  // Without `isArrears` the type, share, amount and kind of salary are all left out, even if the
  // row has them, while `isKeepSalary` is tested alone. `salaryType` holds keys into
  // `salaryTypeArray`, whose texts are joined by commas. The reason is HTML, so it goes through
  // `SafeHtml` and not into `text`.
  return (
    <Facts>
      {status && <Fact label="Giải trình" text={status.text} color={status.color} />}
      {!!conclusionInternalType && (
        <Fact label="Loại trách nhiệm" text={getInternalTypeSelection(conclusionInternalType)}>
          {state === EConfirmation.responsibilityInformation && (
            <Pressable
              reach={32}
              onPress={() => open('RMDetailResponsibility', { conclusion: row })}
              style={{ alignSelf: 'flex-start' }}
            >
              <Text color={colors.text.accent} text="Xem chi tiết" />
            </Pressable>
          )}
        </Fact>
      )}
      {ResponsiblePeople(row)}
      {!!incidentOccurredAt && <Fact label="Thời điểm phát sinh sự cố" text={formatTimeRM(incidentOccurredAt)} />}
      {isArrears && !!arrearsType && (
        <Fact isHalf label="Loại truy thu" text={getArrearConclusionTypeSelection(arrearsType)} />
      )}
      {isArrears && !!percentageOfResponsibility && (
        <Fact isHalf label="Tỷ lệ trách nhiệm" text={`${percentageOfResponsibility}%`} />
      )}
      {isArrears && arrearsCost > 0 && !isPeculiarity && (
        <Fact isHalf label="Số tiền truy thu" text={formatMoney(arrearsCost)} color={settingApp.redLigth} />
      )}
      {isKeepSalary && <Fact isHalf label="Giữ lương" text="Có" />}
      {isArrears && !!salaryType?.length && (
        <Fact label="Loại lương" text={salaryType.map(place => salaryTypeArray[place]).join(', ')} />
      )}
      {!!namePartner && <Fact label="Nhân viên đối tác ngoài" text={namePartner} />}
      {!!reason && (
        <Fact label="Lý do">
          <SafeHtml html={reason} />
        </Fact>
      )}
    </Facts>
  )
}
