import { act, render } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, it, vi } from 'vitest'
import { showSignedIn } from '@veltra/authentication/signIn.effects'
import { loadDocuments } from '@veltra/onboarding/state/verificationActions'
import '../modules'
import { store } from '../store/store'
import { InitApp } from './InitApp'

it('loads what belongs to a user also for the one who signs in over another', () => {
  const dispatch = vi.spyOn(store, 'dispatch')
  render(<InitApp />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> })
  for (const user of ['first', 'second']) {
    dispatch.mockClear()
    act(() => showSignedIn({ csrfAuth: user, fdtId: user }).forEach(action => store.dispatch(action)))
    expect(dispatch.mock.calls.filter(([{ type }]) => type === loadDocuments.type)).toHaveLength(1)
  }
})
