/*
 * Builds the futures API client its importers share, pointed at the configured futures URL and
 * announcing a mobile smartphone channel.
 */
import { Segmentation } from '@veltra/api/segmentation'
import { buildConfig } from '@veltra/framework/buildConfig'
import { FuturesApiService } from './FuturesApiService'

export const futuresApiService = new FuturesApiService(buildConfig.VELTRA_FUTURES_URL, {
  channelId: Segmentation.ChannelID.Mobile,
  deviceType: Segmentation.DeviceType.Smartphone,
  productId: Segmentation.Product.Zim,
})
