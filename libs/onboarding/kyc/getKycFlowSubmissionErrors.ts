import { getApiErrors } from '@veltra/api/errorCodes'
import type { KycSubmissionError } from './flow'

/** What the exchange says against the answers. It repeats the answers, too, which are left out. */
export const getKycFlowSubmissionErrors = (error: unknown): KycSubmissionError[] =>
  (getApiErrors(error) ?? []).map(({ errorClass = '', field, msg, severity = 'E', type = '' }) => ({
    errorClass,
    field: field ?? null,
    msg: msg ?? null,
    severity,
    type,
  }))
