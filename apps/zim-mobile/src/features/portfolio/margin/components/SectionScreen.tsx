import type { ReactNode } from 'react'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { TitledSection } from './createTradingSection'

interface SectionScreenProps {
  section: TitledSection
  isLoading: boolean
  onRefresh: () => void
  children?: ReactNode
}

/** All rows of a section, of which a page shows only the first. */
export const SectionScreen = ({ section, isLoading, onRefresh, children }: SectionScreenProps) => {
  const { goBack } = useNavigation()
  const { title, data, renderItem, keyExtractor, footer } = section
  return (
    <Screen scrollable header={<Screen.NavBar title={title} onBack={goBack} />}>
      <Screen.FlatList
        data={data}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        ListFooterComponent={<>{footer}</>}
        refreshControl={<RefreshControl isLoading={isLoading} onRefresh={onRefresh} />}
        contentContainerStyle={{ paddingBottom: useDefaultSpacingBottom() }}
      />
      {children}
    </Screen>
  )
}
