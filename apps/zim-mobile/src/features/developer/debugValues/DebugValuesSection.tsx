import { useState } from 'react'
import { useSelector } from 'react-redux'
import { ShowDebugValues } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Layout } from '@veltra/design/layout'
import { device } from '@veltra/platform/device'
import { ToggleButton } from '../ToggleButton'
import { DebugRow } from './DebugRow'
import { FeatureFlagsList } from './FeatureFlagsList'
import { FuturesValues } from './FuturesValues'
import { Group } from './Group'
import { IdentifierList } from './IdentifierList'
import { PayPalValues } from './PayPalValues'

/** What the app knows about itself and the user. */
export const DebugValuesSection = () => {
  const [isExpanded, setIsExpanded] = useState(false)
  const isTester = useSelector(ShowDebugValues)
  const isSignedIn = useSelector(isAuthenticatedSelector)
  if (!isTester || !isSignedIn) return null
  return (
    <Layout gap={5} spacingHorizontal={5} spacingVertical={3}>
      <ToggleButton text="Debug values" isExpanded={isExpanded} onPress={() => setIsExpanded(!isExpanded)} />
      {isExpanded && (
        <>
          <DebugRow label="Low End Device" value={device.isLowEnd} />
          <Group title="Feature Flags">
            <FeatureFlagsList />
          </Group>
          <Group title="Identifiers">
            <IdentifierList />
          </Group>
          <PayPalValues />
          <FuturesValues />
        </>
      )}
    </Layout>
  )
}
