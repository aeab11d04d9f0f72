import { useEffect, useImperativeHandle, useRef, type CSSProperties } from 'react'
import { View } from 'react-native'
import type { OwnPageProps } from './ownPage'
import { useEffectEvent } from './useEffectEvent'

export type { OwnPageHandle, OwnPageProps } from './ownPage'

const Page = ({ ref, page, globals, title, onMessage, style }: OwnPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => ({
    call({ globals: news, name = '', args = [] }) {
      const target = frame.current?.contentWindow as (Window & Record<string, unknown>) | null | undefined
      if (!target) return
      Object.assign(target, news)
      const run = target[name.replace(/^window\./, '')]
      if (typeof run === 'function') run(...args)
    },
  }))

  // Nothing can run in a page before its own scripts, so they look here. Calls that came too early are in it.
  useEffect(() => void Object.assign(frame.current!, { pageGlobals: globals }), [globals])
  useEffect(() => {
    frame.current!.src = page
  }, [page])

  const report = useEffectEvent((event: MessageEvent<unknown>) => {
    if (event.source === frame.current?.contentWindow && typeof event.data === 'string') onMessage(event.data)
  })
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => report(event)
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])

  return (
    <View style={style}>
      <iframe ref={frame} title={title} loading="lazy" style={FRAME} />
    </View>
  )
}

/** A page that ships with the app, and works together with it. Another page takes the place of the first. */
export const OwnPage = (props: OwnPageProps) => <Page key={props.page} {...props} />

/** Browsers paint a frame white if its colour scheme differs from that of its page. */
const FRAME: CSSProperties = { width: '100%', height: '100%', border: 0, colorScheme: 'light' }
