import { DocSubTypeKey, DocTypeKey, type DocSubTypeCode, type DocTypeCode } from '../records/codes'
import type { Requirement, RequirementTable } from '../records/documents'

/** Nothing, until the exchange has told. */
export const documentRequirements: RequirementTable = {}

type Forms = Partial<Record<DocSubTypeCode, 'front' | 'both sides'>>

export const createRequirement = (code: DocTypeCode, forms: Forms): Requirement => ({
  key: DocTypeKey[code],
  code,
  text: code,
  subTypes: (Object.keys(forms) as DocSubTypeCode[]).map(form => ({
    key: DocSubTypeKey[form],
    code: form,
    text: form,
    requiresBack: forms[form] === 'both sides',
  })),
})

const OTHER_CARDS: Forms = {
  DriversLicense: 'both sides',
  IDCard: 'front',
  ResidenceCard: 'both sides',
  SpecialPermanentResidenceCard: 'both sides',
}
const PROOFS_OF_RESIDENCE: Forms = {
  UtilityBill: 'front',
  ResidenceCert: 'front',
  TaxReceipt: 'front',
  SocialInsurancePaymentReceipt: 'front',
}

const JAPANESE_REQUIREMENTS: RequirementTable = {
  ...documentRequirements,
  3: [
    createRequirement('Identity', { Passport: 'front', ...OTHER_CARDS }),
    createRequirement('Residence', { PassportAddressPage: 'front', ...PROOFS_OF_RESIDENCE }),
    createRequirement('SecondaryID', { ...OTHER_CARDS, ...PROOFS_OF_RESIDENCE }),
  ],
}

/** The law of Japan decides, whatever the exchange has told. */
export const getJPIntermediateDocumentRequirements = () => JAPANESE_REQUIREMENTS
