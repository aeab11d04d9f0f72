import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { expect, it } from 'vitest'
import { authReducer, logout, setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { sessionChange$ } from '@veltra/framework/session'
import { createMiddleware } from './configureStore'

it('begins a session with each user, before anybody hears of it', () => {
  const { middleware } = createMiddleware()
  const store = legacy_createStore(combineReducers({ auth: authReducer }), applyMiddleware(...middleware))
  const heard: string[] = []
  sessionChange$.subscribe(() => heard.push('change'))
  store.subscribe(() => heard.push('state'))

  const steps = [
    ['a restored session', setCsrfAuth('x'), true],
    ['its renewed value', setCsrfAuth('y'), false],
    ['a logout', logout(), true],
    ['its end', setAuthenticated(false), true],
    ['a sign-in', setAuthenticated(true, 'Ann'), true],
    ['its value', setCsrfAuth('z'), false],
    ['the same user once more', setAuthenticated(true, 'Ann'), false],
    ['another user', setAuthenticated(true, 'Bob'), true],
    ['somebody without a name', setAuthenticated(true), true],
  ] as const
  for (const [name, action, isNew] of steps) {
    heard.length = 0
    store.dispatch(action)
    expect(heard, name).toEqual(isNew ? ['change', 'state'] : ['state'])
  }
})
