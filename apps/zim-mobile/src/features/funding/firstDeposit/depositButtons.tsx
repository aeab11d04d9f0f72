import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Bank } from '@veltra/design/icons/Bank'
import { Bitcoin } from '@veltra/design/icons/Bitcoin'
import { Dollar } from '@veltra/design/icons/Dollar'
import { Euro } from '@veltra/design/icons/Euro'
import { Wallet } from '@veltra/design/icons/Wallet'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { FundingMode } from '@veltra/funding/fundingMode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { DepositMethodButton } from './DepositMethodButton'

const TEXTS = 'ONBOARDING.FundingVerified'

export const useChooseCurrency = () => {
  const { navigate } = useNavigation()
  return (isFiat: boolean) =>
    navigate(Routes.CurrencySearch, { type: FundingMode.Deposit, isFiat, showBack: true })
}

export const FundWithCryptoButton = () => {
  const { t } = useTranslation()
  const choose = useChooseCurrency()
  const title = t(`${TEXTS}.depositCrypto`)
  return (
    <DepositMethodButton
      icon={Bitcoin}
      title={title}
      accessibilityLabel={title}
      description={t(`${TEXTS}.depositCryptoDescription`)}
      onPress={() => {
        trackEvent('Splash Screen - Deposit Crypto Clicked')
        choose(false)
      }}
    />
  )
}

export const FundWithFiatButton = () => {
  const { t } = useTranslation()
  const choose = useChooseCurrency()
  const title = t(`${TEXTS}.depositFiat`)
  return (
    <DepositMethodButton
      icon={Bank}
      title={title}
      accessibilityLabel={title}
      description={t(`${TEXTS}.depositFiatDescription`)}
      onPress={() => {
        trackEvent('Splash Screen - Deposit Fiat Clicked', { type: 'no plaid' })
        choose(true)
      }}
    />
  )
}

const ASSET_ICON_MAP: Readonly<Record<string, IconComponent | undefined>> = {
  USD: Dollar,
  CAD: Dollar,
  EUR: Euro,
}

export const FundWithLocalCurrencyButton = ({ localCurrencyId }: { localCurrencyId?: string }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  if (!localCurrencyId) return null
  const title = t(`${TEXTS}.depositLocalCurrencyTitle`, { quote: localCurrencyId })
  return (
    <DepositMethodButton
      icon={ASSET_ICON_MAP[localCurrencyId] ?? Wallet}
      title={title}
      accessibilityLabel={title}
      description={t(`${TEXTS}.depositLocalCurrencyDescription`)}
      onPress={() => {
        trackEvent('Splash Screen - Deposit Fiat Clicked', { asset: localCurrencyId })
        navigate(Routes.DepositInputView, { assetId: localCurrencyId })
      }}
    />
  )
}
