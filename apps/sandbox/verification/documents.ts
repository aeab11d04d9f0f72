import type { DocumentRequirement, UploadedDocument } from '@veltra/api/operations/documents'

const form = (key: number, code: string, text: string, requires_back = false) => ({
  key,
  code,
  text,
  requires_back,
})

/** What the third tier asks for, and the forms that each document may have. */
export const REQUIRED: DocumentRequirement[] = [
  {
    key: 1,
    code: 'Identity',
    text: 'Proof of identity',
    sub_types: [
      form(11, 'Passport', 'Passport'),
      form(12, 'DriversLicense', 'Driver’s license', true),
      form(13, 'IDCard', 'Identity card', true),
    ],
  },
  {
    key: 2,
    code: 'Residence',
    text: 'Proof of residence',
    sub_types: [
      form(31, 'UtilityBill', 'Utility bill'),
      form(32, 'BankStatement', 'Bank statement'),
      form(33, 'CardStatement', 'Credit card statement'),
      form(34, 'ResidenceCert', 'Certificate of residence'),
    ],
  },
  { key: 3, code: 'IDVerification', text: 'Picture of the face', sub_types: [form(89, 'Selfie', 'Selfie')] },
]

export type NewUpload = { type: DocumentRequirement; subType: number; backof?: string; name?: string }

export const createUpload = (
  id: string,
  { type, subType, backof, name = type.text }: NewUpload,
  status: string,
  time: number,
): UploadedDocument => ({
  id,
  name,
  status,
  type_key: type.key,
  type_code: type.code,
  type_text: type.text,
  sub_type_key: subType,
  sub_type_code: type.sub_types?.find(({ key }) => key === subType)?.code ?? '',
  backof: backof ?? null,
  upload_timestamp: Math.floor(time),
})
