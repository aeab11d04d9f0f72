import { NavigationContainer } from '@react-navigation/native'
import { act, cleanup, render } from '@testing-library/react'
import type { RefObject } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { createStack } from '@veltra/navigation/createStack'
import { holdNotices } from '@veltra/navigation/heldNotices'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setUpApp } from '@veltra/testing/renderScreen'
import { Toast } from './Toast'
import { ToastController } from './ToastController'
import { ToastControllerService, ToastService } from './ToastService'
import { addNewRef, getAllRefs, removeOldRef, type ToastViewHandle } from './views'

const SLIDE_MS = 300

/** Notes what it shows; its slide-out takes its time, as on a screen. */
const mountView = (log: (string | undefined)[]) => {
  let timeout: ReturnType<typeof setTimeout>
  const ref: RefObject<ToastViewHandle> = {
    current: {
      show: ({ title }) => {
        log.push(title)
        ToastControllerService.startTimer()
      },
      hide: followUp => {
        clearTimeout(timeout)
        timeout = setTimeout(() => followUp?.(), SLIDE_MS)
      },
    },
  }
  addNewRef(ref)
  return () => {
    clearTimeout(timeout)
    removeOldRef(ref)
  }
}

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))

beforeEach(() => {
  vi.useFakeTimers()
  render(<ToastController />)
})
afterEach(() => {
  cleanup()
  getAllRefs().forEach(removeOldRef)
  vi.useRealTimers()
})

it('shows toasts one after the other, each for its time', () => {
  const log: (string | undefined)[] = []
  mountView(log)
  const onDismiss = vi.fn()
  act(() => ['a', 'b', 'c'].forEach(title => ToastService.show({ title, onDismiss })))
  expect(log).toEqual(['a'])
  pass(3000)
  expect([log, onDismiss.mock.calls.length]).toEqual([['a'], 0])
  pass(SLIDE_MS)
  expect([log, onDismiss.mock.calls.length]).toEqual([['a', 'b'], 1])
  pass(2 * (3000 + SLIDE_MS))
  expect([log, onDismiss.mock.calls.length]).toEqual([['a', 'b', 'c'], 3])
})

it('shows a toast that comes while another slides out', () => {
  const log: (string | undefined)[] = []
  mountView(log)
  const onDismiss = vi.fn()
  act(() => ToastService.show({ title: 'a', onDismiss }))
  pass(3000)
  act(() => {
    ToastService.show({ title: 'b' })
    ToastControllerService.remove()
  })
  pass(SLIDE_MS)
  expect(log).toEqual(['a', 'b'])
  expect(onDismiss).toHaveBeenCalledOnce()
})

it('tells the next user nothing that still waited for the last one', () => {
  const log: (string | undefined)[] = []
  mountView(log)
  act(() => ['a', 'deposit of the last user'].forEach(title => ToastService.show({ title })))
  changeSession()
  act(() => ToastService.show({ title: 'b' }))
  pass(2 * (3000 + SLIDE_MS))
  expect(log).toEqual(['a', 'b'])
})

it('tells the next user nothing that was held for the last one', () => {
  const log: (string | undefined)[] = []
  mountView(log)
  const release = holdNotices()
  act(() => ToastService.show({ title: 'deposit of the last user' }))
  changeSession()
  act(release)
  act(() => ToastService.show({ title: 'a' }))
  expect(log).toEqual(['a'])
})

it('shows what was told before it was there, unless the user has changed', () => {
  const log: (string | undefined)[] = []
  cleanup()
  ToastService.show({ title: 'of the last user' })
  changeSession()
  ToastService.show({ title: 'a' })
  mountView(log)
  render(<ToastController />)
  pass(2 * (3000 + SLIDE_MS))
  expect(log).toEqual(['a'])
})

it('moves a toast to the view below when its modal screen closes', () => {
  const app: (string | undefined)[] = []
  const modal: (string | undefined)[] = []
  mountView(app)
  const closeModal = mountView(modal)
  act(() => ToastService.show({ title: 'a' }))
  expect([app, modal]).toEqual([[], ['a']])
  act(closeModal)
  expect(app).toEqual(['a'])
})

it('leaves a modal screen that another one covers', () => {
  const Stack = createStack(null, [
    [Routes.Settings, Toast.Modal],
    [Routes.Devices, () => null],
  ])
  const { wrapper } = setUpApp()
  render(
    <NavigationContainer ref={navigatorRef}>
      <Stack />
    </NavigationContainer>,
    { wrapper },
  )
  expect(getAllRefs()).toHaveLength(1)
  act(() => navigationService.navigate(Routes.Devices))
  expect(getAllRefs()).toHaveLength(0)
})

it('goes on when the modal screen closes while its toast slides out', () => {
  const app: (string | undefined)[] = []
  mountView(app)
  const closeModal = mountView([])
  act(() => ['a', 'b'].forEach(title => ToastService.show({ title })))
  pass(3000)
  act(closeModal)
  expect(app).toEqual(['b'])
})

it('keeps toasts until the user has heard what became of their money', () => {
  const log: (string | undefined)[] = []
  mountView(log)
  act(() => ToastService.show({ title: 'a' }))
  const release = holdNotices()
  act(() => ToastService.show({ title: 'b' }))
  pass(30_000)
  expect(log).toEqual(['a'])
  act(release)
  pass(3000 + SLIDE_MS)
  expect(log).toEqual(['a', 'a', 'b'])
})

it('takes back all that was said of something, and nothing else', () => {
  const log: (string | undefined)[] = []
  mountView(log)
  const onDismiss = vi.fn()
  act(() => {
    ToastService.show({ title: 'refused', about: 'order', onDismiss })
    ToastService.show({ title: 'another one' })
    ToastService.show({ title: 'refused again', about: 'order', onDismiss })
    ToastService.takeBack('order')
    ToastService.show({ title: 'placed' })
  })
  pass(SLIDE_MS)
  expect([log, onDismiss.mock.calls.length]).toEqual([['refused', 'another one'], 2])
  pass(2 * (3000 + SLIDE_MS))
  expect(log).toEqual(['refused', 'another one', 'placed'])
})

it('drops toasts that no view can show', () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const onDismiss = vi.fn()
  act(() => ToastService.show({ title: 'a', onDismiss }))
  pass(3000)
  expect(console.warn).toHaveBeenCalledOnce()
  expect(onDismiss).toHaveBeenCalledOnce()
})
