import { type ComponentType, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { listeners } from '../listeners'

/** `retry` is there once the script has failed to come. */
export type MeanwhileProps = { retry?: () => void }

/** A script that didn't arrive, in a release and in development; not one that arrived and threw. */
const isNotFetched = (failure: unknown) =>
  /AsyncRequireError|LoadBundleFromServer|Failed to fetch|NetworkError|Load failed/.test(String(failure))

/** Draws nothing, and asks for the script again until it comes. */
export function KeepTrying({ retry }: MeanwhileProps) {
  useEffect(() => {
    if (!retry) return
    const timer = setTimeout(retry, 3000)
    return () => clearTimeout(timer)
  }, [retry])
  return null
}

/**
 * A component whose script loads when it is first drawn: `lazily(() => import('./Wheel'))`. React's `lazy` throws
 * without a connection and remembers that for good; this one draws `Meanwhile`, and can try again. After its
 * `preload()` it is there from the first drawing.
 */
export function lazily<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Meanwhile: ComponentType<MeanwhileProps> = KeepTrying,
) {
  let known: ComponentType<Props> | undefined
  const arrived = listeners()
  async function preload() {
    if (known) return
    known = (await load()).default
    arrived.tell()
  }
  function Lazily(props: Props) {
    // Unlike a state, this is drawn before the browser paints again, and the component's requests leave at once.
    const Loaded = useSyncExternalStore(arrived.add, () => known)
    const [{ retry, crash }, setFailure] = useState<MeanwhileProps & { crash?: unknown }>({})
    useLayoutEffect(() => {
      if (retry) return
      preload().catch(failure =>
        setFailure(isNotFetched(failure) ? { retry: () => setFailure({}) } : { crash: failure }),
      )
    }, [retry])
    if (crash) throw crash
    return Loaded ? <Loaded {...props} /> : <Meanwhile retry={retry} />
  }
  return Object.assign(Lazily, { preload })
}
