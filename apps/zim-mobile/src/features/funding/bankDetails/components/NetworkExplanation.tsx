import { Trans, useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { recordError } from '@veltra/app-shared/recordError'
import { Text } from '@veltra/design/text'
import type { FundingSDKMethod } from '@veltra/funding/methods/types'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'

const TEXTS = 'DEPOSITS.DETAILS.ITEMS.BANKING_CIRCLE'
/** Opens accounts that are the user's alone. */
const BANKING_CIRCLE = /^Banking Circle( UK | |)(\((.+)\)|)$/i

const getRail = ({ name, flowSpecificInfo }: FundingSDKMethod) => {
  if (!BANKING_CIRCLE.test(name)) return undefined
  const { isSepa, isFps, isTarget2 } = flowSpecificInfo?.StandardFiatDeposit ?? {}
  return (isSepa && 'SEPA') || (isFps && 'FPS') || (isTarget2 && 'TARGET2') || undefined
}

const openHelp = () => void openInAppBrowser('supportBankingCircle').catch(recordError)

const PARTS = {
  Bold: <Text type="body2" />,
  Link: <Text type="body2" tone="brand" accessibilityRole="link" onPress={openHelp} />,
}

/** What the user has to mind with transfers by this method. */
export const NetworkExplanation = ({ method, assetId }: { method: FundingSDKMethod; assetId: string }) => {
  const { t } = useTranslation()
  const rail = getRail(method)
  if (!rail) {
    return (
      <Text type="body2" tone="neutral">
        {t('Funding.bankDetails.gatewayExplanation', { asset: getCommonAssetName(assetId) })}
      </Text>
    )
  }
  return ['NO_REFERENCE_REQUIRED', `SUPPORTED_RAILS.${rail}`].map(text => (
    <Text key={text} type="body2" tone="neutral">
      <Trans i18nKey={`${TEXTS}.${text}`} values={{ asset: assetId }} components={PARTS} />
    </Text>
  ))
}
