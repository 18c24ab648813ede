import { useState } from 'react'
import { View } from 'react-native'
import { parse, SvgAst, type XmlAST } from 'react-native-svg'
import { useLoad } from '@/core/load/useLoad'
import { NextTry } from '@/kit/media/NextTry'
import { Picture } from '@/kit/media/Picture'

export type VectorPictureProps = { uri: string; height: number }

/** The library gives a drawing's words what their group says about them, but not what the drawing itself says. */
function withTextLook(drawing: XmlAST) {
  const { textAnchor, fontSize, fontWeight, fontStyle, style } = drawing.props
  drawing.props.style = Object.assign({ textAnchor, fontSize, fontWeight, fontStyle }, style)
  return drawing
}

async function load(uri: string) {
  // Large, and only here needed: it reads the colours of drawings that name them by class.
  const { inlineStyles } = await import('react-native-svg/css')
  const answer = await fetch(uri)
  if (!answer.ok) throw new Error(`${answer.status} for ${uri}`)
  return { data: parse(await answer.text(), drawing => withTextLook(inlineStyles(drawing))) }
}

/** The pictures of a phone can't read SVG. The usual sign stands there while one doesn't come. */
export function VectorPicture({ uri, height }: VectorPictureProps) {
  const [tries, setTries] = useState(0)
  const { value, failure } = useLoad(() => load(uri), [uri, tries])
  if (failure)
    return (
      <>
        <Picture from={[]} style={{ height }} />
        <NextTry tries={tries} onDue={() => setTries(tries + 1)} />
      </>
    )
  return (
    <View aria-hidden style={{ height }}>
      {value && <SvgAst ast={value} override={{ width: '100%', height }} />}
    </View>
  )
}
