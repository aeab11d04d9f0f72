/*
 * Checks that one toast gives way to the next: it must report that it is hidden even during a
 * drag, and the next must get a new layer. Pointer events stand in for a finger, and the app's
 * wrapper supplies the surroundings.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { createRef } from 'react'
import { expect, it, vi } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import { FloatingToast } from './FloatingToast'
import { ToastView } from './ToastView'
import type { ToastViewHandle } from './views'

// jsdom lacks it.
Object.assign(Element.prototype, { setPointerCapture() {}, hasPointerCapture: () => true })

it('slides out also while a finger drags it, as the next toast waits for that', async () => {
  const onHidden = vi.fn()
  const toast = { title: 'Refused' }
  const draw = (isOpen: boolean) => <FloatingToast {...{ toast, isOpen, onHidden }} />
  const { rerender } = render(draw(true), { wrapper: setUpApp().wrapper })
  const finger = { pointerId: 1, pointerType: 'touch', buttons: 1 }
  fireEvent.pointerDown(screen.getByText('Refused'), finger)
  // The first move goes beyond the 8 points of a tap and starts the drag; the second pulls the
  // toast. No pointer-up follows, so the finger is still down when it closes.
  for (const clientY of [-10, -15]) fireEvent.pointerMove(screen.getByText('Refused'), { ...finger, clientY })

  rerender(draw(false))
  await waitFor(() => expect(onHidden).toHaveBeenCalledOnce())
})

it('makes its layer anew for the next toast, above what has opened since', async () => {
  const view = createRef<ToastViewHandle>()
  render(<ToastView root ref={view} />, { wrapper: setUpApp().wrapper })
  act(() => view.current?.show({ title: 'Created' }))
  await screen.findByText('Created')
  const layer = screen.getByRole('alert')
  // The second toast is shown from the callback, thus only after the first has gone.
  act(() => view.current?.hide(() => view.current?.show({ title: 'Refused' })))
  await screen.findByText('Refused')
  // Compares the elements themselves: a layer that was kept and refilled would be the same node.
  expect(screen.getByRole('alert')).not.toBe(layer)
})
