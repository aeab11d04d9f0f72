import { act, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, it } from 'vitest'
import { OwnPage, type OwnPageHandle } from './ownPage'

it('fetches a page again with the next connection, unless it has spoken', () => {
  render(
    <OwnPage
      page="about:blank"
      origin=""
      userAgent=""
      globals={{}}
      title="Chart"
      onMessage={() => undefined}
    />,
  )
  const getFrame = () => screen.getByTitle<HTMLIFrameElement>('Chart')
  const reconnect = () => act(() => void window.dispatchEvent(new Event('online')))

  const first = getFrame()
  reconnect()
  const second = getFrame()
  expect(second).not.toBe(first)

  window.dispatchEvent(new MessageEvent('message', { source: second.contentWindow, data: 'ready' }))
  reconnect()
  expect(getFrame()).toBe(second)
})

it('leaves the browser’s own page about a lost connection alone', () => {
  const page = createRef<OwnPageHandle>()
  const globals = {}
  render(
    <OwnPage
      ref={page}
      page="about:blank"
      origin=""
      userAgent=""
      globals={globals}
      title="Chart"
      onMessage={() => undefined}
    />,
  )
  const frame = screen.getByTitle<HTMLIFrameElement>('Chart')
  const refuse = () => {
    throw new DOMException('Blocked a frame', 'SecurityError')
  }
  Object.defineProperty(frame, 'contentDocument', { value: null })
  Object.defineProperty(frame, 'contentWindow', { value: new Proxy({}, { get: refuse, set: refuse }) })
  expect(() => page.current?.call({ name: 'changeChartType', args: ['line'] })).not.toThrow()
})
