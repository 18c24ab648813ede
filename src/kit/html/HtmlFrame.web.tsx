import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { HtmlFrameProps } from './HtmlFrame'

/** The sandbox gives the page an origin of its own: it can't read what the application keeps in this browser. */
export function HtmlFrame({ page, label, onMessage, ref, style }: HtmlFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const latest = useRef(onMessage)
  latest.current = onMessage
  useEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) latest.current(String(data))
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [])
  useImperativeHandle(ref, () => ({
    focus: () => frame.current?.focus({ preventScroll: true }),
    send: message => frame.current?.contentWindow?.postMessage(JSON.stringify(message), '*'),
  }))
  return (
    <View style={style}>
      <iframe ref={frame} title={label} srcDoc={page} sandbox="allow-scripts" style={{ flex: 1, border: 0 }} />
    </View>
  )
}
