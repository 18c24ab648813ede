/*
 * Asks for a name, and for a link also an address, then creates or renames the entry and closes.
 * The route's typeModal picks the texts and the request. The button runs clickButton, which checks
 * the fields and starts save; send then makes the request, and the handlers of save refresh the
 * folder and the recent entries. Closing takes two steps: isOpen turns false first, and the route
 * is left from onClosed.
 */
import { useRef, useState } from 'react'
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native'
import { dataIfAny, dataOf, failureText, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { onBehalfOf, useScreenKey } from '@/core/load/underway'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { webAddress } from '@/core/text/webAddress'
import { Button } from '@/kit/buttons/Button'
import { TextFields } from '@/kit/fields/TextFields'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { getTypeDocUrl } from '@/services/ic/documentKinds'
import { type DocumentItem, mainFolder } from '@/services/ic/documents'
import { folderOf, sayChanged } from './library/changes'
import { updateRecents } from './library/recent'
import { contentOf } from './library/useFolder'
import { EModalScreen, modeTexts, splitName } from './modes'

/**
 * Limits the name in its field, and the address in clickButton, where it is refused rather than
 * cut.
 */
const longest = 255

/** Creates a folder or a link, or renames something. */
export default function ModalScreenDocument({ route: { params } }: ScreenProps<'ModalScreenDocument'>) {
  const { typeModal, item, parentId = mainFolder } = params
  const texts = modeTexts[typeModal]
  // The field holds the name without its ending, so renaming can't drop the ending by accident.
  const [stem, ending] = item ? splitName(item) : ['', '']
  const screen = useScreenKey()
  const [isOpen, setIsOpen] = useState(true)
  const [name, setName] = useState(stem)
  const [path, setPath] = useState('')
  const nameField = useRef<TextInputInstance>(null)
  const linkField = useRef<TextInputInstance>(null)

  const isLink = typeModal === EModalScreen.createLink
  const isNew = isLink || typeModal === EModalScreen.createFolder
  // Many type the ending too.
  const typed = name.trim()
  // With the ending ".pdf", "Plan" becomes "Plan.pdf" and "Plan.PDF" stays as typed. Without an
  // ending the trimmed name is used as it is.
  const newName = ending && typed.toLowerCase().endsWith(ending.toLowerCase()) ? typed : typed + ending

  /** What has gone to another folder is renamed all the same. */
  const known = useRef(item)
  // Looks for the entry in the folder it was last known in and keeps what it finds for the next
  // attempt. If it is no longer there, the old state stands in, so the rename goes on.
  async function readAgain(before: DocumentItem) {
    const siblings = dataOf(await contentOf(folderOf(before)))
    known.current = siblings.find(({ id }) => id === before.id) ?? before
    return { data: known.current }
  }
  const send = async () => {
    // The services get null for the main folder, not the id that stands for it here.
    const parent = parentId === mainFolder ? null : parentId
    // The assertion relies on clickButton, which doesn't start save while the address can't be
    // read.
    if (isLink) return VelmoraIc.createLink({ name: newName, parentId: parent, path: webAddress(path)! })
    if (isNew) return VelmoraIc.createFolder({ name: newName, parentId: parent })
    if (!item || !known.current) throw new ServiceFailure('Lỗi hệ thống. Vui lòng thử lại sau!')
    // The name is what gets compared between the entry as last known and as read now. This is
    // awaited before the rename, so if it throws, no rename is sent. The ref may hold the newer
    // entry by then, and a second try starts from that.
    await stillAs(known.current, readAgain(known.current), one => [one.name])
    return VelmoraIc.changeNameDocument(newName, item.id, getTypeDocUrl(item.type))
  }
  // A rename touches the folder the item lies in, a new entry the one it is created in.
  const showFolder = () => sayChanged([item ? folderOf(item) : parentId])
  const save = useAction(send, {
    success: texts.done,
    onRefused: showFolder,
    // The folder is announced as changed and the entry read anew, so another attempt compares with
    // its present name. A new folder or link has no entry to read.
    onLost() {
      showFolder()
      if (known.current) dataIfAny(readAgain(known.current))
    },
    // The sheet stays open with what was typed, and the name is ready to be edited.
    onFailed: caught => {
      nameField.current?.focus()
      ToastShow('error', failureText(caught))
    },
    // The list of recent entries keeps its own names, so it is told of the new one. A created
    // entry has no item here and skips this.
    onSaved: () => {
      if (item) updateRecents([item.id], { name: newName })
      showFolder()
    },
    onDone: () => {
      Keyboard.dismiss()
      setIsOpen(false)
    },
  })
  // Checks run in order and stop at the first refusal: name, form of the address, then its length.
  const clickButton = () => {
    const refuse = (field: typeof nameField, text: string) => {
      field.current?.focus()
      ToastShow('error', text)
    }
    // The length is measured on this result and not on the typed text, because this is what gets
    // sent.
    const address = webAddress(path)
    if (!name.trim()) refuse(nameField, `Vui lòng nhập ${texts.label.toLowerCase()}.`)
    else if (isLink && !address) refuse(linkField, 'Đường dẫn không đúng định dạng url. Vui lòng nhập lại.')
    // A field that cuts what is pasted would store an address that leads elsewhere.
    else if (isLink && address!.length > longest) refuse(linkField, `Đường dẫn dài hơn ${longest} ký tự.`)
    else save()
  }

  return (
    <Sheet
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      onClosed={() => onBehalfOf(screen, finish)}
      title={texts.title}
      style={{ backgroundColor: colors.background.secondary }}
    >
      <AskBeforeClosing when={name !== stem || !!path} />
      <View style={styles.fields}>
        <TextFields
          ref={nameField}
          position={isLink ? 'first' : 'single'}
          placeholder={texts.label}
          isRequired={isLink}
          value={name}
          onChangeText={setName}
          maxLength={longest}
          autoFocus
          // The keyboard stays for the next field.
          submitBehavior={isLink ? 'submit' : undefined}
          onSubmitEditing={isLink ? () => linkField.current?.focus() : clickButton}
        />
        {isLink && (
          <TextFields
            ref={linkField}
            position="last"
            placeholder="Đường dẫn"
            isRequired
            value={path}
            onChangeText={setPath}
            inputMode="url"
            autoCapitalize="none"
            autoCorrect={false}
            onSubmitEditing={clickButton}
          />
        )}
      </View>
      <SheetFooter>
        <Button text={texts.confirm} onPress={clickButton} isLoading={save.isBusy} />
      </SheetFooter>
    </Sheet>
  )
}

const styles = StyleSheet.create({ fields: { padding: 16 } })
