/*
 * Shows one kind of form list, page by page, as cards that open the detail. The tail of the filter
 * is part of the request, so another tail loads another list, while a new value of changes
 * refreshes the present one. A pressed row takes along the rows loaded so far and the list's
 * linkApi.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { formatDate } from '@/core/time/formatTime'
import { PagedList } from '@/kit/lists/PagedList'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { CardPlaceholders, TicketCard } from '@/record/page/TicketCard'
import { VelmoraEform } from '@/services/eform'
import type { Eform, EformListKind } from '@/services/eform/eform'
import { useColleague } from '@/services/hr/useColleague'
import { StateIcon } from '../StateIcon'
import { getIconStatus, kindOf } from '../status'
import type { useListTools } from './useListTools'

/**
 * The kind is a fallback for rows that do not say what they wait for. linkApi is the piece of the
 * web address before "detail/": "completion/" leads to "completion/detail/eform-1". The record
 * type demands an entry for each EformListKind.
 */
const sources: Record<EformListKind, { kind: number; linkApi: string; emptyText: string }> = {
  created_by_me: { kind: 1, linkApi: '', emptyText: 'Bạn chưa có phiếu nào' },
  waiting_approve: { kind: 1, linkApi: 'approval/', emptyText: 'Không có phiếu chờ duyệt' },
  rejected_or_approved: { kind: 1, linkApi: 'approval/', emptyText: 'Bạn chưa duyệt phiếu nào' },
  waiting_complete: { kind: 2, linkApi: 'completion/', emptyText: 'Không có phiếu chờ hoàn tất' },
  rejected_or_completed: { kind: 2, linkApi: 'completion/', emptyText: 'Bạn chưa hoàn tất phiếu nào' },
}

type ListDataProps = ReturnType<typeof useListTools>['lists'] & {
  type: EformListKind
  onCount?: (count: number | undefined) => void
}

export function ListData({ type, tail, changes, onCount }: ListDataProps) {
  const { kind, linkApi, emptyText } = sources[type]
  // changes is left out of these dependencies on purpose: it goes through list.update() below, and
  // not through a different request.
  const list = usePagedList(page => VelmoraEform.getDataList_Search(type, page, tail), [type, tail])
  // Effects also run after the first drawing, when the list has just been requested. Comparing
  // with the value from that moment spares a second request; only a later change calls update.
  const changesAtFirst = useRef(changes)
  useEffect(() => {
    if (changes !== changesAtFirst.current) list.update()
  }, [changes])
  return (
    <PagedList
      list={list}
      waiting={<CardPlaceholders />}
      firstCount={5}
      onCount={onCount}
      emptyIcon={tail ? 'search' : 'file'}
      emptyText={tail ? 'Không tìm thấy phiếu phù hợp' : emptyText}
      emptyHint={tail ? 'Thử mã phiếu khác hoặc đặt lại bộ lọc.' : undefined}
      renderItem={row => (
        <Item
          form={row}
          // A form that waits says what for, whichever list it stands in.
          kind={kindOf(row.currentActionData?.type ?? kind)}
          onPress={() => open('EformDetail', { row, listData: list.rows, linkApi })}
        />
      )}
    />
  )
}

/**
 * A component of its own because useColleague is a hook, and hooks cannot be called in a
 * renderItem callback whose number of calls changes with the rows. Without a creator, the card
 * still shows its other facts.
 */
function Item({ form, kind, onPress }: { form: Eform; kind: number; onPress: () => void }) {
  const { icon, color, title } = getIconStatus(form.status, kind)
  const creator = useColleague(form.createdBy)
  return (
    <TicketCard code={form.code} title={form.formName} onPress={onPress}>
      <View style={styles.state}>
        <StateIcon name={icon} size={20} />
        <Text preset="App/Body/14 - Semi Bold" color={color} text={title} />
      </View>
      <Facts>
        <Fact isHalf label="Người yêu cầu" text={creator?.fullName} lines={2} />
        <Fact isHalf label="Ngày tạo" text={formatDate(form.createdAt, 'DD/MM/YYYY HH:mm')} lines={2} />
      </Facts>
    </TicketCard>
  )
}

const styles = StyleSheet.create({ state: { ...commonStyle.rowCenter, gap: 8 } })
