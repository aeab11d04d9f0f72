import { useEffect, useImperativeHandle, useRef, useState, type CSSProperties } from 'react'
import { View } from 'react-native'
import type { OwnPageProps } from './ownPage'
import { useEffectEvent } from './useEffectEvent'

export type { OwnPageHandle, OwnPageProps } from './ownPage'

const Page = ({
  ref,
  page,
  globals,
  title,
  onMessage,
  onMissing,
  style,
}: OwnPageProps & { onMissing: () => void }) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const hasArrived = useRef(false)
  useImperativeHandle(ref, () => ({
    call({ globals: news, name = '', args = [] }) {
      const target = frame.current?.contentWindow as (Window & Record<string, unknown>) | null | undefined
      // The browser's own page about a lost connection belongs to nobody, and can't be touched.
      if (!target || !frame.current?.contentDocument) return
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
    if (event.source !== frame.current?.contentWindow || typeof event.data !== 'string') return
    hasArrived.current = true
    onMessage(event.data)
  })
  const askAgain = useEffectEvent(() => {
    if (!hasArrived.current) onMissing()
  })
  useEffect(() => {
    const listen = () => askAgain()
    window.addEventListener('online', listen)
    return () => window.removeEventListener('online', listen)
  }, [])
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

/**
 * A page that ships with the app, and works together with it. Another page takes the place of the first. A browser fetches
 * it: without a connection it comes with the next one, in a new frame, as the old one would remember the failure as a step
 * back.
 */
export const OwnPage = (props: OwnPageProps) => {
  const [attempt, setAttempt] = useState(1)
  return <Page key={`${props.page} ${attempt}`} {...props} onMissing={() => setAttempt(attempt + 1)} />
}

/** Browsers paint a frame white if its colour scheme differs from that of its page. */
const FRAME: CSSProperties = { width: '100%', height: '100%', border: 0, colorScheme: 'light' }
