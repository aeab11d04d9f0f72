import type { HeaderRecord } from '../headers'
import { anyPayload, operationsOf, shape } from './operationsOf'

const operation = operationsOf('kyc')

/** A questionnaire that the exchange writes. */
export interface KycFlowRecord {
  id: string
  name: string
  title: string
  type: string
  status?: string
  modality?: string
  /** What to ask next, as a form schema. */
  next?: Record<string, unknown>
  context?: Record<string, unknown>
}

export const getKycFlows = operation('getKycFlows', 'GET /kyc/flows', {
  result: shape<KycFlowRecord[]>,
  lists: { '': ['id', 'name'] },
})
export const submitKycFlowData = operation('submitKycFlowData', 'PATCH /kyc/flows/{id}', anyPayload)
export const startDocumentVerification = operation(
  'startDocumentVerification',
  'POST /kyc/start_document_verification',
  { ...anyPayload, headers: shape<HeaderRecord> },
)
