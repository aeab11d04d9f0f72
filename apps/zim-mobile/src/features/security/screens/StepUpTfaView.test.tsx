import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getTwoFactorConfigurations, listTwoFactorConfigurations } from '@veltra/api/operations/secondFactors'
import { createStepUpToken } from '@veltra/api/operations/stepUp'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { StepUpTfaView } from './StepUpTfaView'

vi.mock('@veltra/api/operations/stepUp', () => ({ createStepUpToken: vi.fn() }))
vi.mock('@veltra/api/operations/secondFactors', { spy: true })

const answer = <Result,>(result: Result) => ({ data: { result } }) as never

const refusal = new VwebRequestError('General:Permission denied', {
  response: Response.json({}, { status: 400 }),
  vwebErrors: [{ errorClass: 'General', type: 'Permission denied' }],
})

const own = { type: 'password', description: '', id: 'own', primary: true } as const

const unknown = { ...own, type: 'iris_scan', id: 'new' }

it.each([
  { id: undefined, scope: 'two-factor', main: [own] },
  { id: 'master', scope: 'bypass', main: [own] },
  { id: undefined, scope: 'two-factor', main: [unknown, { ...own, primary: false }] },
])('confirms with $scope, and returns to the screen that asked', async ({ id, scope, main }) => {
  const secret = [{ ...own, id: 'master' }]
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(answer({ main, secret, trade: [], funds: [] }))
  vi.mocked(getTwoFactorConfigurations).mockResolvedValue(answer({}))
  vi.mocked(createStepUpToken)
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockRejectedValueOnce(refusal)
    .mockResolvedValue(answer({ token: 'T' }))
  const onSuccessRedirection = { name: Routes.RemoveTfaPanel, params: { tfaId: 'old' } }
  renderScreen({ screen: StepUpTfaView, name: Routes.StepUpTfaView, params: { id, onSuccessRedirection } })

  const field = await screen.findByLabelText(id ? 'Master key' : 'Second password')
  fireEvent.change(field, { target: { value: 'lantern' } })
  fireEvent.click(screen.getByText('Continue'))
  await screen.findByText(/^We couldn’t reach the exchange/)
  expect(screen.queryByText('This password is wrong. Try again.')).toBeNull()
  fireEvent.click(screen.getByText('Continue'))
  await screen.findByText('This password is wrong. Try again.')
  fireEvent.click(screen.getByText('Continue'))
  await vi.waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.RemoveTfaPanel))
  expect(getCurrentRoute()?.params).toEqual({ tfaId: 'old', stepUpToken: { token: 'T' } })
  expect(createStepUpToken).toHaveBeenLastCalledWith({
    path: { scope },
    payload: { otp: 'lantern', otp_id: id },
  })
})

it('changes nothing for who has cancelled before the answer', async () => {
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(answer({ main: [own], secret: [] }))
  vi.mocked(getTwoFactorConfigurations).mockResolvedValue(answer({}))
  let answerLate = (_answer: never) => {}
  vi.mocked(createStepUpToken).mockReturnValue(new Promise(resolve => (answerLate = resolve)))
  const onSuccessRedirection = { name: Routes.RemoveTfaPanel, params: { tfaId: 'old' } }
  renderScreen({ screen: StepUpTfaView, name: Routes.StepUpTfaView, params: { onSuccessRedirection } })
  fireEvent.change(await screen.findByLabelText('Second password'), { target: { value: 'lantern' } })
  fireEvent.click(screen.getByText('Continue'))

  act(() => navigationService.reset({ index: 0, routes: [{ name: Routes.Security }] }))
  await act(async () => answerLate(answer({ token: 'T' })))
  expect(getCurrentRoute()?.name).toBe(Routes.Security)
})
