import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

const marks = [1, 2, 3, 4, 5]

type StarsProps = { value: number; size?: number; onChange?: (star: number) => void }

/** A mark from one to five; 0 is none. With `onChange` it is chosen here. */
export function Stars({ value, size = 30, onChange }: StarsProps) {
  const star = (mark: number) => (
    <Icon key={mark} name="star_01_fill" size={size} color={mark <= value ? '#FFB800' : colors.gray30} />
  )
  return onChange ? (
    <View role="radiogroup" aria-label="Số sao" style={commonStyle.flexRowCenter}>
      {marks.map(mark => (
        <Pressable
          key={mark}
          role="radio"
          aria-label={`${mark} sao`}
          aria-checked={mark === value}
          onPress={() => onChange(mark)}
          style={styles.place}
        >
          {star(mark)}
        </Pressable>
      ))}
    </View>
  ) : (
    <Labelled aria-label={`${value} sao`} style={[commonStyle.rowCenter, { gap: size / 6 }]}>
      {marks.map(star)}
    </Labelled>
  )
}

type NotRatedProps = {
  title: string
  /** Why, or how long there is still time. It may hold `Text`s of another colour. */
  text?: ReactNode
  /** The way to rate. */
  children?: ReactNode
}

/** Stands where a rating will be. */
export const NotRated = ({ title, text, children }: NotRatedProps) => (
  <View style={styles.notRated}>
    <SvgCP.iconNotRatr />
    <Text preset="App/Body/14 - Semi Bold" style={styles.centred} text={title} />
    {!!text && (
      <Text color={colors.text.secondary} style={styles.centred}>
        {text}
      </Text>
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  place: { ...commonStyle.center, width: 50, height: 50 },
  notRated: { alignItems: 'center', gap: 6, padding: 16, borderRadius: borderRadius.input, backgroundColor: '#F4F8FF' },
  centred: { textAlign: 'center' },
})
