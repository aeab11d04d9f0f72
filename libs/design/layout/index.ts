export { Layout, type LayoutProps } from './Layout'
export { ALIGN_SELF_MAP, type AlignSelf } from './alignment'
