'use dom'

import type { DOMProps } from 'expo/dom'
import { GlobalWorkerOptions, getDocument, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
import jbig2 from 'pdfjs-dist/wasm/jbig2.wasm'
import openjpeg from 'pdfjs-dist/wasm/openjpeg.wasm'
import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react'
import { zoomByFingers } from './PdfZoom'

/** A box over a page. Its measures are shares of the page, from the upper left corner. */
export type PdfMark = {
  id: string
  page: number
  x: number
  y: number
  width: number
  height: number
  /** Stands in the box, unless it has a picture. */
  label: string
  picture?: string
  /** Of its frame; none without. */
  color?: string
  isCurrent?: boolean
}

/** On the phones this file is a page in a web view: plain values and async functions are all that reaches it. */
type PdfPagesProps = {
  /** What the file holds from this byte on, as Base64: a piece, and nothing behind its end. */
  read: (start: number) => Promise<string>
  /** The one to scroll to, from 1. */
  page?: number
  marks?: PdfMark[]
  onOpened: () => Promise<void>
  onFailed: () => Promise<void>
  onPressMark?: (id: string) => Promise<void>
  onScroll: (offset: number) => Promise<void>
  dom?: DOMProps
}

if ('ReactNativeWebView' in globalThis) {
  // A web view can't start a worker from its local files. Once this is loaded, the reader works in the page itself.
  require('pdfjs-dist/legacy/build/pdf.worker.mjs')
  // That page forbids enlarging with two fingers.
  document.querySelector('meta[content*=user-scalable]')?.setAttribute('content', 'width=device-width, initial-scale=1')
}

const decoders: Record<string, string> = { 'jbig2.wasm': jbig2, 'openjpeg.wasm': openjpeg }

/** Scanned pages stay blank without their decoders. In a web view those are local files, which `fetch` refuses. */
class BinaryDataFactory {
  fetch = ({ filename }: { filename: string }) =>
    new Promise((done, failed) => {
      const address = decoders[filename]
      if (!address) return failed(new Error(`No ${filename}`))
      const request = new XMLHttpRequest()
      request.open('GET', address)
      request.responseType = 'arraybuffer'
      request.onload = () => done(new Uint8Array(request.response))
      request.onerror = failed
      request.send()
    })
}

export default function PdfPages({ read, page, marks = [], onOpened, onFailed, onPressMark, onScroll }: PdfPagesProps) {
  const [file, setFile] = useState<{ size: Size; read: (page: number) => Promise<PDFPageProxy>; length: number }>()
  const list = useRef<HTMLElement>(null)
  useEffect(() => {
    let isGone = false
    let task: ReturnType<typeof getDocument> | undefined
    const open = async () => {
      let data = ''
      let piece: string
      do {
        piece = atob(await read(data.length))
        if (isGone) return
        data += piece
      } while (piece)
      // In a browser a hard file would stop the whole application. `scripts/browserFiles.mjs` puts the worker there.
      GlobalWorkerOptions.workerSrc = '/pdf/worker.mjs'
      task = getDocument({ data, BinaryDataFactory })
      const opened = await task.promise
      const size = sizeOf(await opened.getPage(1))
      setFile({ size, read: number => opened.getPage(number), length: opened.numPages })
      if (!isGone) onOpened()
    }
    open().catch(() => (isGone ? undefined : onFailed()))
    return () => {
      isGone = true
      task?.destroy()
    }
  }, [])
  const current = marks.find(({ isCurrent }) => isCurrent)?.id
  useEffect(() => {
    const sheet = page ? list.current?.firstElementChild?.children[page - 1] : undefined
    if (!sheet || !list.current) return
    const distance = sheet.getBoundingClientRect().top - list.current.getBoundingClientRect().top
    list.current.scrollTo({ top: list.current.scrollTop + distance, behavior: 'smooth' })
  }, [page, current, file])
  useEffect(() => {
    // Expo's web view, which only Android uses, doesn't enlarge anything.
    if (process.env.EXPO_DOM_HOST_OS === 'android') zoomByFingers(list.current!)
  }, [])
  const told = useRef(0)
  const tellScroll = () => {
    const offset = Math.min(50, Math.max(0, Math.round(list.current?.scrollTop ?? 0)))
    if (offset !== told.current) onScroll(offset)
    told.current = offset
  }
  return (
    <section ref={list} aria-label="Nội dung tài liệu" tabIndex={0} onScroll={tellScroll} style={listStyle}>
      <div style={{ transformOrigin: '0 0' }}>
        {Array.from({ length: file?.length ?? 0 }, (_, index) => (
          <Page key={index} number={index + 1} read={file!.read} usual={file!.size}>
            {marks
              .filter(mark => mark.page === index + 1)
              .map(mark => (
                <Mark key={mark.id} {...mark} onPress={onPressMark} />
              ))}
          </Page>
        ))}
      </div>
    </section>
  )
}

const listStyle: CSSProperties = { position: 'absolute', inset: 0, overflow: 'auto', padding: '8px 8px 0' }

function Mark({ onPress, ...mark }: PdfMark & { onPress?: (id: string) => void }) {
  const { id, x, y, width, height, label, picture, color, isCurrent } = mark
  const style: CSSProperties = {
    position: 'absolute',
    left: `${x * 100}%`,
    top: `${y * 100}%`,
    width: `${width * 100}%`,
    height: `${height * 100}%`,
    boxSizing: 'border-box',
    padding: 0,
    border: color ? `${isCurrent ? '2px solid' : '1px dashed'} ${color}` : 0,
    borderRadius: 6,
    background: color && !picture ? `${color}14` : 'none',
    color,
    font: '600 12px Inter, system-ui, sans-serif',
  }
  // The paper shows through a picture's white.
  const content = picture ? (
    <img
      src={picture}
      alt={label}
      style={{ width: '100%', height: '100%', objectFit: 'contain', mixBlendMode: 'multiply' }}
    />
  ) : (
    label
  )
  return onPress && color ? (
    <button type="button" onClick={() => onPress(id)} style={style}>
      {content}
    </button>
  ) : (
    <div style={style}>{content}</div>
  )
}

type Size = { width: number; height: number }
const sizeOf = (page: PDFPageProxy): Size => page.getViewport({ scale: 1 })

type PageProps = { number: number; read: (page: number) => Promise<PDFPageProxy>; usual: Size; children: ReactNode }

/**
 * Is read once it comes near, and is as large as the first page until then: a small file may have thousands. Has a
 * picture only while it is near: a phone has memory for few of them.
 */
function Page({ number, read, usual, children }: PageProps) {
  const sheet = useRef<HTMLDivElement>(null)
  const [{ width, height }, setSize] = useState(usual)
  useEffect(() => {
    const box = sheet.current!
    let page: PDFPageProxy | undefined
    let drawing: ReturnType<PDFPageProxy['render']> | undefined
    let isNear = false
    const draw = async () => {
      page = await read(number)
      if (!isNear) return
      const size = sizeOf(page)
      setSize(size)
      // Shrunk to less than half, a picture loses the thin strokes of letters.
      const viewport = page.getViewport({ scale: (box.clientWidth * Math.min(3, 2 * devicePixelRatio)) / size.width })
      const canvas = Object.assign(document.createElement('canvas'), {
        width: viewport.width,
        height: viewport.height,
      })
      canvas.style.cssText = 'display:block;width:100%'
      box.replaceChildren(canvas)
      drawing?.cancel()
      drawing = page.render({ canvas, viewport })
      await drawing.promise
    }
    const watcher = new IntersectionObserver(
      changes => {
        isNear = changes.at(-1)!.isIntersecting
        drawing?.cancel()
        if (isNear) return draw().catch(() => {})
        // The reader would keep the picture, and every photo that it has decoded for it.
        for (const canvas of box.getElementsByTagName('canvas')) canvas.width = 0
        box.replaceChildren()
        page?.cleanup()
      },
      { root: box.closest('section'), rootMargin: '100% 0px' },
    )
    watcher.observe(box)
    return () => {
      isNear = false
      watcher.disconnect()
      drawing?.cancel()
    }
  }, [read, number])
  return (
    <div style={{ position: 'relative', marginBottom: 8, background: '#fff', boxShadow: '0 1px 3px #1018291f' }}>
      <div ref={sheet} role="img" aria-label={`Trang ${number}`} style={{ aspectRatio: width / height }} />
      {children}
    </div>
  )
}
