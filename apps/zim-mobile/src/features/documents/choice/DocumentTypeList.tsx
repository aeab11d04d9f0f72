import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import type { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { intlPrefixForRoute } from '@veltra/onboarding/frame/intlPrefixForRoute'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { OnboardingSelectList } from '@veltra/onboarding/inputs/OnboardingSelectList'
import { Refusal } from './Refusal'
import { useDocuments } from './useDocuments'

interface DocumentTypeListProps {
  route: 'OnboardingSelectIdType' | 'OnboardingSelectProofOfResidenceType'
  documentType: DocumentType
  /** What serves, by the key of its text. */
  subTypes: Readonly<Record<string, number>>
  /** Shows what a good picture looks like. */
  requirements: 'OnboardingIDPictureRequirementsPanel' | 'OnboardingProofOfResidencePictureRequirementsPanel'
  event: string
}

/** Asks which of the documents that prove the same the user has at hand. */
export const DocumentTypeList = ({
  route,
  documentType,
  subTypes,
  requirements,
  event,
}: DocumentTypeListProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  useDocuments()

  const choose = (documentSubType: number) => {
    trackEvent(event)
    const target = config.isPictureRequirementPanelsEnabled ? requirements : 'OnboardingUploadDocument'
    navigate(target, { documentType, documentSubType })
  }
  return (
    <ScreenWrapper route={route} noBack hidePrimaryButton>
      <Refusal documentType={documentType} />
      <OnboardingSelectList
        isAnimated={false}
        options={Object.entries(subTypes).map(([key, value]) => ({
          value,
          label: t(`${intlPrefixForRoute(route)}.${key}`),
        }))}
        onSelect={choose}
      />
    </ScreenWrapper>
  )
}
