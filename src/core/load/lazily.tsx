import { type ComponentType, useEffect, useLayoutEffect, useState } from 'react'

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
 * without a connection and remembers that for good; this one draws `Meanwhile`, and can try again.
 */
export function lazily<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Meanwhile: ComponentType<MeanwhileProps> = KeepTrying,
) {
  let known: ComponentType<Props> | undefined
  return function Lazily(props: Props) {
    type State = MeanwhileProps & { Loaded?: ComponentType<Props>; crash?: unknown }
    const [{ Loaded, retry, crash }, setState] = useState<State>({ Loaded: known })
    async function fetchIt() {
      try {
        known = (await load()).default
        setState({ Loaded: known })
      } catch (failure) {
        setState(isNotFetched(failure) ? { retry: () => setState({}) } : { crash: failure })
      }
    }
    useLayoutEffect(() => {
      if (!Loaded && !retry) fetchIt()
    }, [retry])
    if (crash) throw crash
    return Loaded ? <Loaded {...props} /> : <Meanwhile retry={retry} />
  }
}
