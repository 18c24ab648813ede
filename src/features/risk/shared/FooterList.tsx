import { type ReactNode, use, useRef, useState } from 'react'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { colors, commonStyle } from '@/kit/tokens'
import { numberItemOfPage } from '@/services/tasks/risk/codes'
import { ShowTop } from './TabBody'

type FooterListProps = { totalPage: number; page: number; handleSetPage: (page: number) => void }

/** Turns the pages of rows that have all come already. `page` counts from 0. */
export const FooterList = ({ totalPage, page, handleSetPage }: FooterListProps) =>
  totalPage > 1 ? (
    <View style={styles.footer}>
      <View>
        {page > 0 && (
          <Button
            text="Trang trước"
            size="32"
            hierarchy="secondary-color"
            LeftAccessory={() => <Icon name="chevron_left" size={16} color={colors.blue} />}
            onPress={() => handleSetPage(page - 1)}
            style={styles.button}
          />
        )}
      </View>
      {page < totalPage - 1 && (
        <Button
          text="Trang kế"
          size="32"
          hierarchy="secondary-color"
          RightAccessory={() => <Icon name="chevron_right" size={16} color={colors.blue} />}
          onPress={() => handleSetPage(page + 1)}
          style={styles.button}
        />
      )}
    </View>
  ) : null

/** Some rows at a time: `<OrderPages rows={orders}>{(order, isLast) => <CollapseTable … />}</OrderPages>`. */
export function OrderPages<Row>({
  rows,
  children,
}: {
  rows: Row[]
  children: (row: Row, isLast: boolean) => ReactNode
}) {
  const top = useRef<ViewInstance>(null)
  const showTop = use(ShowTop)
  const [page, setPage] = useState(0)
  const totalPage = Math.ceil(rows.length / numberItemOfPage)
  // After a reload there may be fewer.
  const shown = Math.min(page, Math.max(totalPage - 1, 0))
  const turn = (to: number) => {
    setPage(to)
    showTop(top.current)
  }
  const onPage = rows.slice(numberItemOfPage * shown, numberItemOfPage * (shown + 1))
  return (
    <>
      <View ref={top} style={styles.top} />
      {onPage.map((row, place) => children(row, place === onPage.length - 1))}
      <FooterList totalPage={totalPage} page={shown} handleSetPage={turn} />
    </>
  )
}

const styles = StyleSheet.create({
  // Takes no room among the rows.
  top: { position: 'absolute' },
  footer: { ...commonStyle.flexRowCenterBetween, paddingTop: 12 },
  button: { minWidth: 120 },
})
