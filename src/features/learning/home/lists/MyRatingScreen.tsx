import { StyleSheet, View } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { RowList } from '@/kit/lists/RowList'
import { EndSpace } from '@/kit/page/EndSpace'
import { LoadView } from '@/kit/states/LoadView'
import { colors } from '@/kit/tokens'
import type { RatingList } from '@/services/ic/learning/rating'
import { EmptyRating } from '../../ratings/EmptyRating'
import { ItemRating } from '../../ratings/ItemRating'
import { RatingChart } from '../../ratings/RatingChart'

/** What learners have said about the signed-in lecturer. */
export default function MyRatingScreen({ ratings }: { ratings: Load<RatingList> }) {
  return (
    <View style={styles.page}>
      <LoadView load={ratings}>
        {({ rating, ratingComments }) => (
          <RowList
            header={<RatingChart data={rating} style={styles.chart} />}
            rows={ratingComments ?? []}
            keyOf={({ id }) => id}
            renderRow={item => <ItemRating item={item} lecturerType />}
            footer={
              ratingComments?.length ? (
                <View style={styles.end}>
                  <EndSpace />
                </View>
              ) : (
                <EmptyRating text="Chưa có đánh giá nào." />
              )
            }
            isRefreshing={ratings.isLoading}
            onRefresh={ratings.reload}
          />
        )}
      </LoadView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.baseWhite },
  chart: { marginHorizontal: 15, marginTop: 15, marginBottom: 30 },
  end: { paddingTop: 30 },
})
