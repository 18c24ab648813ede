/*
 * Seeds, sums up and changes the ratings that learners give to subjects and lecturers. A
 * lecturer's rating stores the id of a teaching, not of a person, and lecturerOf finds the person
 * through the classes. The handlers and ratingsOfSubject share one collection, so a change shows
 * in the next summary. Checks come before writes: adding needs a turn in the subject and no
 * earlier rating, while updating and removing need ownership.
 */
import { ERatingType } from '../../../src/services/ic/learning/codes.ts'
import {
  type LndRating,
  type LndRatingSummary,
  type NewRating,
  ratingOperations as operations,
  ratingStringToValue,
} from '../../../src/services/ic/learning/rating.ts'
import { collection, newId } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { An, learnerOf, person } from './cast.ts'
import { classes } from './classSeeds.ts'
import { currentTurn, turns, turnsOf } from './turnSeeds.ts'
import { found, subjectTitle } from './views.ts'

const opinions: [stars: number, ofSubject: string, ofLecturer: string][] = [
  [5, 'Ví dụ sát với công việc ở cửa hàng, học xong dùng được ngay.', 'Giảng dễ hiểu, trả lời từng câu hỏi rất kỹ.'],
  [4, 'Bài ngắn gọn, tranh thủ học giữa ca được.', 'Nhiệt tình, cho thực hành nhiều.'],
  [5, '', 'Lớp học vui, ai cũng được nói.'],
  [3, 'Nên có thêm tình huống cho giờ cao điểm.', 'Phần cuối giảng hơi nhanh.'],
  [4, 'Câu hỏi thi vừa sức.', ''],
]

/** An has rated one subject and no lecturer, so she is still asked about the others. */
const ratings = collection<LndRating>(() =>
  turns
    .all()
    .filter(turn => turn.learningResult && (turn.createByStudentId !== person(An).zeniId || turn.subjectId === 'fire'))
    .flatMap(({ id, subjectId, lecturerBySubjectId, createByStudentId: createdBy, completeDate }, index) => {
      // The index counts the turns left after the filter and wraps around the five opinions, so
      // index 7 takes the third.
      const [rating, ofSubject, ofLecturer] = opinions[index % opinions.length]!
      // Hides the ratings of turns 3, 7, 11 and so on, but none of An's.
      const isHidden = index % 4 === 3 && createdBy !== person(An).zeniId
      const common = { subjectId, rating, isHidden, createdBy, createdAt: completeDate }
      const lecturer = {
        id: `${id}-lecturer`,
        type: ERatingType.lecturer,
        lecturerBySubjectId,
        description: ofLecturer,
      }
      // Both ratings of a turn share their stars and their hidden state. The lecturer's exists
      // only when the turn names a teaching, which is how self-study turns are left out.
      return [
        { ...common, id: `${id}-subject`, type: ERatingType.subject, description: ofSubject },
        ...(lecturerBySubjectId ? [{ ...common, ...lecturer }] : []),
      ]
    }),
)

const teachings = () => classes.all().flatMap(classroom => classroom.teachings)
const lecturerOf = (teachingId: unknown) => teachings().find(({ id }) => id === teachingId)?.lecturerId

export const ratingsOfSubject = (subjectId: unknown) =>
  ratings.all().filter(one => one.type === ERatingType.subject && one.subjectId === subjectId)
/**
 * Gathers by person across all teachings, so ratings from different subjects and classes count
 * together.
 */
const ratingsOfLecturer = (zeniId: unknown) =>
  ratings.all().filter(one => one.type === ERatingType.lecturer && lecturerOf(one.lecturerBySubjectId) === zeniId)

/**
 * Leaving out the last argument matches only ratings without a teaching, that is, those of the
 * subject itself.
 */
const hasRated = (me: Person, subjectId: string, lecturerBySubjectId?: string) =>
  ratings
    .all()
    .some(
      one =>
        one.createdBy === me.zeniId && one.subjectId === subjectId && one.lecturerBySubjectId === lecturerBySubjectId,
    )

