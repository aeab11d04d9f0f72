/*
 * Renders a notice with both a close button and a link, and checks that closing it leaves the
 * link's handler uncalled.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Text } from '../text'
import { LegalNotice } from '.'

it('closes without following its link', () => {
  const [onClose, onLinkPress] = [vi.fn(), vi.fn()]
  render(
    <LegalNotice onClose={onClose} onLinkPress={onLinkPress}>
      <Text>Crypto is volatile.</Text>
    </LegalNotice>,
  )
  fireEvent.click(screen.getByRole('button'))
  expect(onClose).toHaveBeenCalledOnce()
  expect(onLinkPress).not.toHaveBeenCalled()

  // Proves that the link was connected all along, so the missing call above means something.
  fireEvent.click(screen.getByRole('link'))
  expect(onLinkPress).toHaveBeenCalledOnce()
})
