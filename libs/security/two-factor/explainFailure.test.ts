/*
 * Checks which failures get a text that explains them and which are left to the prompt as a wrong
 * answer, for which `explainFailure` returns undefined.
 */
import { expect, it } from 'vitest'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import '@veltra/testing/packages'
import { explainFailure } from './explainFailure'

const answer = (status: number, errorClass?: string, type?: string) => {
  // Without an error class the answer carries no list of errors at all, as with the bare 502.
  const vwebErrors = errorClass ? [{ errorClass, type }] : undefined
  return new VwebRequestError('Failed', {
    response: Response.json({}, { status }),
    vwebErrors,
    vwebData: { errors: vwebErrors },
  })
}

// The 500 has the same reason as a wrong code with status 400 below, so the status has to be
// weighed before the reason.
it.each([
  ['no answer', new TypeError('Failed to fetch'), /^We couldn’t reach the exchange/],
  ['a bare 502', answer(502), /^We couldn’t reach the exchange/],
  ['a 500 with a reason', answer(500, 'General', 'Permission denied'), /^We couldn’t reach the exchange/],
  ['too many tries', answer(429, 'General', 'Rate limit exceeded'), /^That was a lot at once/],
  ['a refusal without a text', answer(400, 'General', 'Unheard of'), /^We couldn’t process this request/],
])('takes %s for no wrong code', async (_title, error, text) => {
  await i18NextService.initialize('en-US')
  expect(explainFailure(error)).toMatch(text)
})

it.each([
  ['General', 'Permission denied'],
  ['General', 'Bad data'],
])('leaves a wrong code to the prompt: %s:%s', (errorClass, type) => {
  expect(explainFailure(answer(400, errorClass, type))).toBeUndefined()
})
