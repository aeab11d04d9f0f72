import { DocTypeKey, type DocSubTypeCode } from '../records/codes'
import type { Requirement, RequirementTable, UserDocuments } from '../records/documents'
import type { DataDeps, ProcessorContext } from '../records/processor'

type FormValues = NonNullable<DataDeps['formValues']>

/** Papers that only some companies have to show, by their codes. */
const CONDITIONAL_BUSINESS_REQUIREMENTS: Partial<
  Record<DocSubTypeCode, (formValues: FormValues) => boolean>
> = {
  ShareholderRegister: ({ uboOwners = [] }) => uboOwners.length > 0,
}

const isBusinessRequirement = ({ key }: Requirement) => key === DocTypeKey.Business

const getCondition = ({ subTypes: [paper] }: Requirement) =>
  CONDITIONAL_BUSINESS_REQUIREMENTS[paper?.code as DocSubTypeCode]

const withCorporateTier = (
  { documentsRequired }: UserDocuments,
  isRequired: (requirement: Requirement) => boolean,
): RequirementTable => ({ ...documentsRequired, 4: (documentsRequired[4] ?? []).filter(isRequired) })

/** What every company has to show: its own papers, and where it is. */
export const getBusinessDocumentRequirements = (documents: UserDocuments) =>
  withCorporateTier(documents, requirement => !getCondition(requirement))

/** What this company has to show besides, going by its answers. */
export const getConditionalBusinessDocumentRequirements = (
  documents: UserDocuments,
  { dataDeps: { formValues } = {} }: Pick<ProcessorContext, 'dataDeps'>,
) =>
  withCorporateTier(
    documents,
    requirement =>
      !!formValues && isBusinessRequirement(requirement) && getCondition(requirement)?.(formValues) === true,
  )
