import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('zendesk')

export interface SupportRequest {
  subject: string
  body: string
  custom_fields?: readonly object[]
  tags?: readonly string[]
}

/** Signs the user in to the help centre, or to the chat in the app. */
export const getZendeskJwt = operation('getZendeskJwt', 'GET /zendesk/jwt', {
  query: shape<{ app: 'support' | 'web' }>,
  result: shape<{ jwt: string }>,
})
export const openZendeskRequest = operation('openZendeskRequest', 'POST /zendesk/request', {
  payload: shape<SupportRequest>,
})
