import { expect, it, vi } from 'vitest'
import { onBrowserBack } from './browserBack.web'

const pause = () => new Promise(resolve => setTimeout(resolve, 20))
const goBack = async () => {
  window.history.back()
  await pause()
}
const openPage = async (id: string) => {
  window.history.pushState({ id }, '')
  await pause()
}

it('tells the press that closes a panel from a return to it, however long that takes', async () => {
  await openPage('market')
  const close = vi.fn()
  const end = onBrowserBack(close)
  await pause()
  // As the page does when something changes on it.
  window.history.replaceState({ id: 'market' }, '')
  await openPage('review')
  await goBack()
  expect(close).not.toHaveBeenCalled()
  await goBack()
  expect(close).toHaveBeenCalledTimes(1)
  end()
  await pause()
  expect(window.history.state).toMatchObject({ id: 'market' })
})

it('takes its step back when the panel closes by itself, also below another page', async () => {
  await openPage('home')
  await openPage('market')
  const end = onBrowserBack(vi.fn())
  await pause()
  await openPage('review')
  end()
  await pause()
  await goBack()
  await pause()
  expect(window.history.state).toMatchObject({ id: 'market' })
  await goBack()
  expect(window.history.state).toEqual({ id: 'home' })
})

it('gives a panel that opens in place of another one a step of its own', async () => {
  await openPage('market')
  const end = onBrowserBack(vi.fn())
  await pause()
  end()
  const close = vi.fn()
  onBrowserBack(close)
  await pause()
  expect(close).not.toHaveBeenCalled()
  await goBack()
  expect(close).toHaveBeenCalledTimes(1)
  expect(window.history.state).toMatchObject({ id: 'market' })
})

it('passes over the step of a panel that was open when the page was loaded anew', async () => {
  await openPage('home')
  await openPage('market')
  onBrowserBack(vi.fn())
  await pause()
  vi.resetModules()
  await import('./browserBack.web')
  await goBack()
  await pause()
  expect(window.history.state).toEqual({ id: 'home' })
})
