export { ContextFlashList, ContextFlatList, ContextScrollView, ContextSectionList } from './containers'
export { ScrollContext, useContextScrollHelpers, type ScrollContextValue } from './ScrollContext'
export { useScrollViewRef } from './useScrollViewRef'
