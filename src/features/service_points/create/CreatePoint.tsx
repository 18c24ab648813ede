/*
 * Creates a scoring by hand from a kind, a template and a store or employee. The picks live in the
 * route params, where the choosing pages send them back, while the kind tapped in the switch is
 * local state. Each render derives the template, the store and the state of the button from these
 * and from two loads, the templates and the stores nearby. The button runs begin, which first
 * looks for a kept draft, and then start, which creates the vote, opens DetailCheckPoint with its
 * data and empties the params for the next one.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny, dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { PickField } from '@/kit/fields/PickField'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { open } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTask } from '@/services/tasks'
import { companyUnits } from '@/services/tasks/companyUnits'
import { EStatusExpired, EStatusPoint, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { boundActions } from '@/store'
import { keptCheckList } from '../scoring/draft'
import { warnOfDraft } from '../scoring/warnOfDraft'
import { ApplyToSwitch, useApplyTo } from '../shared/ApplyToSwitch'
import type { TypeApplyTo } from '../shared/lastChoice'
import { firstType, storesHere } from './choices'

/** Nobody scores a store from afar: only those are on offer whose network the phone is in. */
async function loadStoresHere() {
  const here = await dataIfAny(VelmoraHr.getByClientIp())
  // The stores are requested only if the lookup before named at least one place. Both lists fall
  // back to [], so a finished load holds an array, and the field can tell "still searching"
  // (undefined) from "none here" (empty).
  const stores = here?.length ? await dataIfAny(companyUnits(1, 10)) : []
  return { data: storesHere(stores ?? [], here ?? []) }
}

/** Starts a scoring on the spot. */
export default function CreatePoint({ route: { params = {} } }: ScreenProps<'CreatePointScreen'>) {
  const navigation = useNavigation<NavigationProp<Pick<Routes, 'CreatePointScreen'>, 'CreatePointScreen'>>()
  const templates = useLoad(VelmoraTask.getTemplateCreate, [])
  const stores = useLoad(loadStoresHere, [])
  const [remembered] = useApplyTo()
  const [chosenType, setChosenType] = useState<TypeApplyTo>()
  // A tap on the switch wins over the derived kind. Until then the kind may change once the
  // templates arrive: with Department remembered and only Employee templates loaded, firstType
  // turns to Employee.
  const typeApplyTo = chosenType ?? firstType(templates.value, remembered)
  const isOfStore = typeApplyTo === ETypeApplyTo.Department

  // A template of the other kind is hidden, not removed from the params, so switching the kind
  // back shows it again.
  const template = params.template?.typeApplyTo === typeApplyTo ? params.template : undefined
  // A picked store goes first. Exactly one store nearby is taken without asking; with two or more
  // the field stays empty until the user picks.
  const store = params.item ?? (stores.value?.length === 1 ? stores.value[0] : undefined)
  const { employee } = params
  /** Whoever comes back here begins another one, and not the same again by mistake. */
  const beginAnew = () => navigation.setParams({ item: undefined, template: undefined, employee: undefined })
  // The template is asserted to exist because the button stays disabled without one. A vote for an
  // employee passes 0 as the department and adds the zeniId.
  const start = useAction(
    async () => ({
      data: dataOf(
        await (isOfStore
          ? VelmoraTask.createVote(template!.id, store?.department_Id ?? 0)
          : VelmoraTask.createVote(template!.id, 0, employee?.zeniId)),
      ),
    }),
    {
      // It may wait in the lists by now, under an id that never came.
      onLost: () => boundActions.task.goBackDetailAcceptPoint({ id: -1, reloadTab: true }),
      onDone({ data }) {
        open('DetailCheckPoint', {
          data: { ...data, ...(isOfStore && { departmentName: store?.department_Name }) },
          statusExpired: EStatusExpired.notExpired,
          statusPoint: EStatusPoint.notScored,
          editTarget: false,
          isCheckPoint: true,
          homePage: true,
          resetData: beginAnew,
        })
        // The form remains beneath the opened page, so its picks are cleared at once. setParams
        // merges into the present params, which is why beginAnew names each key as undefined; the
        // tapped kind is kept.
        beginAnew()
      },
    },
  )
  const begin = async () => {
    const other = await keptCheckList()
    if (other) warnOfDraft(other, { goOn: start })
    else start()
  }

  // The field comes last for a store but first for an employee, since the employee field is
  // disabled until a template is there.
  const templateField = (position: 'first' | 'last') => (
    <PickField
      position={position}
      label="Mẫu chấm điểm"
      placeholder="Vui lòng chọn"
      isRequired
      text={template?.name}
      onPress={() =>
        open('SelectTemplate', {
          template,
          typeApplyTo,
          dataTemplate: (templates.value ?? []).filter(one => one.typeApplyTo === typeApplyTo),
        })
      }
    />
  )
  return (
    <Screen
      title="Chấm điểm chủ động"
      backIcon="x_close"
      scrolls
      tools={<ApplyToSwitch value={typeApplyTo} onChange={setChosenType} />}
      isWhite={!templates.value}
      footer={
        templates.value && (
          <Button
            text="Chấm ngay"
            disabled={!template || !(isOfStore ? store : employee)}
            isLoading={start.isBusy}
            onPress={begin}
          />
        )
      }
    >
      <LoadView load={templates}>
        {() =>
          isOfStore ? (
            <View style={styles.fields}>
              <PickField
                position="first"
                label="Cửa hàng được chấm"
                placeholder={stores.value ? 'Vui lòng chọn' : 'Đang tìm cửa hàng…'}
                isRequired
                disabled={!stores.value}
                text={store?.department_Name}
                onPress={() => open('ChoiceDepartScreen', { list: stores.value ?? [], itemCheck: store })}
              />
              {templateField('last')}
            </View>
          ) : (
            <View style={styles.fields}>
              {templateField('first')}
              <PickField
                position="last"
                label="Chấm điểm cho nhân viên"
                placeholder="Vui lòng chọn"
                isRequired
                disabled={!template}
                text={employee?.fullName}
                onPress={() => open('SelectPersonByTemplate', { template })}
              />
            </View>
          )
        }
      </LoadView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fields: { paddingHorizontal: 16 } })
