/*
 * Joins the six learning parts into one feature, adds the menu entries of the `lnd` group, and
 * registers `placeOf` as the handler for links under 24. A link's path and query go into
 * `placeOf`, which gives back a route with its parameters. A path it doesn't recognise still gets
 * a place, the overview.
 */
import { feature, type ItemLink, type Place } from '@/navigation/routes'
import { learningClasses } from './classes/feature'
import { learningExam } from './exam/feature'
import { learningHome } from './home/feature'
import { learningManager } from './manager/feature'
import { learningPlayer } from './player/feature'
import { learningSubject } from './subject/feature'

function placeOf({ path, query }: ItemLink): Place {
  // The pattern isn't anchored, so `lnd/` may stand anywhere in the path. `lnd/class/12-a` gives
  // kind `class` and id `12-a`; without a match both are undefined and the last return applies.
  const [, kind, id] = /lnd\/(\w+)(?:\/([\w-]+))?/.exec(path) ?? []
  const isThread = query.get('tab') === 'discussion'
  // The two discussion cases come before the plain ones, which test less and would otherwise take
  // these links too.
  if (kind === 'class' && id && isThread) return { route: 'ClassDiscussionScreen', params: { class_detail: { id } } }
  if (kind === 'subject' && id && isThread) return { route: 'SubjectQuestionAndAnswer', params: { data: { id } } }
  if (kind === 'class' && id) return { route: 'ClassDetailScreen', params: { class_id: id } }
  if (kind === 'subject' && id) return { route: 'SubjectDetailScreen', params: { subject_id: id } }
  if (kind === 'turn' && id) return { route: 'SubjectDetailScreen', params: { learning_turn_id: id } }
  // Exams need no id, whereas `lnd/class` without one falls through to the overview.
  if (kind === 'exams') return { route: 'MyExamLists', params: { title: 'Kỳ thi của tôi' } }
  return { route: 'OverviewScreen' }
}

/** Subjects, lessons, exams and classes. */
export const learning = feature({
  parts: [learningHome, learningManager, learningSubject, learningPlayer, learningExam, learningClasses],
  menu: [
    { group: 'lnd', key: 'lnd_student', title: 'Tổng quan', icon: 'Icons.graduation_hat', route: 'OverviewScreen' },
    {
      group: 'lnd',
      key: 'lnd_lecturer',
      title: 'Tổng quan của giảng viên',
      icon: 'Icons.presentation_chart',
      route: 'OverviewScreen',
    },
    {
      group: 'lnd',
      key: 'lnd_subjects',
      title: 'Môn học của tôi',
      icon: 'Icons.book_open',
      route: 'TabLearningSubject',
      params: { tabInit: 0 },
    },
    {
      group: 'lnd',
      key: 'lnd_manager',
      title: 'Quản lý trực tiếp',
      icon: 'Icons.users_check',
      route: 'ManagerDirectly',
      needs: 'supervisorHasPermission',
    },
  ],
  links: { 24: placeOf },
})
