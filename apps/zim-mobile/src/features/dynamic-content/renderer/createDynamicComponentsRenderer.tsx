import type { DynamicContentConfig } from '@veltra/app-shared/flags/tables/dynamic-content'
import type { DynamicContentFacts } from '../state/facts'
import { getDynamicContentForInstance } from '../state/isItemVisible'
import { createDynamicComponent, type ComponentMap } from './createDynamicComponent'

interface DynamicContentProps {
  content: DynamicContentConfig
  facts?: DynamicContentFacts
  /** The place to be filled. */
  route?: string
  slot?: string
}

/** Makes what draws all content that is meant for a place. */
export const createDynamicComponentsRenderer = ({ componentMap }: { componentMap: ComponentMap }) => {
  const DynamicComponent = createDynamicComponent({ componentMap })
  const DynamicContent = ({ content, facts = {}, route, slot }: DynamicContentProps) =>
    getDynamicContentForInstance(content.config ?? [], facts, route, slot).map(
      ({ id, component, props, children }) => (
        <DynamicComponent key={id} component={component} props={props} facts={facts}>
          {children}
        </DynamicComponent>
      ),
    )
  return DynamicContent
}
