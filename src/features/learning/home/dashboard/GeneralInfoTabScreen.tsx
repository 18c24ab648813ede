/*
 * Loads and draws the dashboard for one role. The role picks the loader, whose answer goes two
 * ways: the figures or the progress into the list's header, and the entries through `sectionsOf`
 * into its rows. Pulling the list, the retry action and the `dashboard` reload signal all run the
 * same `load.reload`.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { RowList } from '@/kit/lists/RowList'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { LoadView } from '@/kit/states/LoadView'
import { useInsets } from '@/kit/useInsets'
import { ERoleString, type LearningRole } from '@/services/ic/learning/codes'
import { useReload } from '../../common/reload'
import { CountingPanel } from './CountingPanel'
import { loadForLearner, loadForLecturer } from './loadDashboard'
import { ProgressCard } from './ProgressCard'
import { sectionsOf } from './sections'

/** The dashboard of a learner or a lecturer. */
export function GeneralInfoTabScreen({ role }: { role: LearningRole }) {
  const insets = useInsets()
  const isLecturer = role === ERoleString.lecturer
  // Both loaders answer with the same `Dashboard` shape, so the code below needs no second path.
  // The role is a dependency because a change of it means another loader.
  const load = useLoad(isLecturer ? loadForLecturer : loadForLearner, [role])
  useReload('dashboard', load.reload)
  // Rows hold ready-made elements, so they are built again when the value or the role changes and
  // not at each render. Before the first answer there are none.
  const sections = useMemo(() => (load.value ? sectionsOf(load.value, role) : []), [load.value, role])
  return (
    <LoadView load={load}>
      {({ isPartial, lecturerCounts = [], learningProgress = {} }) => (
        <RowList
          header={
            <View style={styles.top}>
              {isPartial && !load.failure && (
                <SectionMessage
                  leftIcon="alert_triangle"
                  info="Chưa tải được một số mục."
                  actions={[{ text: 'Thử lại', size: '32', onPress: load.reload }]}
                  containerStyle={styles.warning}
                />
              )}
              {isLecturer ? <CountingPanel counts={lecturerCounts} /> : <ProgressCard progress={learningProgress} />}
            </View>
          }
          rows={sections}
          keyOf={({ id }) => id}
          renderRow={({ view }) => view}
          firstCount={2}
          footer={<View style={{ height: Math.max(12, insets.bottom) }} />}
          isRefreshing={load.isLoading}
          onRefresh={load.reload}
        />
      )}
    </LoadView>
  )
}

/**
 * The header keeps its own side padding, since the sections below bring theirs.
 */
const styles = StyleSheet.create({
  top: { gap: 12, padding: 15, paddingBottom: 8 },
  warning: { alignSelf: 'center' },
})
