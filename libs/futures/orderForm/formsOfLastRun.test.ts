import { expect, it } from 'vitest'
import { runEffect } from '@veltra/testing/runEffect'
import { resetAllFuturesOrderForms } from './actions'
import { dropFuturesFormsOfLastRun$ } from './formsOfLastRun'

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
