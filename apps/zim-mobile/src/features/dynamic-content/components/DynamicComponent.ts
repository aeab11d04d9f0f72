import { createDynamicComponent } from '../renderer/createDynamicComponent'
import { createDynamicComponentsRenderer } from '../renderer/createDynamicComponentsRenderer'
import { componentMap } from './componentMap'

export const DynamicComponent = createDynamicComponent({ componentMap })
export const DynamicComponentsRenderer = createDynamicComponentsRenderer({ componentMap })
