import { NO_REQUIRED_DOCUMENTS, type Category, type RequiredDocuments } from '../records/categories'
import { DocTypeKey } from '../records/codes'
import type { Requirement, RequirementTable } from '../records/documents'

/** Gives the text of a key, or the other text where there is none. */
export type Translate = (key: string, text: string) => string

const CORPORATE_TIER = 4

/** Asks for one paper of a company. */
const isBusinessSubDocType = ({ key, subTypes }: Requirement) =>
  key === DocTypeKey.Business && subTypes.length === 1

const getLangCategoryName = (requirement: Requirement, isCorporateTier: boolean) => {
  const { code, subTypes } = requirement
  if (code === 'IDVerification') return 'FaceMatch'
  if (code === 'Identity') return 'IdentityDocument'
  if (code === 'Residence' && isCorporateTier) return `Corp:${code}`
  return isBusinessSubDocType(requirement) ? subTypes[0]?.code : code
}

const toCategory = (requirement: Requirement, isCorporateTier: boolean, translate: Translate): Category => {
  const { key, code, subTypes } = requirement
  const [paper] = isBusinessSubDocType(requirement) ? subTypes : []
  const kind = paper ? 'DocSubtype' : 'DocType'
  const text = paper?.text ?? requirement.text ?? code
  return {
    key,
    type: code,
    name: translate(`documents:${kind}:${getLangCategoryName(requirement, isCorporateTier)}`, text),
    disabled: false,
    complete: false,
    hasReachedMaxDocInReview: false,
    numRetries: 0,
    subTypesRequireBack: Object.fromEntries(subTypes.map(subType => [subType.key, subType.requiresBack])),
    items: subTypes.map(subType => ({
      ...subType,
      name: translate(`documents:DocSubtype:${subType.code}`, subType.text ?? ''),
      type: subType.code,
      complete: false,
    })),
  }
}

/** What the user has to hand in for a tier, before anybody has looked at what is there. */
export const generateRequiredDocuments = (
  translate: Translate,
  applyingTier: number,
  requirements: RequirementTable,
): RequiredDocuments => ({
  ...NO_REQUIRED_DOCUMENTS,
  categories: (requirements[applyingTier] ?? []).map(requirement =>
    toCategory(requirement, applyingTier === CORPORATE_TIER, translate),
  ),
})
