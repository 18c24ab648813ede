import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useLastPress } from '@/kit/buttons/lastPress'
import { Pressable } from '@/kit/buttons/Pressable'
import { Input } from '@/kit/fields/Input'
import type { Grip } from '@/kit/lists/ReorderList'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { Task } from '@/services/tasks/task'
import type { Stages } from './useStages'

type StageRowProps = { stage: Task; grip: Grip; stages: Stages; onMore: () => void }

/** Heads the tasks that follow it. A press on its name opens that for editing. */
export function StageRow({ stage, grip, stages, onMore }: StageRowProps) {
  const kind = stages.field?.stageId === stage.id && stages.field.kind
  const field = { isBusy: stages.isBusy, onCancel: stages.close }
  return (
    <View style={styles.stage}>
      {kind === 'name' ? (
        <LineField
          {...field}
          label="Tên phân đoạn"
          first={stage.name}
          onSubmit={text => stages.onEditStage(stage, text)}
        />
      ) : (
        <View style={commonStyle.rowCenter}>
          <Pressable
            {...grip}
            aria-label={`Đổi tên phân đoạn ${stage.name}`}
            onPress={() => stages.setField({ stageId: stage.id, kind: 'name' })}
            style={styles.name}
          >
            <Text preset="App/Body/16 - Semi Bold" text={stage.name} />
          </Pressable>
          <BarButton icon="dots_horizontal" aria-label={`Tuỳ chọn phân đoạn ${stage.name}`} onPress={onMore} />
        </View>
      )}
      {kind === 'task' && (
        <LineField {...field} label="Tên công việc mới" onSubmit={text => stages.onAddTaskInStage(stage, text)} />
      )}
    </View>
  )
}

type LineFieldProps = {
  label: string
  first?: string
  isBusy: boolean
  onSubmit: (text: string) => unknown
  onCancel: () => void
}

function LineField({ label, first = '', isBusy, onSubmit, onCancel }: LineFieldProps) {
  const [text, setText] = useState(first)
  const save = useLastPress(() => onSubmit(text), true, isBusy)
  return (
    <View style={styles.line}>
      <AskBeforeLeaving when={text !== first && !isBusy} />
      <Input
        aria-label={label}
        placeholder={label}
        autoFocus
        value={text}
        onChangeText={setText}
        returnKeyType="done"
        onSubmitEditing={() => onSubmit(text)}
        style={styles.input}
      />
      {isBusy ? (
        <ActivityIndicator aria-label="Đang lưu" color={colors.blue} style={styles.busy} />
      ) : (
        <BarButton icon="check" aria-label="Lưu" color={colors.blue} onPress={save} />
      )}
      <BarButton icon="x_close" aria-label="Bỏ qua" onPress={onCancel} />
    </View>
  )
}

const styles = StyleSheet.create({
  stage: { paddingRight: 4, backgroundColor: colors.background.secondary },
  name: { flex: 1, justifyContent: 'center', minHeight: 48, paddingVertical: 8, paddingLeft: 16 },
  line: { ...commonStyle.rowCenter, paddingLeft: 16, paddingVertical: 4 },
  input: {
    flex: 1,
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1.5,
    borderColor: colors.blue,
    borderRadius: borderRadius.input,
    backgroundColor: colors.background.primary,
  },
  busy: { width: 48 },
})
