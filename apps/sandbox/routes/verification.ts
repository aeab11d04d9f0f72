import { randomUUID } from 'node:crypto'
import {
  deleteDocument,
  getDocuments,
  uploadDocument,
  type DocumentRequirement,
  type UploadedDocument,
} from '@veltra/api/operations/documents'
import { getKycFlows, startDocumentVerification, submitKycFlowData } from '@veltra/api/operations/kyc'
import { getTierTableInfo } from '@veltra/api/operations/tiers'
import { perAccount } from '../accounts/perAccount'
import { profileOf } from '../accounts/profile'
import { invalidArgument } from '../http/Refusal'
import { anyone, signedIn } from '../http/route'

const uploadsOf = perAccount((): UploadedDocument[] => [])

const subType = (key: number, code: string, text: string, requires_back = false) => ({
  key,
  code,
  text,
  requires_back,
})

/** What the third tier asks for, and the forms that each document may have. */
const REQUIRED: DocumentRequirement[] = [
  {
    key: 1,
    code: 'Identity',
    text: 'Proof of identity',
    sub_types: [
      subType(11, 'Passport', 'Passport'),
      subType(12, 'DrivingLicence', 'Driving licence', true),
      subType(13, 'IDCard', 'Identity card', true),
    ],
  },
  {
    key: 2,
    code: 'Residence',
    text: 'Proof of residence',
    sub_types: [
      subType(31, 'UtilityBill', 'Utility bill'),
      subType(32, 'BankStatement', 'Bank statement'),
      subType(33, 'CardStatement', 'Credit card statement'),
      subType(34, 'ResidenceCertificate', 'Certificate of residence'),
    ],
  },
  {
    key: 3,
    code: 'IDVerification',
    text: 'Picture of the face',
    sub_types: [subType(89, 'Selfie', 'Selfie')],
  },
]

const limits = (fiat: string, crypto: string) => ({
  fiat: { daily: fiat, monthly: String(Number(fiat) * 10), lifetime: null },
  crypto: { daily: crypto, monthly: String(Number(crypto) * 10), lifetime: null },
})

const tier = (documents: string[], fields: string[], fiat: string, crypto: string) => ({
  requirements: { documents, fields },
  limits: { deposit: limits(fiat, crypto), withdraw: limits(fiat, crypto) },
})

const TIERS = [
  tier([], ['email'], '0', '0'),
  tier([], ['full_name', 'date_of_birth', 'phone'], '0', '5000'),
  tier([], ['address'], '5000', '50000'),
  tier(['IDVerification', 'Residence'], ['occupation'], '100000', '5000000'),
]

const text = (value: unknown) => (value === undefined ? '' : String(value))

export const verificationRoutes = [
  // Nobody has a questionnaire to answer.
  signedIn(getKycFlows, () => []),

  signedIn(submitKycFlowData, ({ params }) => {
    throw invalidArgument('id', params.id)
  }),

  signedIn(startDocumentVerification, () => ({ id: randomUUID(), status: 'started' })),

  signedIn(getDocuments, ({ account }) => {
    const isProved = profileOf(account).tier >= TIERS.length - 1
    return {
      documents_uploaded: uploadsOf(account),
      documents_required: isProved ? {} : { [TIERS.length - 1]: REQUIRED },
      documents_optional: {},
      documents_conditional: {},
      file_upload_restrictions: { width_min: 600, height_min: 400, width_max: 10_000, height_max: 10_000 },
    }
  }),

  signedIn(uploadDocument, ({ account, exchange, body }) => {
    const type = REQUIRED.find(({ key }) => key === Number(body.type))
    if (!type) throw invalidArgument('type', body.type)
    const form = type.sub_types.find(({ key }) => key === Number(body.sub_type))
    const upload = {
      id: randomUUID(),
      name: text(body.name) || type.text,
      status: 'REVIEW',
      type_key: type.key,
      type_code: type.code,
      sub_type_key: form?.key ?? 0,
      sub_type_code: form?.code ?? '',
      backof: text(body.backof) || null,
      upload_timestamp: Math.floor(exchange.seconds()),
    }
    uploadsOf(account).push(upload)
    return upload
  }),

  signedIn(deleteDocument, ({ account, params }) => {
    const uploads = uploadsOf(account)
    const index = uploads.findIndex(({ id }) => id === params.id)
    if (index < 0) throw invalidArgument('id', params.id)
    uploads.splice(index, 1)
  }),

  anyone(getTierTableInfo, () => TIERS),
]
