/*
 * Renders a customer's report as labelled facts, where a `ReportLines` record decides which lines
 * appear and under which words. Both exported components take their record from the signed-in
 * employee's firm and hand it to the same `Report`, so the firms differ in that table and not in
 * the markup.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ExternalTicket } from '@/services/tasks/external/records'
import { namesOf, timeOf, unknown } from '../rules'
import { Catalogues } from './Catalogues'
import { Information } from './Information'
import { type ReportLines, useReportLines } from './reportLines'

export type ReportProps = { data?: ExternalTicket | null }

/** What the customer has reported, in the words of the user's firm. */
export function ContentReport({ data }: ReportProps) {
  // Called before `data` is tested, since hooks must run in the same order on every render, also
  // while there is no ticket yet.
  const { report } = useReportLines()
  return data && <Report data={data} lines={report} />
}

/** The same for the firms whose customers may stay anonymous. */
export function ContentReportKorvo({ data }: ReportProps) {
  const { korvoReport } = useReportLines()
  return data && <Report data={data} lines={korvoReport} />
}

/**
 * Attachments hang beneath the text, so lines without `text` show neither. Content that is nothing
 * but spaces counts as missing.
 */
function Report({ data, lines }: { data: ExternalTicket; lines: ReportLines }) {
  const [showInfor, setShowInfor] = useState(false)
  const { reflectorParcel: report, scoringDate, catalogues } = data
  // A ticket may lack its parcel: the empty object leaves these fields undefined, and the facts
  // fall back to their `missing` words.
  const { information, reflectedAt, content, bill, store, products } = report ?? {}
  // Both must hold: the firm hides anonymous customers, and this one asked for it. Besides
  // replacing the name, this withholds the button and the sheet, which would show the name and
  // phone number after all.
  const isAnonymous = lines.hidesAnonymous && information?.incognito
  const name = isAnonymous ? 'Ẩn danh' : information?.fullName
  return (
    <Facts>
      <View style={styles.customer}>
        <View style={styles.name}>
          <Fact label="Khách hàng" text={name} missing={unknown} />
        </View>
        {lines.hasInformation && report && !isAnonymous && (
          <>
            <Pressable onPress={() => setShowInfor(true)}>
              <Text color={colors.text.accent} text="Xem thông tin" />
            </Pressable>
            <Information showInfor={showInfor} close={() => setShowInfor(false)} data={report} />
          </>
        )}
      </View>
      <Fact label="Phản ánh lúc" text={timeOf(reflectedAt)} missing={unknown} />
      {lines.hasStars && <Fact label="Số sao" text={`${content?.star || unknown} sao`} />}
      {lines.text && (
        <Fact label={lines.text.label} text={content?.content?.trim() || lines.text.missing}>
          {!!content?.attachments?.length && <MediaStrip items={content.attachments} />}
        </Fact>
      )}
      {!!lines.billLabel && <Fact label={lines.billLabel} text={bill?.code} missing={unknown} />}
      {lines.hasPurchaseDate && <Fact label="Ngày mua" text={scoringDate} missing={unknown} />}
      <Fact label={lines.storeLabel} text={store?.department_Name} missing={unknown} />
      <Fact label={lines.productsLabel} text={namesOf(products)} missing={unknown} />
      {!!catalogues?.length && <Catalogues entries={catalogues} />}
    </Facts>
  )
}

const styles = StyleSheet.create({
  customer: { width: '100%', flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  name: { flex: 1 },
})
