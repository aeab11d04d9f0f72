import { Trans, useTranslation } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'
import { Button } from '@veltra/design/button'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { IllustratedStep } from '../components/IllustratedStep'

interface NewFiatAddressEtanaViewProps {
  onCreateEtanaPress: () => void
  onNextPress: () => void
}

export const NewFiatAddressEtanaView = ({
  onCreateEtanaPress,
  onNextPress,
}: NewFiatAddressEtanaViewProps) => {
  const { t } = useTranslation()
  return (
    <IllustratedStep
      illustration="warning"
      title={t('Funding.newFiatAddress.noEtana')}
      paragraphs={[
        <Trans
          key="description"
          i18nKey="Funding.newFiatAddress.noEtanaDescription"
          components={[
            <Text key="link" tone="brand" accessibilityRole="link" onPress={onCreateEtanaPress} />,
          ]}
        />,
        t('Funding.newFiatAddress.addEtanaDetails'),
      ]}
    >
      <Button text={t('Shared.continue')} onPress={onNextPress} />
    </IllustratedStep>
  )
}

/** Withdrawals to the custodian need an account there. */
export const NewFiatAddressEtana = () => {
  const { assetId, method } = useParams<Routes.NewFiatAddressEtana>()
  const { navigate } = useNavigation()
  return (
    <NewFiatAddressEtanaView
      onCreateEtanaPress={() => void openInDeviceBrowser(config.CUSTODIAN_ACCOUNT_URL)}
      onNextPress={() => navigate(Routes.AddressDescriptionInput, { assetId, method })}
    />
  )
}
