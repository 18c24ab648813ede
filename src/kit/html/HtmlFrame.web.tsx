import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular'
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold'
import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import type { HtmlFrameProps } from './HtmlFrame'

const fonts = { 400: Inter_400Regular, 600: Inter_600SemiBold }

/** Servers keep our font from a page with an origin of its own, so it is handed over. Without it the device's stands in. */
async function sendFonts(page: Window) {
  for (const [weight, address] of Object.entries(fonts)) {
    const font = await (await fetch(String(address))).arrayBuffer()
    page.postMessage({ font, weight }, '*')
  }
}

/** The sandbox gives the page an origin of its own: it can't read what the application keeps in this browser. */
export function HtmlFrame({ page, label, onMessage, ref, style }: HtmlFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [html] = useState(page)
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
      <iframe
        ref={frame}
        title={label}
        srcDoc={html}
        sandbox="allow-scripts"
        onLoad={event => sendFonts(event.currentTarget.contentWindow!).catch(() => {})}
        style={{ flex: 1, border: 0 }}
      />
    </View>
  )
}
