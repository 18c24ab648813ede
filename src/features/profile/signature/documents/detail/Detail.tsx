/*
 * Shows one document with its pages, tags and state, and lets the person sign, reject, cancel,
 * remind or download it. `Detail` loads it by id and hands it to `OpenDocument`, which works out
 * whether the person acts as sender or signer and picks the buttons to match. Signing happens in
 * place: `useSigning` supplies the page and the marks, and while it is under way the bar, the back
 * button and the footer change. The other actions, and the final sending of a signature, go
 * through `useDocumentActions`. A reload signal from the store reads the document again.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { type Load, useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Tag } from '@/kit/labels/Tag'
import { PdfView } from '@/kit/media/PdfView'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { useAskFirst } from '@/kit/page/useBeforeLeaving'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { E_SignatureGenerateStatus as Status } from '@/services/hr/eSignatureCodes'
import type { SignatureDocument, SignatureTag } from '@/services/hr/signatureDocument'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { KeyTab } from '../feature'
import { actionLooks, mappingDataColorTag } from '../looks'
import { isSignatureKnown, useOwnSignature } from '../own/useOwnSignature'
import { canBeShown, turnOf } from '../rules'
import { useDocumentActions } from '../useDocumentActions'
import { waitingPaper } from '../waitingPaper'
import { MoreMenu, openComments } from './MoreMenu'
import { StatusTag } from './StatusTag'
import { useSigning } from './useSigning'
import { ViewSignMore } from './ViewSignMore'

/**
 * Puts the signing configuration into the store. An answer without one leaves the store as it was;
 * a rejected request shows the toast. The function returns nothing on purpose of `useEffect`,
 * which would take a returned promise for a clean-up.
 */
function getDataConfig() {
  VelmoraHr.getUsingAgreeSignature().then(
    answer => answer && !answer.error && answer.data?.config && boundActions.signature.setConfig(answer.data.config),
    () => ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại'),
  )
}

export default function Detail({ route: { params } }: ScreenProps<'DetailSignatureStack'>) {
  const load = useLoad(() => VelmoraHr.getDetailSignature(params.id), [params.id])
  useSignal(actions.signature.setIsReloadList, load.reload)
  useEffect(getDataConfig, [])
  // A boolean and not the document itself, so that the effect below runs when the first value
  // arrives and doesn't open the comments again each time the document is reread.
  const isAsked = !!params.isCommented && !!load.value
  useEffect(() => {
    if (isAsked) openComments({ id: params.id })
  }, [isAsked])
  // `OpenDocument` is mounted only once there is a document, so its hooks and state can count on
  // having one. Until then `LoadView` covers waiting and failure, and its own content stays empty.
  return load.value ? (
    <OpenDocument document={load.value} load={load} keyTab={params.keyTab} />
  ) : (
    <Screen title="Tài liệu">
      <LoadView load={load} waiting={waitingPaper}>
        {() => null}
      </LoadView>
    </Screen>
  )
}

/**
 * Without a `keyTab`, the person's turn decides whether they act as sender or as signer.
 */
type OpenDocumentProps = { document: SignatureDocument; load: Load<SignatureDocument>; keyTab?: KeyTab }

/**
 * Gives back a component and not an element, because `LeftAccessory` is handed something to
 * render.
 */
const leftIcon = (name: IconName, color: string) => () => <Icon name={name} size={20} color={color} />

