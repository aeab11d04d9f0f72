import { Container } from '@veltra/design/container'
import { Tabs, type Tab } from '@veltra/design/tabs'

interface TabsSectionProps<Id extends string> {
  tabs: readonly Tab<Id>[]
  selected: Id
  onSelect: (id: Id) => void
}

export const TabsSection = <Id extends string>({ tabs, selected, onSelect }: TabsSectionProps<Id>) => (
  <Tabs tabs={tabs} selectedTabId={selected} onChange={onSelect} spacingHorizontal={4} spacingVertical={3} />
)

interface ListSectionProps<Id extends string> extends Omit<TabsSectionProps<Id>, 'onSelect'> {
  setSelectedTab: (id: Id) => void
}

/** The tabs at the head of a card, whose rows follow in the list. */
export const ListSection = <Id extends string>({ tabs, selected, setSelectedTab }: ListSectionProps<Id>) => (
  <Container.Top paddingSize="none">
    <TabsSection tabs={tabs} selected={selected} onSelect={setSelectedTab} />
  </Container.Top>
)
