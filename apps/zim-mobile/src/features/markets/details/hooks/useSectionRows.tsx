import { useLayoutEffect, type ReactElement } from 'react'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import type { SectionProps, SectionRecord } from '../sections'

/** A row of the card that the tabs of a section open. */
export interface SectionRow {
  readonly key: string
  readonly content: ReactElement
}

const toRecord = (data: readonly SectionRow[]): SectionRecord<SectionRow> => ({
  data,
  renderItem({ item, index }) {
    return index < data.length - 1 ? (
      <Container.Mid paddingSize="none">{item.content}</Container.Mid>
    ) : (
      <Container.Bottom paddingSize="none" spacingBottom={3}>
        <Layout spacingBottom={3}>{item.content}</Layout>
      </Container.Bottom>
    )
  },
  keyExtractor: ({ key }) => key,
})

/** Hands the rows of a section to the screen. They must keep their identity while they show the same. */
export const useSectionRows = ({ setStateData }: SectionProps, rows: readonly SectionRow[]) =>
  useLayoutEffect(() => setStateData(toRecord(rows)), [setStateData, rows])
