import { Layout } from '@veltra/design/layout'
import { CountryDropdown } from '@veltra/onboarding/inputs/CountryDropdown'
import { RegionRestricted } from '@veltra/onboarding/regions/RegionRestricted'
import { COUNTRIES_WITHOUT_SERVICE, type usePlaceCheck } from '../hooks/usePlaceCheck'
import { ReferralsToast } from './ReferralsToast'

interface CountryFormProps {
  country?: string
  isSignUp: boolean
  check: ReturnType<typeof usePlaceCheck>
}

export const CountryForm = ({ country, isSignUp, check }: CountryFormProps) => (
  <Layout gap={3}>
    <CountryDropdown
      countryCode={country}
      exclusions={isSignUp ? undefined : COUNTRIES_WITHOUT_SERVICE}
      isSignUp={isSignUp}
    />
    <RegionRestricted
      restricted={check.restricted}
      code={check.baselCode}
      countryCode={country}
      isDelayed={check.isDelayed}
    />
    {check.referral.isReferral && <ReferralsToast {...check.referral} />}
  </Layout>
)
