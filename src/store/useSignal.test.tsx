/*
 * Mounts two screens that listen to the same signals and logs what each hears, in order of
 * mounting.
 */
import { draw } from '../../tests/draw'
import { actions, boundActions } from '.'
import { useSignal } from './useSignal'

test('every open screen hears each signal once, and none from before it opened', async () => {
  const heard: string[] = []
  function Tab({ name }: { name: string }) {
    useSignal(actions.aprov.checkAprLeave, value => heard.push(`${name} ${value}`))
    useSignal(actions.task.setReload, () => heard.push(`${name} tasks`), 'taskList')
    return null
  }
  // Sent before anything is mounted, so it must leave no trace in `heard`.
  boundActions.aprov.checkAprLeave(true)
  await draw(
    <>
      <Tab name="a" />
      <Tab name="b" />
    </>,
  )
  boundActions.aprov.checkAprLeave(true)
  boundActions.aprov.checkAprLeave(null)
  // Same type but another entry, so a listener for `taskList` stays silent.
  boundActions.task.setReload(true, 'projectList')
  boundActions.task.setReload(null, 'taskList')
  boundActions.task.setReload(true, 'taskList')
  expect(heard).toEqual(['a true', 'b true', 'a tasks', 'b tasks'])
})
