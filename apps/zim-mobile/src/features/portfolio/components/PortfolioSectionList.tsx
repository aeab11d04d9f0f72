import { useScrollToTop } from '@react-navigation/native'
import { useRef, type ReactElement } from 'react'
import type { RefreshControlProps, SectionList, StyleProp, ViewStyle } from 'react-native'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import type { PortfolioSection } from '../sections'
import { PortfolioSectionHeader } from './PortfolioSectionHeader'

type MaybeSection = PortfolioSection | false | null | undefined

interface PortfolioSectionListProps {
  /** What there is nothing to show of is left out. */
  sections: readonly MaybeSection[]
  ListHeaderComponent?: ReactElement
  ListFooterComponent?: ReactElement
  refreshControl?: ReactElement<RefreshControlProps>
  contentContainerStyle?: StyleProp<ViewStyle>
  testID?: string
}

const isShown = (section: MaybeSection): section is PortfolioSection => !!section

/** The list that a page of the portfolio consists of: each section is a card with its title, its rows and its footer. */
export const PortfolioSectionList = ({ sections, ...props }: PortfolioSectionListProps) => {
  const list = useRef<SectionList<unknown, PortfolioSection>>(null)
  useScrollToTop(list)
  return (
    <Screen.SectionList
      {...props}
      ref={list}
      sections={sections.filter(isShown)}
      renderSectionHeader={({ section: { title, rightActionButton, testID, isBare } }) => {
        const header = { title, rightActionButton, testID }
        if (!isBare) return <PortfolioSectionHeader {...header} />
        return (
          <Layout spacingHorizontal={5} spacingTop={5}>
            <PortfolioSectionHeader {...header} noContainer />
          </Layout>
        )
      }}
      renderSectionFooter={({ section }) => <>{section.footer}</>}
      stickySectionHeadersEnabled={false}
    />
  )
}
