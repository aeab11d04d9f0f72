export { ConsumerBanner, type BannerButton, type ConsumerBannerProps } from './ConsumerBanner'
