import { expect, it, vi } from 'vitest'
import { onBrowserBack } from './browserBack.web'

/** On a busy machine all that is due comes at once, and what follows from it a turn later. */
const pause = async () => {
  for (let turn = 0; turn < 10; turn++) await new Promise(resolve => setTimeout(resolve, 2))
}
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
  const close = vi.fn(() => true)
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
  const end = onBrowserBack(() => true)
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
  const end = onBrowserBack(() => true)
  await pause()
  end()
  const close = vi.fn(() => true)
  onBrowserBack(close)
  await pause()
  expect(close).not.toHaveBeenCalled()
  await goBack()
  expect(close).toHaveBeenCalledTimes(1)
  expect(window.history.state).toMatchObject({ id: 'market' })
})

it('passes over the step of a panel that was open when the page was loaded anew, or lets the press through', async () => {
  await openPage('home')
  window.history.pushState({ id: 'market', step: 'from before' }, '')
  await openPage('market')
  await goBack()
  await pause()
  expect(window.history.state).toEqual({ id: 'home' })

  await openPage('market')
  onBrowserBack(() => false)
  await pause()
  await goBack()
  await pause()
  expect(window.history.state).toEqual({ id: 'home' })
})
