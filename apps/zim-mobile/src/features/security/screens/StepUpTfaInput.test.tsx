import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Routes } from '@veltra/navigation/Routes'
import * as clipboard from '@veltra/platform/clipboard'
import { emitTfaError } from '@veltra/security/two-factor/tfaEvents'
import { renderScreen } from '../../../testing'
import { StepUpTfaInput } from './StepUpTfaInput'

const show = (method: 'yubikey' | 'google_auth_totp') =>
  renderScreen({
    screen: StepUpTfaInput,
    name: Routes.StepUpTfaInput,
    params: { method, action: 'main' },
  })

it('says when a key could not be read', () => {
  show('yubikey')
  act(() => emitTfaError('We couldn’t read your YubiKey.'))
  expect(screen.getByText('We couldn’t read your YubiKey.')).toBeTruthy()
})

it('fills in whatever is pasted, as far as the field goes', async () => {
  vi.spyOn(clipboard, 'clipboardHasText').mockResolvedValue(true)
  vi.spyOn(clipboard, 'getClipboardText').mockResolvedValue('BTC at 85,000')
  show('google_auth_totp')
  fireEvent.click(await screen.findByText('Paste'))
  expect(await screen.findByDisplayValue('BTCat8')).toBeTruthy()
})