function OpenDocument({ document, load, keyTab }: OpenDocumentProps) {
  const { file } = document
  /** They hold until the document has been read again. */
  const [saved, setSaved] = useState<{ tags: SignatureTag[]; over: SignatureDocument }>()
  // The comparison is by identity. Tags saved over one document object are shown as long as that
  // object is current; a reread brings a new object, and its own tags take over. The menu gets the
  // same tags, so its picker starts from what is on the screen.
  const tags = saved?.over === document ? saved.tags : document.tags
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const signature = useOwnSignature()
  const turn = turnOf(document, zeniId)
  // Someone who came from the sent list acts there as the sender, so their own turn to sign is set
  // aside.
  const step = keyTab === 'sent' ? undefined : turn
  const signing = useSigning(document, step, signature.value?.own?.signature)
  const askFirst = useAskFirst()
  const work = useDocumentActions([document], signing.onCloseViewSign)
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  // The initialiser makes one value for the life of the component. Scrolling sets it directly, so
  // the line under the tags fades in without a render: an offset of 25 gives an opacity of 0.5,
  // and 50 gives 1.
  const [scrolled] = useState(() => new Animated.Value(0))
  // The updated file comes before the first one. `||` also passes over an empty address.
  const fileUrl = file?.fileUrlUpdate || file?.fileUrl || ''
  // Holds the address and not a flag, so when a reread brings another file, signing is disabled
  // again until that one has opened.
  const [openedUrl, setOpenedUrl] = useState<string>()
  /** Nobody signs pages that they can't see. */
  const isUnseen = canBeShown(document) && openedUrl !== fileUrl

  // Only the creator can cancel, and only while the document is being processed. The menu uses
  // this directly, so it offers cancelling even where the footer shows the signer's buttons.
  const canCancel = isSameId(document.createdBy, zeniId) && document.status === Status.Processing
  // For a creator whose turn it also is: from the sent list they get cancel and remind, from
  // another list or with no list they get reject and sign. With no list and no turn, they are the
  // sender.
  const isSender = canCancel && (keyTab ? keyTab === 'sent' : !turn)
  const refusal = isSender ? 'remove' : 'reject'
  // Loading counts as busy, so the footer's actions also wait while the document is being reread.
  const isBusy = work.isBusy || load.isLoading
  const beginSigning = () => {
    // Has to come first: a missing `own` means that there is no signature only once this check has
    // passed.
    if (!isSignatureKnown(signature)) return
    if (signature.value?.own) signing.begin()
    else
      ToastShow({
        type: 'error',
        message: 'Chưa có thông tin chữ ký.',
        visibilityTime: 5000,
        buttonRightTitle: 'Tạo chữ ký',
        onPressButtonRight: () => open('settingInfo'),
      })
  }

  // Someone who is neither the sender nor due to sign gets no footer buttons.
  const buttons = (isSender || step) && (
    <>
      <Button
        text={actionLooks[refusal].text}
        hierarchy="secondary-color"
        destructive
        LeftAccessory={leftIcon(actionLooks[refusal].icon, colors.red70)}
        disabled={isBusy}
        onPress={() => work.start(refusal, [document])}
      />
      {isSender ? (
        <Button
          text="Nhắc nhở"
          hierarchy="secondary-color"
          LeftAccessory={leftIcon('bell_ringing', colors.blue70)}
          isLoading={isBusy}
          onPress={() => work.start('remind', [document])}
        />
      ) : (
        <Button
          text="Ký ngay"
          LeftAccessory={leftIcon('pen_tool', isUnseen ? colors.labels.disabled : colors.baseWhite)}
          isLoading={isBusy || signature.isLoading}
          disabled={isUnseen}
          onPress={beginSigning}
        />
      )}
    </>
  )
  // While positions are shown, the back button closes the signing view and keeps the screen, after
  // asking first if marks have been signed.
  return (
    <Screen
      {...(signing.isShowPosition && { backIcon: 'x_close', onBack: () => askFirst(signing.onCloseViewSign) })}
      title={
        <>
          <Text
            role="heading"
            level={1}
            preset="App/Heading/H2"
            numberOfLines={1}
            style={styles.title}
            text={file?.fileName}
          />
          <StatusTag document={document} zeniId={zeniId} />
        </>
      }
      right={
        signing.isShowPosition ? (
          <BarButton
            icon="hand"
            color={colors.labels.negative}
            aria-label="Từ chối"
            onPress={() => work.start('reject', [document])}
          />
        ) : (
          <>
            <BarButton
              icon="info_circle"
              size={44}
              aria-label="Trình tự ký"
              onPress={() => open('detailInfo', { document })}
            />
            <BarButton icon="dots_horizontal" size={44} aria-label="Tuỳ chọn" onPress={() => setIsMenuOpen(true)} />
          </>
        )
      }
      tools={
        <>
          <View style={styles.tags}>
            {tags?.map(({ id, name, typeColor }) => (
              <Tag key={id} type="custom" text={name} color={mappingDataColorTag(typeColor)} textNumberOfline={1} />
            ))}
          </View>
          <Animated.View style={[styles.line, { opacity: Animated.divide(scrolled, 50) }]} />
        </>
      }
      footer={
        signing.isShowPosition ? (
          <ViewSignMore signing={signing} isBusy={work.isBusy} onFinish={() => work.start('sign', [document])} />
        ) : (
          buttons
        )
      }
    >
      {/* The pages look signed already. */}
      <AskBeforeLeaving
        when={signing.isShowPosition && signing.signedLength > 0}
        title="Chưa hoàn tất ký"
        text="Chữ ký của bạn chưa được gửi đi. Bạn có chắc chắn muốn thoát không?"
      />
      <LoadView load={load}>
        {() =>
          canBeShown(document) ? (
            <PdfView
              url={fileUrl}
              name={`${document.id}.pdf`}
              page={signing.page}
              marks={signing.marks}
              onPressMark={signing.signAt}
              onOpened={() => setOpenedUrl(fileUrl)}
              onScroll={offset => scrolled.setValue(offset)}
            />
          ) : (
            <StateView
              icon="file_question"
              title="Không xem trước được tệp này"
              text="Tải xuống để đọc bằng ứng dụng khác."
            >
              <Button text="Tải xuống" hierarchy="secondary-gray" onPress={() => work.start('download', [document])} />
            </StateView>
          )
        }
      </LoadView>
      <MoreMenu
        isOpen={isMenuOpen}
        onClose={() => setIsMenuOpen(false)}
        document={{ ...document, tags }}
        canCancel={canCancel}
        onOpenModal={action => work.start(action, [document])}
        onTagsSaved={chosen => {
          // Tied to the document on the screen, so the new tags show at once while the reread
          // below is still running; its result then replaces them.
          setSaved({ tags: chosen, over: document })
          // The history has a new entry.
          load.reload()
        }}
      />
      {work.sheet}
    </Screen>
  )
}

const styles = StyleSheet.create({
  title: { maxWidth: '100%', marginTop: 8 },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  line: { height: 1, backgroundColor: colors.gray30 },
})
