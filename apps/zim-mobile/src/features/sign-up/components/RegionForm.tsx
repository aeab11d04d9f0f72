import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { RegionsDropdown } from '@veltra/onboarding/inputs/RegionsDropdown'
import { RegionRestricted } from '@veltra/onboarding/regions/RegionRestricted'
import type { useChosenRegion } from '../hooks/useChosenRegion'
import { ReferralsToast } from './ReferralsToast'

interface RegionFormProps extends Pick<ReturnType<typeof useChosenRegion>, 'regions' | 'regionId' | 'check'> {
  isSignUp: boolean
}

export const RegionForm = ({ regions, regionId, isSignUp, check }: RegionFormProps) => (
  <Layout gap={3}>
    {regions ? (
      <RegionsDropdown regions={regions} value={regionId} isSignUp={isSignUp} />
    ) : (
      <Layout align="center">
        <LoadingSpinner />
      </Layout>
    )}
    <RegionRestricted restricted={check.restricted} code={check.baselCode} isRegionScreen />
    {check.referral.isReferral && <ReferralsToast {...check.referral} />}
  </Layout>
)
