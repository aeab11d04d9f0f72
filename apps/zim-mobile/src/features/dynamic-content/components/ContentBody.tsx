import { useSelector } from 'react-redux'
import type { DynamicContentItem } from '@veltra/app-shared/flags/tables/dynamic-content'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { dynamicContentFactsSelector } from '../state/facts'
import { DynamicComponent } from './DynamicComponent'

export const ContentBody = ({ item }: { item?: DynamicContentItem }) => {
  const facts = useSelector(dynamicContentFactsSelector)
  return (
    <Screen.ScrollView showsVerticalScrollIndicator={false} bounces={false}>
      <Layout align="center" spacingHorizontal={7}>
        {item && (
          <DynamicComponent component={item.component} props={item.props} facts={facts}>
            {item.children}
          </DynamicComponent>
        )}
      </Layout>
    </Screen.ScrollView>
  )
}
