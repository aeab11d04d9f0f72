import { useEffect, useImperativeHandle, useRef, type CSSProperties } from 'react'
import { View } from 'react-native'
import { useEffectEvent } from './useEffectEvent'
import type { WebPageProps } from './webPage'

export type { WebPageHandle, WebPageProps } from './webPage'

/** A browser lets nobody into a page of another origin: such a page tells only what it posts by itself. */
const runIn = (frame: HTMLIFrameElement | null, text: string) => {
  const page = frame?.contentDocument
  if (!page) return
  const element = page.createElement('script')
  element.textContent = text
  page.documentElement.append(element)
  element.remove()
}

/** A page inside a screen, as high as its view. */
export const WebPage = ({ ref, uri, title, script, onMessage, onLoadEnd, style }: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => ({ inject: text => runIn(frame.current, text) }))

  const report = useEffectEvent((event: MessageEvent<unknown>) => {
    if (event.source === frame.current?.contentWindow && typeof event.data === 'string')
      onMessage?.(event.data)
  })
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => report(event)
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])

  return (
    <View style={style}>
      <iframe
        ref={frame}
        src={uri}
        title={title}
        allow="autoplay; fullscreen; picture-in-picture"
        onLoad={() => {
          if (script) runIn(frame.current, script)
          onLoadEnd?.()
        }}
        style={FRAME}
      />
    </View>
  )
}

const FRAME: CSSProperties = { width: '100%', height: '100%', border: 0 }
