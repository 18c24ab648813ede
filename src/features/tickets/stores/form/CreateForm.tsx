import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { FormField } from '@/kit/fields/FormField'
import { Input } from '@/kit/fields/Input'
import { PickField } from '@/kit/fields/PickField'
import type { MediaItem } from '@/kit/media/mediaItem'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish, open } from '@/navigation/navigate'
import { boundActions } from '@/store'
import { type Answer, answerTo, isChoice } from '../shared/answers'
import { type Follower, type FormParams, INIT_PRIORITY_LISTS } from '../shared/records'
import { defaultHandler } from '../shared/ticketRights'
import { useActor } from '../shared/useActor'
import { FormPage } from './FormPage'
import { FieldPlaceholders, Item, positionAt } from './Item'
import { Pictures } from './Pictures'
import { createTask, getDefaultFollowers, loadFirst, type Try } from './requests'
import { FollowersRow, StoreRow } from './rows'
import { checkButton, validAnswers } from './submitCheck'
import { type FormVariant, storeTexts } from './variants'

export function CreateForm({ variant, params }: { variant: FormVariant; params: FormParams }) {
  const { profile } = variant
  const { routes, formFields: rules } = profile
  const me = useActor()
  const form = useLoad(() => loadFirst(variant, me, params), [])
  const { stores = [], fields = [], handlers = [], setting } = form.value ?? {}

  const [storeId, setStoreId] = useState<string>()
  const store = stores.length === 1 ? stores[0] : stores.find(({ id }) => id === storeId)
  const managers = useLoad(async () => ({ data: store ? await getDefaultFollowers(store) : [] }), [store])
  const [ownFollowers, setOwnFollowers] = useState<Follower[]>()
  const followers = ownFollowers ?? (store ? managers.value : [])
  const [name, setName] = useState('')
  const [given, setGiven] = useState<Answer[]>([])
  const answers = validAnswers(rules, fields, given)
  const [attachments, setAttachments] = useState<MediaItem[]>([])
  const [priority, setPriority] = useState<number | undefined>(INIT_PRIORITY_LISTS[0]?.value)
  const priorityOption = INIT_PRIORITY_LISTS.find(({ value }) => value === priority)

  /** The first try to send what the form says by now. */
  const first = useRef<{ text: string } & Try>(undefined)
  const create = useAction(createTask, {
    success: 'Đã tạo phiếu thành công',
    onSaved() {
      boundActions.mainTen.getMaintenReload(true)
      params.onCreated?.()
    },
    onLost(_profile, _ticket, _files, tried) {
      tried.isLost = true
      boundActions.mainTen.getMaintenReload(true)
    },
    onDone: finish,
  })
  const submit = () => {
    const lacksPicture = !!setting?.isRequiredPicture && !attachments.length
    const missing = checkButton(rules, fields, { store, name, answers, lacksPicture })
    if (missing || !store) return ToastShow('error', missing)
    const ticket = {
      name: name.trim(),
      additionalInfo: answers,
      ref_To_Entity_Id: store.id,
      idUser: me.zeniId,
      follower_Ids: followers?.map(({ zeniId }) => zeniId),
      ...(variant.hasPriority && { priority }),
    }
    const text = JSON.stringify([ticket, attachments.length])
    if (first.current?.text !== text) first.current = { text, since: Date.now() }
    create(profile, ticket, attachments, first.current)
  }

  const chooseStore = () =>
    open(routes.choice, {
      title: variant.storePickerTitle,
      list: stores,
      itemCheck: store,
      onChoose: ({ id }) => {
        setStoreId(id)
        if (id !== store?.id) setOwnFollowers(undefined)
      },
    })
  const chooseFollowers = () =>
    open(routes.followers, {
      title: 'Người theo dõi',
      listUserParams: followers ?? [],
      departmentId: me.mainPosition?.departmentId,
      onChoose: setOwnFollowers,
    })
  const choosePriority = () =>
    open(routes.choice, {
      title: 'Chọn độ ưu tiên',
      list: [...INIT_PRIORITY_LISTS],
      itemCheck: priorityOption,
      onChoose: ({ value }) => setPriority(Number(value)),
    })

  if (form.failure)
    return (
      <Screen title={variant.title} backIcon="x_close" isWhite>
        <StateView failure={form.failure} onRetry={form.reload} />
      </Screen>
    )

  const noStoreText = !form.value ? variant.loadingStoreText : stores.length ? storeTexts.choose : storeTexts.none
  const storeText = store ? (store.department_Name ?? '--') : noStoreText
  const handler = variant.showsDefaultHandler && store && defaultHandler(store, handlers, setting?.default_Assigner_Id)
  return (
    <FormPage
      title={variant.title}
      cancelQuestion={variant.cancelQuestion}
      hasEntries={!!(name || answers.length || attachments.length || ownFollowers)}
      button={{ text: 'Tạo phiếu', isLoading: create.isBusy, disabled: !form.value || !followers, onPress: submit }}
    >
      <StoreRow
        text={storeText}
        isGrey={variant.greyStoreTexts.includes(storeText)}
        handlerName={handler ? handler.user_Name : undefined}
        onPress={stores.length > 1 ? chooseStore : undefined}
      />
      <FormField label="Vấn đề gặp phải" isRequired>
        {!!setting?.reasonPlaceholder && (
          <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={setting.reasonPlaceholder} />
        )}
        <Input
          aria-label="Vấn đề gặp phải"
          multiline
          placeholder={variant.problemPlaceholder}
          value={name}
          onChangeText={setName}
          style={styles.problem}
        />
      </FormField>
      {!form.value && <FieldPlaceholders />}
      {fields.length > 0 && (
        <View>
          {fields.map((field, place) => (
            <Item
              key={field.id}
              variant={variant}
              item={field}
              position={positionAt(place, fields.length)}
              isRequired={field.is_Required}
              options={rules.options(fields, given, field)}
              value={answerTo(isChoice(field) ? answers : given, field.id)}
              onAnswer={option => setGiven(before => rules.answer(fields, before, field, option))}
            />
          ))}
        </View>
      )}
      <Pictures
        emptyText={variant.noPictureText}
        isRequired={setting?.isRequiredPicture}
        value={attachments}
        onChange={setAttachments}
      />
      <View>
        <FollowersRow
          position={variant.hasPriority ? 'first' : 'single'}
          followers={form.value && followers}
          onPress={chooseFollowers}
        />
        {variant.hasPriority && (
          <PickField position="last" label="Độ ưu tiên" text={priorityOption?.label} onPress={choosePriority} />
        )}
      </View>
    </FormPage>
  )
}

const styles = StyleSheet.create({ problem: { minHeight: 72 } })
