import { Image, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Row } from '@/kit/lists/Row'
import { imageApp } from '@/kit/pictures/imageApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ReportOverview } from '@/services/tasks/servicePoints/report'
import type { CheckListFilter } from '../shared/filters'
import { RowCard } from './RowCard'
import { LIST_INFO_REPORT, scoreOf } from './reportRules'

type OverviewProps = {
  listOverView: ReportOverview[]
  /** The check-lists behind the figures. */
  toList: CheckListFilter
}

/** The average of all scored check-lists, and of each way in which they came about. */
export function Overview({ listOverView, toList }: OverviewProps) {
  const { total, average } = scoreOf(listOverView)
  return (
    <>
      <View style={styles.panel}>
        <Image aria-hidden source={imageApp.backgroundReport} resizeMode="cover" style={styles.picture} />
        <View style={styles.average}>
          <View style={styles.wide}>
            <Text color={colors.baseWhite} text="Điểm trung bình" />
            <Text color={colors.baseWhite} style={styles.figure} text={String(average)} />
          </View>
          {Svg_v2.cube()}
        </View>
        <Pressable onPress={() => open('ListCheckPoint', { dataSubmid: toList })} style={styles.strip}>
          <Text color={colors.baseWhite} style={styles.wide} text={`${total} phiếu đã chấm`} />
          {Svg_v2.icon_angle_right({ color: colors.baseWhite })}
        </Pressable>
      </View>
      <RowCard>
        {LIST_INFO_REPORT.map(({ icon, title, keyValue }, index) => {
          const own = scoreOf(listOverView.filter(({ _id }) => _id?.assignerType === keyValue))
          return (
            <Row
              key={keyValue}
              left={Svg_v2[icon]()}
              title={title}
              text={`${own.total} phiếu đã chấm`}
              isLast={index === LIST_INFO_REPORT.length - 1}
            >
              <Text preset="App/Heading/H2" style={commonStyle.evenDigits} text={String(own.average)} />
            </Row>
          )
        })}
      </RowCard>
    </>
  )
}

const styles = StyleSheet.create({
  panel: {
    marginHorizontal: 16,
    marginBottom: 12,
    borderRadius: borderRadius.card,
    backgroundColor: '#275FBC',
    overflow: 'hidden',
  },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  average: { flexDirection: 'row', padding: 16 },
  wide: { flex: 1 },
  figure: { fontSize: 40, fontWeight: '600', ...commonStyle.evenDigits },
  strip: { ...commonStyle.rowCenter, minHeight: 44, paddingHorizontal: 16, backgroundColor: '#10182933' },
})
