import { useTranslation } from 'react-i18next'
import { Tabs } from '@veltra/design/tabs'

export type FeeTab = 'spot' | 'futures'

interface FeeInfoTabsProps {
  selectedTab: FeeTab
  onSelectTab: (tab: FeeTab) => void
}

export const FeeInfoTabs = ({ selectedTab, onSelectTab }: FeeInfoTabsProps) => {
  const { t } = useTranslation()
  const tabs = (['spot', 'futures'] as const).map(id => ({ id, label: t(`Account.feeDetails.tabs.${id}`) }))
  return <Tabs tabs={tabs} selectedTabId={selectedTab} onChange={onSelectTab} spacingStart={5} />
}
