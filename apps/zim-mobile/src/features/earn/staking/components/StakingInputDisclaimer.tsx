import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { RichText } from '../../components/RichText'

interface Disclaimer {
  i18nKey: string
  /** The addresses of its links, in their order. */
  links: readonly (string | undefined)[]
}

/** By country, or by country and asset. */
export const disclaimers: Readonly<Partial<Record<string, Disclaimer>>> = {
  JP: {
    i18nKey: 'Staking.disclaimers.JP',
    links: [config.VELTRA_TERMS_CRYPTO_LOAN_JP_1_URL, config.VELTRA_TERMS_CRYPTO_LOAN_JP_2_URL],
  },
  JP_ETH: {
    i18nKey: 'Staking.disclaimers.JP_ETH',
    links: [config.VELTRA_TERMS_CRYPTO_LOAN_JP_ETH_1_URL, config.VELTRA_AGREEMENT_STAKING_JP_URL],
  },
}

/** What the law of some countries has to say before the user puts an asset to work. */
export const StakingInputDisclaimer = ({ asset }: { asset: string }) => {
  const country = useSelector(accountProfileCountrySelector) ?? ''
  const disclaimer = disclaimers[`${country}_${asset}`] ?? disclaimers[country]
  if (!disclaimer) return null
  return (
    <RichText
      type="caption1"
      tone="neutral"
      i18nKey={disclaimer.i18nKey}
      links={disclaimer.links.map(url => () => url && void openInDeviceBrowser(url))}
    />
  )
}
