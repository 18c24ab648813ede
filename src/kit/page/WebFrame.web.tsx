import { useEffect, useId, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { StillPage } from '../html/StillPage'
import { LoadView } from '../states/LoadView'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import type { WebFrameProps } from './WebFrame'

export const WebFrame = ({ headers, ...frame }: WebFrameProps) =>
  headers ? (
    <FetchedPage address={frame.address} headers={headers} />
  ) : (
    // A frame whose address changes would add a step to the browser's history.
    <Frame key={frame.address} {...frame} />
  )

/** A frame sends no headers of ours, so the page is fetched and shown without its scripts. */
function FetchedPage({ address, headers }: Required<Pick<WebFrameProps, 'address' | 'headers'>>) {
  const load = useLoad<string>(async () => {
    const answer = await fetch(address, { headers })
    return answer.ok ? { data: await answer.text() } : { error: true, status: answer.status }
  }, [address])
  return (
    <LoadView load={load}>
      {page => <StillPage page={page} label="Trang web" onLoad={() => {}} onPressLink={() => {}} />}
    </LoadView>
  )
}

/**
 * A browser doesn't tell which page a frame shows, nor whether it came: pages that want to be followed send a message
 * with their `address`.
 */
function Frame({ ref, address, fields, onOpen, onMessage, onBack }: WebFrameProps) {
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
