import { act, render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { OwnPage } from './ownPage'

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
