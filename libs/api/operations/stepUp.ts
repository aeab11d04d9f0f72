import { CsrfContextId } from '../CsrfContextId'
import type { StepUpTokenScope } from '../enumerations'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('stepUp')

/** Gives the `step_up` with which second factors are changed. */
export const createStepUpToken = operation('createStepUpToken', 'POST /account/step-up/{scope}', {
  csrf: CsrfContextId.SECURITYTFA,
  path: shape<{ scope: StepUpTokenScope }>,
  /** The user's answer, and with which of their second factors they gave it. */
  payload: shape<{ otp: string; otp_id?: string }>,
  result: shape<{ token: string; [detail: string]: unknown }>,
})
