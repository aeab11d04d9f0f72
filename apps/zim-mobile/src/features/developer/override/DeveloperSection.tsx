import { useDispatch, useSelector } from 'react-redux'
import { setSectionExpanded } from '@veltra/app-shared/appState/actions'
import { config } from '@veltra/app-shared/config'
import { Layout } from '@veltra/design/layout'
import type { RootState } from '@veltra/framework/state'
import { ToggleButton } from '../ToggleButton'
import { OverridesSectionItem } from './OverridesSectionItem'

const isDevModeSelector = ({ app }: RootState) => app.visibleSections.account?.devMode ?? false

/** Only builds for testers have it. */
export const DeveloperSection = () => {
  const dispatch = useDispatch()
  const isExpanded = useSelector(isDevModeSelector)
  if (!config.QA_MODE) return null
  return (
    <Layout gap={5} spacingHorizontal={5} spacingVertical={3}>
      <ToggleButton
        text="Developer mode"
        isExpanded={isExpanded}
        onPress={() => dispatch(setSectionExpanded('account', 'devMode', !isExpanded))}
      />
      {isExpanded && <OverridesSectionItem />}
    </Layout>
  )
}
