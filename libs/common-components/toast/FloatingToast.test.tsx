import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import { FloatingToast } from './FloatingToast'

// jsdom lacks it.
Object.assign(Element.prototype, { setPointerCapture() {}, hasPointerCapture: () => true })

it('slides out also while a finger drags it, as the next toast waits for that', async () => {
  const onHidden = vi.fn()
  const toast = { title: 'Refused' }
  const draw = (isOpen: boolean) => <FloatingToast isRoot {...{ toast, isOpen, onHidden }} />
  const { rerender } = render(draw(true), { wrapper: setUpApp().wrapper })
  const finger = { pointerId: 1, pointerType: 'touch', buttons: 1 }
  fireEvent.pointerDown(screen.getByText('Refused'), finger)
  for (const clientY of [-10, -15]) fireEvent.pointerMove(screen.getByText('Refused'), { ...finger, clientY })

  rerender(draw(false))
  await waitFor(() => expect(onHidden).toHaveBeenCalledOnce())
})