answer(operations.getSubjectRating)(({ subjectId, lecturerBySubjectId, IsMe }, me) => {
  // A subjectId takes precedence. Without one, IsMe picks the caller's own ratings as a lecturer,
  // and otherwise the teaching leads to its lecturer.
  const all = subjectId
    ? ratingsOfSubject(subjectId)
    : ratingsOfLecturer(IsMe ? me.zeniId : lecturerOf(lecturerBySubjectId))
  const rating: LndRatingSummary = { totalRating: all.length }
  // The position in ratingStringToValue stands for the stars: its first label counts the ratings
  // of 1, its second those of 2.
  for (const [index, { label }] of ratingStringToValue.entries()) {
    rating[label] = all.filter(one => one.rating === index + 1).length
  }
  // Hidden ratings still count in the totals and keep their text; they lose just their author. The
  // author's own id remains for the author, who can then recognise the rating.
  const ratingComments = all.map((one): LndRating => {
    const { id, name } = subjectTitle(one.subjectId)
    return {
      ...one,
      subject: { id, name },
      createByInfo: one.isHidden ? undefined : learnerOf(one.createdBy),
      createdBy: one.isHidden && one.createdBy !== me.zeniId ? undefined : one.createdBy,
    }
  })
  return { data: { rating, ratingComments } }
})

answer(operations.checkRating)(({ subjectId, classroomId, lecturerid, lecturerId }, me) => {
  // Both spellings of the parameter are accepted, and the first one wins when both are given.
  const named = lecturerid ?? lecturerId
  const teaching = classes.find(classroomId)?.teachings.find(one => one.subjectId === subjectId)
  // A subject that somebody else taught gives no reason to rate this lecturer.
  const isTheirs = !named || [teaching?.id, String(teaching?.lecturerId)].includes(named)
  const learningResult = isTheirs ? currentTurn(me.zeniId, subjectId)?.learningResult : 0
  // The lecturer may be named by teaching id or by person, but ratings store the teaching id, so
  // that is what is looked up. With no lecturer named, the last argument is undefined and the
  // subject's own rating is checked.
  return { data: { result: isTheirs && hasRated(me, subjectId, named && teaching?.id), learningResult } }
})

function checkStars(rating: number) {
  // includes compares strictly, so 4.5 is refused, and so is the text "5".
  if (![1, 2, 3, 4, 5].includes(rating)) throw new Refusal('Vui lòng chọn từ 1 đến 5 sao.')
}

/** All or none. */
function add(given: NewRating[], me: Person) {
  for (const { type, subjectId, lecturerBySubjectId, rating } of given) {
    checkStars(rating)
    const own = turnsOf(me.zeniId).filter(turn => turn.subjectId === subjectId)
    // Any turn in the subject is enough to rate the subject. Rating a lecturer needs a turn under
    // that very teaching.
    if (!own.some(turn => type === ERatingType.subject || turn.lecturerBySubjectId === lecturerBySubjectId)) {
      throw new Refusal('Bạn cần tham gia môn học trước khi đánh giá.')
    }
    if (hasRated(me, subjectId, lecturerBySubjectId)) throw new Refusal('Bạn đã đánh giá rồi.')
  }
  // Stays apart from the checking loop, so a refusal of the second rating leaves the first one
  // unstored.
  for (const one of given) ratings.add({ ...one, id: `rating-${newId()}`, createdBy: me.zeniId, createdAt: now() })
  return { data: true }
}

function mustOwn(id: string, me: Person) {
  if (found(ratings.find(id)).createdBy !== me.zeniId) throw new Refusal('Đây không phải đánh giá của bạn.')
}

answer(operations.addRating)(({ $body }, me) => add([$body], me))
// flat lets each part be a single rating, a list or absent: one subject rating with two lecturer
// ratings becomes a list of three.
answer(operations.addRatingMultiple)(({ $body }, me) => add([$body.subject ?? [], $body.lecturer ?? []].flat(), me))

answer(operations.updateRating)(({ $body: { id, rating, description } }, me) => {
  mustOwn(id, me)
  checkStars(rating)
  // Just the stars and the text can change; what the rating is about and who gave it stay fixed.
  ratings.change(id, { rating, description, updatedAt: now() })
  return { data: true }
})

answer(operations.removeRating)(({ id }, me) => {
  mustOwn(id, me)
  ratings.remove(id)
  return { data: true }
})
