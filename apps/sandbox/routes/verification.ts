/*
 * Serves the verification of an account: the questions it has to answer, the documents it uploads
 * or deletes, and the table of tiers. Questions and uploads live in the account's verification,
 * which the exchange holds, and the routes only translate between it and the API's records. The
 * tier table depends on the country alone and needs no session.
 */
import { randomUUID } from 'node:crypto'
import {
  deleteDocument,
  getDocuments,
  uploadDocument,
  type DocumentsRecord,
  type UploadedDocument,
} from '@veltra/api/operations/documents'
import { getKycFlows, startDocumentVerification, submitKycFlowData } from '@veltra/api/operations/kyc'
import { getTierTableInfo } from '@veltra/api/operations/tiers'
import { invalidArgument } from '../http/Refusal'
import { anyone, signedIn } from '../http/route'
import { REQUIRED } from '../verification/documents'

/**
 * The amounts are strings, and a month allows ten times a day: '2500' becomes '25000'.
 */
const limits = (fiat: string, crypto: string) => ({
  fiat: { daily: fiat, monthly: String(Number(fiat) * 10), lifetime: null },
  crypto: { daily: crypto, monthly: String(Number(crypto) * 10), lifetime: null },
})

const tier = (documents: string[], fields: string[], fiat: string, crypto: string) => ({
  requirements: { documents, fields },
  limits: { deposit: limits(fiat, crypto), withdraw: limits(fiat, crypto) },
})

const PERSON = ['full_name', 'date_of_birth', 'phone', 'address']
/** What the second tier wants to know besides, where the law asks for it. */
const MORE: Record<string, string[] | undefined> = {
  US: ['ssn', 'occupation'],
  CA: ['occupation'],
  GB: ['occupation'],
}

/** From the first tier on. */
const tiersOf = (country: string) => [
  tier([], ['email'], '0', '0'),
  tier([], [...PERSON, ...(MORE[country] ?? [])], '2500', '5000'),
  tier(
    REQUIRED.map(({ code }) => code),
    [],
    '100000',
    '5000000',
  ),
]

const PIXELS = { width_min: 600, height_min: 400, width_max: 10_000, height_max: 10_000 }

/**
 * `REQUIRED` also makes up the documents of the last tier in `tiersOf`, so a change to it shows in
 * both answers.
 */
const documentsOf = (documents_uploaded: UploadedDocument[]): DocumentsRecord => ({
  documents_uploaded,
  documents_required: { 3: REQUIRED },
  documents_optional: {},
  documents_conditional: {},
  file_upload_restrictions: PIXELS,
})

export const verificationRoutes = [
  signedIn(getKycFlows, ({ account, exchange }) =>
    exchange.verificationOf(account).questions.list(exchange.seconds()),
  ),

  signedIn(submitKycFlowData, ({ account, exchange, params, body }) =>
    exchange.verificationOf(account).questions.answer(params.id, body, exchange.seconds()),
  ),

  signedIn(startDocumentVerification, () => ({ id: randomUUID(), status: 'started' })),

  signedIn(getDocuments, ({ account, exchange }) => documentsOf(exchange.verificationOf(account).uploads)),

  signedIn(uploadDocument, ({ account, exchange, body }) => {
    const { type: key, sub_type, back, back_sub_type } = body as Record<string, unknown>
    // `Number` lets a key sent as text match as well. An unknown or absent key finds nothing and
    // is refused before anything is received.
    const type = REQUIRED.find(it => it.key === Number(key))
    if (!type) throw invalidArgument('type', key)
    const verification = exchange.verificationOf(account)
    const now = exchange.seconds()
    const front = verification.receive({ type, subType: Number(sub_type) }, now)
    // The back points to the front by id, so the front has to be received first. Without a subtype
    // of its own it takes that of the front.
    if (back)
      verification.receive({ type, subType: Number(back_sub_type ?? sub_type), backof: front.id }, now)
    return documentsOf(verification.uploads)
  }),

  signedIn(deleteDocument, ({ account, exchange, params }) => {
    const { uploads } = exchange.verificationOf(account)
    const index = uploads.findIndex(({ id }) => id === params.id)
    // Without this check an unknown id would give -1, and `splice(-1, 1)` would remove the last
    // upload.
    if (index < 0) throw invalidArgument('id', params.id)
    uploads.splice(index, 1)
  }),

  anyone(getTierTableInfo, ({ query }) => tiersOf(String(query.country ?? '').toUpperCase())),
]
