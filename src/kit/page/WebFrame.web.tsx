import { useEffect, useId, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import type { WebFrameProps } from './WebFrame'

/**
 * A browser doesn't tell which page a frame shows, nor whether it came: pages that want to be followed send a message
 * with their `address`.
 */
export function WebFrame({ ref, address, fields, onOpen, onMessage, onBack }: WebFrameProps) {
  // The pages that a frame has shown are another site's business.
  useImperativeHandle(ref, () => ({ back: () => onBack?.() }), [onBack])
  const frame = useRef<HTMLIFrameElement>(null)
  const [hasLoaded, setHasLoaded] = useState(false)
  useEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (source !== frame.current?.contentWindow) return
      if (typeof data === 'string') onMessage?.(data)
      else if (typeof data?.address === 'string') onOpen?.(data.address)
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [onOpen, onMessage])
  const name = useId()
  const form = useRef<HTMLFormElement>(null)
  useEffect(() => form.current?.submit(), [])
  return (
    <View style={styles.page}>
      {!hasLoaded && <Text style={styles.waiting} color={colors.labels.tertiary} text="Đang mở trang…" />}
      {fields && (
        <form ref={form} method="post" action={address} target={name} hidden>
          {Object.entries(fields).map(([field, value]) => (
            <input key={field} type="hidden" name={field} value={value} />
          ))}
        </form>
      )}
      <iframe
        ref={frame}
        name={name}
        title="Trang web"
        src={fields ? undefined : address}
        sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
        allow="fullscreen"
        onLoad={() => setHasLoaded(true)}
        style={{ flex: 1, border: 0, zIndex: 1 }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.primary },
  waiting: { position: 'absolute', top: '45%', alignSelf: 'center' },
})
