import { useEffect, useState } from 'react'
import { type FileWait, fileWaits } from '@/core/device/media/documents'
import { Overlay } from '../sheets/Overlay'
import { Loading } from '../states/Loading'

/**
 * Covers the page while a chosen file is on its way: Android may have to fetch it from the network. The back button goes
 * on without it. A file of the phone itself is there before anything shows.
 */
export default function FileWaitHost() {
  const [wait, setWait] = useState<FileWait>()
  useEffect(
    () =>
      fileWaits.add(next => {
        const timer = setTimeout(() => setWait(next), 300)
        const close = () => {
          clearTimeout(timer)
          setWait(now => (now === next ? undefined : now))
        }
        next.end.then(close, close)
      }),
    [],
  )
  return (
    wait && (
      <Overlay label="Đang lấy file" onClose={wait.giveUp} shade={{ backgroundColor: 'transparent' }}>
        <Loading />
      </Overlay>
    )
  )
}
