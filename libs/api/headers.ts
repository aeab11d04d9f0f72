import { FORBIDDEN_HEADERS } from './forbiddenHeaders'
import type { HttpHeaderContentType } from './HttpHeaderContentType'
import { encodeSegmentationHeader, type SegmentationRecord } from './encodeSegmentationHeader'

/** Answered at a sign-in: the value with which CSRF tokens are asked for. */
export const CSRF_AUTH_HEADER = 'X-Internal-Auth'
/** Answered at a sign-in: the user's fraud-detection id. */
export const FDT_ID_HEADER = 'X-FDT-ID'
export const CSRF_TOKEN_HEADER = 'x-csrf-token'
export const CF_ACCESS_CLIENT_ID_HEADER = 'CF-Access-Client-Id'
export const CF_ACCESS_CLIENT_SECRET_HEADER = 'CF-Access-Client-Secret'
/** The client address that an end-to-end test pretends to have. */
export const IP_ADDRESS_HEADER = 'X-Veltra-IP'

/** Header values by name; one without a value is not sent. */
export type HeaderRecord = Readonly<Record<string, string | undefined>>

interface OwnHeaders {
  csrfToken?: string
  contentType?: HttpHeaderContentType | (string & {})
  segmentation: SegmentationRecord
}

/** Finishes a request's headers. Token, origin and content type are always these, whatever the request gave. */
export const createHeaders = (headers: HeaderRecord, { csrfToken, contentType, segmentation }: OwnHeaders) =>
  getSentHeaders(
    overrideHeaders(headers, {
      [CSRF_TOKEN_HEADER]: csrfToken,
      'X-VOrigin': encodeSegmentationHeader(segmentation),
      'Content-Type': contentType,
    }),
  )

/** Two spellings of one name would be sent as one header with both values. */
export const overrideHeaders = (headers: HeaderRecord, own: HeaderRecord): HeaderRecord => {
  const ownNames = new Set(Object.keys(own).map(name => name.toLowerCase()))
  const others = Object.entries(headers).filter(([name]) => !ownNames.has(name.toLowerCase()))
  return { ...Object.fromEntries(others), ...own }
}

export const getSentHeaders = (headers: HeaderRecord): Record<string, string> => {
  const sent: Record<string, string> = {}
  for (const [name, value] of Object.entries(headers)) {
    if (value !== undefined && value !== null && !FORBIDDEN_HEADERS.has(name.toLowerCase()))
      sent[name] = value
  }
  return sent
}
