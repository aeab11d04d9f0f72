import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { RegionsDropdown } from '@veltra/onboarding/inputs/RegionsDropdown'
import { RegionRestricted } from '@veltra/onboarding/regions/RegionRestricted'
import type { useChosenRegion } from '../hooks/useChosenRegion'
import { ReferralsToast } from './ReferralsToast'

type Choice = ReturnType<typeof useChosenRegion>

interface RegionFormProps extends Pick<Choice, 'regions' | 'regionId' | 'check' | 'isDelayed'> {
  isSignUp: boolean
}

export const RegionForm = ({ regions, regionId, isSignUp, check, isDelayed }: RegionFormProps) => (
  <Layout gap={3}>
    {regions ? (
      <RegionsDropdown regions={regions} value={regionId} isSignUp={isSignUp} />
    ) : (
      <Layout align="center">
        <LoadingSpinner />
      </Layout>
    )}
    <RegionRestricted
      restricted={check.restricted}
      code={check.baselCode}
      isDelayed={isDelayed}
      isRegionScreen
    />
    {check.referral.isReferral && <ReferralsToast {...check.referral} />}
  </Layout>
)
