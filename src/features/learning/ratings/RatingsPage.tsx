import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { lazily } from '@/core/load/lazily'
import { failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import type { Load } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { RowList } from '@/kit/lists/RowList'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { VelmoraIc } from '@/services/ic'
import { ERatingType } from '@/services/ic/learning/codes'
import type { LndRating, RatingList } from '@/services/ic/learning/rating'
import { useAppState } from '@/store'
import { askReload } from '../common/reload'
import { ratingLabels } from '../common/tables'
import { EmptyRating } from './EmptyRating'
import { ItemRating } from './ItemRating'
import { RatingChart } from './RatingChart'
import { RatingView } from './RatingView'
import { noDraft, type Rated } from './ratingRules'

const ModalRating = lazily(() => import('./ModalRating'))
const OwnRatingSheets = lazily(() => import('./OwnRatingSheets'))

type RatingsPageProps = {
  title: string
  kind: Rated
  /** Of the subject or the lecturer. */
  name: string
  /** What a new rating is about. */
  about: { subjectId: string; lecturerBySubjectId?: string }
  load: Load<RatingList>
  /** Over the stars that begin a new rating; without it there are none. */
  question?: ReactNode
  /** Over the chart. */
  children?: ReactNode
}

const textsOf = (kind: Rated, name: string) =>
  kind === 'subject'
    ? {
        what: 'môn học',
        added: 'Đánh giá môn học thành công.',
        changed: `Cập nhật đánh giá môn học ${name} thành công.`,
        notSaved: failureTexts.usual,
        empty: 'Chưa có đánh giá cho môn học này.',
      }
    : {
        what: 'giảng viên',
        added: 'Đánh giá giảng viên thành công.',
        changed: 'Cập nhật đánh giá giảng viên thành công.',
      }

/** The ratings of a subject or a lecturer, where people add, change and delete their own. */
export function RatingsPage({ title, kind, name, about, load, question, children }: RatingsPageProps) {
  const me = useAppState(state => state.app.colleague?.zeniId)
  const [step, setStep] = useState<'actions' | 'confirm' | 'rate'>()
  const [selected, setSelected] = useState<LndRating>()
  const [draft, setDraft] = useState(noDraft)
  const [hasOpened, setHasOpened] = useState(false)
  // These two hold also where the list can't be loaded again.
  const [isAdded, setIsAdded] = useState(false)
  const [removed, setRemoved] = useState<string[]>([])

  const texts = textsOf(kind, name)
  const isLecturer = kind === 'lecturer'
  const all = load.value?.ratingComments?.filter(({ id }) => !removed.includes(id)) ?? []
  const own = all.filter(({ createdBy }) => isSameId(createdBy, me)).slice(0, isLecturer ? undefined : 1)
  const others = all.filter(one => !own.includes(one))
  // Who takes a subject in a second class with the same lecturer rates them there anew.
  const ownHere = own.find(one => !isLecturer || one.lecturerBySubjectId === about.lecturerBySubjectId)
  const isRated = isAdded || !!ownHere

  const close = () => {
    setStep(undefined)
    setDraft(noDraft)
  }
  const rate = (rating: number, earlier?: LndRating) => {
    setSelected(earlier)
    const opinion = { rating: rating || 1, description: earlier?.description ?? '' }
    setDraft({ ...noDraft, [kind]: opinion, isHidden: !!earlier?.isHidden })
    setHasOpened(true)
    setStep('rate')
  }
  const select = (rating: LndRating) => {
    setSelected(rating)
    setStep('actions')
  }
  const onSaved = () => askReload('subjectDetail')
  const save = useAction(
    (earlier: LndRating | undefined) =>
      earlier
        ? VelmoraIc.updateRating({ ...(isLecturer ? { id: earlier.id } : earlier), ...draft[kind] })
        : VelmoraIc.addRating({ type: ERatingType[kind], ...about, ...draft[kind], isHidden: draft.isHidden }),
    {
      failure: texts.notSaved,
      onSaved,
      onRefusedOrLost: load.reload,
      onDone: (_, earlier) => {
        close()
        ToastShow('success', earlier ? texts.changed : texts.added)
        if (!earlier) setIsAdded(true)
        load.reload()
      },
    },
  )
  const remove = useAction(({ id }: LndRating) => VelmoraIc.removeRating(id), {
    failure: failureTexts.usual,
    onSaved,
    onRefused: load.reload,
    onLost() {
      close()
      setIsAdded(false)
      load.reload()
    },
    onDone: (_, { id }) => {
      ToastShow('success', `Xóa đánh giá ${texts.what} ${name} thành công`)
      setRemoved([...removed, id])
      setIsAdded(false)
      load.reload()
    },
  })

  const header = (
    <View>
      {children}
      <RatingChart data={load.value?.rating} style={styles.chart} />
      {!!question && !isRated && (
        <View style={styles.question}>
          <Text style={styles.centred}>{question}</Text>
          <RatingView rating={selected ? 0 : draft[kind].rating} ratingLabels={ratingLabels} setRating={rate} />
        </View>
      )}
      {own.length > 0 && <Heading text="Đánh giá của tôi" />}
      {own.map(item => (
        <View key={item.id}>
          <ItemRating item={item} lecturerType={isLecturer} enableTouch onLongPress={select} />
          <Button
            text="Sửa hoặc xoá"
            hierarchy="secondary-gray"
            size="32"
            onPress={() => select(item)}
            style={styles.own}
          />
        </View>
      ))}
      {others.length > 0 && <Heading text="Các đánh giá khác" />}
    </View>
  )
  return (
    <Screen title={title} isWhite>
      <LoadView load={load}>
        {() => (
          <RowList
            rows={others}
            keyOf={({ id }) => id}
            firstCount={6}
            renderRow={item => <ItemRating item={item} lecturerType={isLecturer} />}
            header={header}
            footer={
              all.length ? (
                <View style={styles.end}>
                  <EndSpace />
                </View>
              ) : (
                <EmptyRating text={texts.empty} />
              )
            }
            isRefreshing={load.isLoading}
            onRefresh={load.reload}
          />
        )}
      </LoadView>
      {selected && (
        <OwnRatingSheets
          step={step}
          onStep={setStep}
          what={texts.what}
          name={name}
          onEdit={() => rate(selected.rating, selected)}
          onRemove={() => remove(selected)}
        />
      )}
      {hasOpened && (
        <ModalRating
          isOpen={step === 'rate'}
          onClose={close}
          parts={[kind]}
          names={{ [kind]: name }}
          draft={draft}
          onChange={setDraft}
          isChange={!!selected}
          isBusy={save.isBusy}
          // One that arrived although its answer got lost, or was given elsewhere meanwhile, is changed.
          onSend={() => save(selected ?? ownHere)}
        />
      )}
    </Screen>
  )
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" aria-level={2} preset="App/Heading/H3" style={styles.heading} text={text} />
)

const styles = StyleSheet.create({
  chart: { padding: 16 },
  question: {
    gap: 8,
    marginHorizontal: 16,
    padding: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.gray10,
  },
  centred: { textAlign: 'center' },
  heading: { marginTop: 20, marginHorizontal: 16 },
  own: { alignSelf: 'flex-start', marginLeft: 68 },
  end: { paddingTop: 32 },
})
