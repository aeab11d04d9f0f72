import { expect, it } from 'vitest'
import { runEffect } from '@veltra/testing/runEffect'
import { resetAllFuturesOrderForms } from './actions'
import { dropFuturesFormsOfLastRun$ } from './formsOfLastRun'
import { storedFuturesForms } from './persistence'
import { initializeFuturesOrderForm } from './state'

const restored = { _persist: { version: -1, rehydrated: true } }

it.each([
  ['drops the forms of the last run', false, [resetAllFuturesOrderForms()]],
  ['keeps them when the user wants that', true, []],
])(
  '%s as soon as the storage is read, and never a form in use',
  (_title, persistOrderFormDetails, expected) => {
    const { setState, answers } = runEffect(dropFuturesFormsOfLastRun$, {
      spotCreateOrder: {},
      futuresCreateOrder: restored,
    })
    expect(answers).toEqual([])
    const state = { spotCreateOrder: { ...restored, persistOrderFormDetails }, futuresCreateOrder: restored }
    setState(state)
    expect(answers).toEqual(expected)
    setState({ ...state })
    expect(answers).toEqual(expected)
  },
)

it('drops what is no form alone, and none in which a field was emptied', () => {
  const emptied = { ...initializeFuturesOrderForm(), trailingStopMaxDeviation: null }
  const stored = { emptied, odd: { size: 5 }, no: null } as never
  expect(storedFuturesForms.out(stored, 'orderForms', {})).toEqual({ emptied })
})
