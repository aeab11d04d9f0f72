export { Tabs, type TabsProps, type TabsRef } from './Tabs'
export type { Tab } from './TabButton'
