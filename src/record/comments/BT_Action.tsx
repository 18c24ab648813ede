import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { ReactionPicker, useReactionPicker } from './core/ReactionPicker'
import { isReaction, reactionLabels } from './core/reactions'
import { StillIcon } from './core/StillIcon'

type ActionProps = {
  /** Hears the new reaction; the empty name takes it back. */
  onRespone: (name: string) => void
  myActions?: string
  /** The caller's call is under way: taps wait, and afterwards `myActions` holds again. */
  isDisable?: boolean
  showIcon?: boolean
  styleTitle?: StyleProp<TextStyle>
  /** In place of the seven. */
  listReaction?: { id: string; img: (size: number) => ReactNode }[]
}

function lookOf(name: string, hasOwnList: boolean): [label: string, color: string] {
  if (name === 'like') return [reactionLabels.like, hasOwnList ? settingApp.redLigth : colors.blue]
  if (isReaction(name)) return [reactionLabels[name], name === 'love' ? colors.red : colors.orange]
  // Of the earlier scheme: old comments carry them, nobody can pick them.
  if (name === 'clap') return ['Tán dương', settingApp.colorYellow]
  if (name === 'disslike') return ['Không thích', settingApp.color]
  return [reactionLabels.like, colors.text.disabled]
}

/** A tap likes or takes the reaction back; a long press offers all reactions. */
export function BT_Action({ onRespone, myActions = '', isDisable, showIcon, styleTitle, listReaction }: ActionProps) {
  const [current, setCurrent] = useState(myActions)
  useEffect(() => {
    if (!isDisable) setCurrent(myActions)
  }, [myActions, isDisable])
  const picker = useReactionPicker()
  const choose = (name: string) => {
    if (isDisable) return
    setCurrent(name)
    onRespone(name)
  }
  const [label, color] = lookOf(current, !!listReaction)
  const picture = listReaction?.find(({ id }) => id === current)?.img(20) ?? (
    <StillIcon size={20} {...(isReaction(current) ? { name: current } : { name: 'thumbs_up', color: '#9E9E9E' })} />
  )
  return (
    <>
      <Pressable {...picker.opens} onPress={() => choose(current.trim() ? '' : 'like')} style={styles.button}>
        {showIcon && picture}
        <Text preset="App/Caption/12 - Semi Bold" color={color} style={styleTitle} text={label} />
      </Pressable>
      {picker.at !== undefined && (
        <ReactionPicker
          at={picker.at}
          current={current}
          choices={listReaction}
          style={listReaction && styles.raised}
          onPick={name => choose(name === current ? '' : name)}
          onClose={picker.close}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  button: { ...commonStyle.rowCenter, gap: 6, minHeight: 32 },
  raised: { height: 40 },
})
