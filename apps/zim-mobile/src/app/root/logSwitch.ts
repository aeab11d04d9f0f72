import { buildConfig } from '@veltra/framework/buildConfig'
import { hideLogNotices } from '@veltra/platform/logNotices'

if (buildConfig.E2E_MODE) hideLogNotices()
