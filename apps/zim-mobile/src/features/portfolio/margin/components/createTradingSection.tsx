import type { ReactNode } from 'react'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import type { PortfolioSection } from '../../sections'
import { SectionButton } from './SectionButton'

/** So many rows a page shows of a list that has a screen of its own. */
const FIRST_ROWS = 3

interface Place {
  /** No header or row of the section stands above. */
  isFirst: boolean
  isLast: boolean
}

const getSlice = ({ isFirst, isLast }: Place) => {
  if (isFirst) return isLast ? Container : Container.Top
  return isLast ? Container.Bottom : Container.Mid
}

/** Its title may also head a screen. */
export interface TitledSection<Row = unknown> extends PortfolioSection<Row> {
  title: string
}

interface TradingSection<Row> {
  title: string
  rows: readonly Row[]
  getKey: (row: Row) => string
  draw: (row: Row) => ReactNode
  /** A screen that shows all rows; a page shows the first ones below a header. */
  isWhole: boolean
  /** Ends the rows of a screen. */
  footer?: ReactNode
  /** Opens the screen with all rows. */
  onShowMore: () => void
}

/** Orders or positions as a part of a page, or as the list of their own screen. */
export const createTradingSection = <Row,>(section: TradingSection<Row>): TitledSection<Row> => {
  const { title, rows, getKey, draw, isWhole, onShowMore } = section
  const data = isWhole ? rows : rows.slice(0, FIRST_ROWS)
  const showMore = rows.length > FIRST_ROWS && (
    <SectionButton text="Portfolio.showMore" onPress={onShowMore} />
  )
  const footer = isWhole ? section.footer : showMore
  return {
    title,
    data,
    keyExtractor: getKey,
    renderItem: ({ item, index }) => {
      const isLast = index === data.length - 1 && !footer
      const Slice = getSlice({ isFirst: isWhole && index === 0, isLast })
      return (
        <Slice paddingSize="md" spacingHorizontal={3}>
          <Layout spacingBottom={isLast ? undefined : 5}>{draw(item)}</Layout>
        </Slice>
      )
    },
    footer,
  }
}
